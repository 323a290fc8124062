/*
 * Draws the invite screen from InviteManager's state and passes the player's actions on to it.
 * OnStart shows what is already known, then asks for the tasks; each answer leads back to Show,
 * which redraws both tabs. The selected tab is the only state kept here. Failed answers end in a
 * message or an offer to retry, and an ended activity goes to the manager, whose dialog closes the
 * panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Invite;

/// <summary>The invite screen: one tab hands out the own code, the other takes a friend's.</summary>
public sealed class InvitePanel : Component
{
    private const int ShareScene = 1;

    public Text TimeText = null!;
    public SceneObject InvitePage = null!;
    public SceneObject BindPage = null!;
    public SceneObject InviteRedObj = null!;
    public SceneObject BindRedObj = null!;
    public Text MyInviteCodeText = null!;
    public Text InviteUserText = null!;
    public Text BindTipText = null!;
    public SceneObject Unbound = null!;
    public SceneObject Bound = null!;
    public InputField CodeInputField = null!;
    public Text HasBoundCodeText = null!;
    public InviteTaskItem TaskItemPrefab = null!;

    private bool isBindTab;

    private static InviteManager Manager => InviteManager.Instance;

    public void OnClickClose() => InviteManager.ClosePanel();

    public void OnClickShowInfo() => UIManager.Instance.ShowUI(GameState.InviteInfoPanel, UIGroup.SECOND);

    public void OnClickCopyBtn()
    {
        PellixNativeUtil.Instance?.CopyToClipboard(Manager.GetShareCode());
        HomeUi.Toast(TextId.ResultCopied);
    }

    public void OnClickInviteShareBtn()
    {
        // The code also goes to the clipboard, so the player can paste it whatever becomes of the
        // share dialog.
        PellixNativeUtil.Instance?.CopyToClipboard(Manager.GetShareCode());
        // Has to come before the share call below, which does nothing while there is no instance.
        if (PellixShareUtils.Instance == null) PellixShareUtils.Initialize("");
        var message = $"{Texts.Get(TextId.InviteMessage, Manager.GetShareCode())} {HttpUrlConfig.inviteShareUrl}";
        // TrimEnd removes the separating space in case no share address follows it.
        PellixShareUtils.Instance?.ShareToSystem(ShareScene, message.TrimEnd(), "");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_invite_share, 1);
    }

    public void OnClickBindBtn()
    {
        // The checks run from cheap to final: empty, the player's own code in any letter case, no
        // longer a new player. Only then is the player asked, and the request goes out on
        // confirmation. The dialog shows the code without markup, but the request carries it as
        // typed.
        var code = CodeInputField.Text.Trim();
        if (code == "") HomeUi.Toast(TextId.InviteEnterCode);
        else if (code.Equals(Manager.GetShareCode(), StringComparison.OrdinalIgnoreCase)) HomeUi.Toast(TextId.InviteOwnCode);
        else if (!Manager.GetIsNewPlayer())
            UIManager.Instance.ShowToast(Texts.Get(TextId.InviteNotNew, PlayerDataManager.Instance.GetLevelCompleteCount()));
        else HomeUi.Ask(Texts.Get(TextId.InviteConfirmCode, WithoutTags(code)), () => Manager.RequestBindCode(code), height: 150);
    }

    protected override void OnStart()
    {
        // Listening starts before the request, so that no answer can be missed.
        this.Listen(Manager.TasksAnswered, OnTasks);
        this.Listen(Manager.CodeAnswered, OnAnswer);
        this.Listen(Manager.RewardAnswered, OnReward);
        // Without an end date there is no countdown, and the end is noticed only through an
        // answer.
        if (Manager.End is { } end) Countdown.Show(TimeText, end, onEnded: Manager.HandleActivityEnd);
        // Clears the first-visit reason for the red dot; from now on only claimable tasks raise
        // it.
        Manager.SetIsHasOpenInvitePanel();
        Show();
        Manager.RequestTasks();
    }

    /// <summary>What players wrote must not be read as markup.</summary>
    private static string WithoutTags(string text) => text.Replace('<', '‹');

    /// <summary>
    /// Null means that there is no explanation for the code; OnAnswer then offers a retry.
    /// </summary>
    private static int? TextOf(int code) => code switch
    {
        InviteCode.AlreadyBound => TextId.InviteAlreadyBound,
        InviteCode.OwnCode => TextId.InviteOwnCode,
        InviteCode.RewardTaken => TextId.RewardAlreadyTaken,
        InviteCode.UnknownCode => TextId.InviteUnknownCode,
        InviteCode.Mutual => TextId.InviteMutual,
        InviteCode.NotAllowed => TextId.InviteNotAllowed,
        _ => null,
    };

    private void OnBindTab(bool isOn)
    {
        isBindTab = isOn;
        Show();
    }

    private void OnTasks(NetReply reply)
    {
        // Closing the panel is passed along as the way out of the retry dialog. The end is checked
        // after a good answer, because the manager has by then applied the open state that came
        // with it.
        if (!reply.IsOk) RequestDialogs.AskToRetry(TextId.RequestFailed, reply.SendAgain, OnClickClose);
        else if (Manager.IsEnd()) Manager.HandleActivityEnd();
        Show();
    }

    private void OnAnswer(NetReply reply)
    {
        // Redraws even after a refusal, since its data may have changed the tasks or the friend.
        Show();
        if (reply.IsOk) HomeUi.PlaySound("gift");
        else if (reply.Code == InviteCode.Ended) Manager.HandleActivityEnd();
        else if (TextOf(reply.Code) is { } text) ActivityDialogs.Tell(Texts.Get(text));
        else RequestDialogs.AskToRetry(TextId.RequestFailed, reply.SendAgain);
    }

    private void OnReward(NetReply<ResGetInviteData> reply)
    {
        // The redraw, the sound and the error messages are shared with binding; only a successful
        // claim goes on to the rewards.
        OnAnswer(reply);
        if (!reply.IsOk) return;

        var (ui, goods) = (UIManager.Instance, reply.Data.rewardList);
        // The two lists run in parallel: the number at an index belongs to the animation type at
        // the same index.
        UIManager.Instance.GoodsArrived.Raise(new UIManager.ShowAnimationData
        {
            CommonAnimationTypes = goods.ConvertAll(item => ui.GetAnimationTypeByGoodsType((GoodsType)item.itemId)),
            NumArr = goods.ConvertAll(item => item.itemNum),
        });
        // Opens the kit reward on top only if the claim brought a level; 0 means goods alone.
        if (reply.Data.taskRewardModel is > 0 and var level)
            ui.ShowUIWithInputData(GameState.CommonRewardKitPanel, UIGroup.SECOND, new CommonRewardKitDataParam((PuzzleName)level));
    }

    private void Show()
    {
        InvitePage.SetActive(!isBindTab);
        BindPage.SetActive(isBindTab);
        // Both dots are set whichever tab is open, so that a claimable task on the other one is
        // noticed.
        InviteRedObj.SetActive(Manager.GetIsShowInviteRedPoint());
        BindRedObj.SetActive(Manager.GetIsShowBindRedPoint());
        MyInviteCodeText.Text = Manager.GetShareCode();
        InviteUserText.Text = Texts.Get(TextId.InviteCount, Manager.GetInviteUserNum());
        ShowBinding(Manager.GetIsBind());
        // The rows are filled for the open tab only, which is why OnBindTab calls Show again.
        TaskItemPrefab.ShowCopies(isBindTab ? Manager.GetBindTaskDataList() : Manager.GetInviteTaskDataList(),
            (row, task) => row.Init(task));
    }

    private void ShowBinding(bool isBound)
    {
        var id = Texts.Get(TextId.InviterId, Manager.GetBindCode());
        // A friend without a name is shown by the id text instead.
        var friend = Manager.GetBoundUserName() is { Length: > 0 } name ? WithoutTags(name) : id;
        // An unbound player sees one of two tips, depending on whether they still count as new.
        BindTipText.Text = isBound ? Texts.Get(TextId.InviteBoundTo, friend)
            : Texts.Get(Manager.GetIsNewPlayer() ? TextId.InvitePipsCode : TextId.InviteAskCode);
        HasBoundCodeText.Text = Manager.IsFriendBuiltIn() ? "" : id;
        Bound.SetActive(isBound);
        Unbound.SetActive(!isBound);
    }
}
