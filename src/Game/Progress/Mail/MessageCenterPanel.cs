/*
 * Shows the mails that the manager held when the panel started, with one row copied for each.
 * Claims and deletions go out through the manager, and its signals bring the answers to OnClaimed
 * and OnDeleted. Both refresh the list first, then leave the rest to the opened mail if one is
 * showing. Rows are not removed: a deleted mail only hides its row at the next refresh.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>The mailbox: the list of the mails that were there when it opened, one opened mail, and the view of "Claim all".</summary>
public sealed class MessageCenterPanel : Component
{
    private const float PopUpDelay = 0.1f;

    public MessageCenterTitleController MessageTitle = null!;
    public MessageCenterContentController MessageContent = null!;
    public SceneObject AllRewards = null!;
    public MessageRewardController AllRewardItem = null!;
    public SceneObject Empty = null!;
    public Button GetAllBtn = null!;
    public Button DeleteAllBtn = null!;

    private readonly List<MessageCenterTitleController> rows = [];
    /// <summary>
    /// Filled once in OnStart. A later fetch gives the manager new objects, but these still read
    /// the right state, as it is stored by mail id.
    /// </summary>
    private List<MessageItem> allMessage = [];

    private static MessageCenterManager Manager => MessageCenterManager.Instance;

    /// <summary>
    /// Computed anew at each read, so mails drop out as soon as they are marked claimed.
    /// </summary>
    private List<MessageItem> Claimable => allMessage.FindAll(mail => mail.IsCanAutoGetReward());

    public void OpenMessage(MessageItem mail)
    {
        MessageContent.SetData(mail);
        RefreshList();
    }

    /// <summary>
    /// The search needs allMessage, which is empty until OnStart has run, so it waits a moment.
    /// </summary>
    public void OpenPopUpMailSoon() => CallLater(OpenPopUpMail, PopUpDelay);

    public void GetAllBtnHandler()
    {
        AllRewards.SetActive(true);
        AllRewardItem.ShowCopies(Claimable.SelectMany(mail => mail.ItemRewards));
    }

    public void GetAllMessageReward()
    {
        // The manager sends nothing for an empty list and no answer would come, so the player is
        // told here.
        if (Claimable.Count == 0) HomeUi.Tell(Texts.Get(TextId.MailNothingToClaim));
        else Manager.SetRemoteMessageState(Claimable.ConvertAll(mail => mail.Id), RemoteMessageState.HAD_GOT);
    }

    public void CloseAllMessageRewardContent() => AllRewards.SetActive(false);

    public void DeleteAllBtnHandler() => HomeUi.Ask(Texts.Get(TextId.MailDeleteAll), () => Manager.SetRemoteMessageState(
        [.. allMessage.Where(mail => mail.IsCanAutoRemove()).Select(mail => mail.Id)], RemoteMessageState.HAD_DELETE));

    public void CloseBtnHandler()
    {
        HomeEntrances.Instance.Changed.Raise();
        HomeEntrances.Instance.GiftsChanged.Raise();
        UIManager.Instance.HideUI(GameState.MessageCenterPanel);
    }

    protected override void OnStart()
    {
        var manager = Manager;
        this.Listen(manager.ClaimAnswered, OnClaimed);
        this.Listen(manager.DeletionAnswered, OnDeleted);
        allMessage = manager.GetShowMessage();
        foreach (var mail in allMessage)
        {
            rows.Add(MessageTitle.Owner.Copy(MessageTitle.Owner.Parent!).Get<MessageCenterTitleController>()!);
            // Must come before RefreshList, since a row reads its mail there.
            rows[^1].Init(mail);
        }

        RefreshList();
    }

    private void RefreshList()
    {
        rows.ForEach(row => row.RefreshRedState());
        Empty.SetActive(!allMessage.Exists(mail => mail.IsShow()));
        GetAllBtn.Interactable = Claimable.Count > 0;
        DeleteAllBtn.Interactable = allMessage.Exists(mail => mail.IsCanAutoRemove());
    }

    private void OpenPopUpMail()
    {
        // The greatest weight wins and a negative one is passed over: of 1, 5 and -1, the mail
        // with 5 opens.
        var mail = allMessage.Where(mail => mail.IsShow() && mail.IsCanPop() && mail.PopWeight >= 0).MaxBy(mail => mail.PopWeight);
        if (mail is not null) OpenMessage(mail);
    }

    private void OnClaimed(List<int> ids, int code)
    {
        RefreshList();
        if (MessageContent.Owner.ActiveSelf)
        {
            MessageContent.OnClaimed(ids, code);
            return;
        }

        if (code == NetWorkErrorCode.OK) CloseAllMessageRewardContent();
        // Success without ids means that the server confirmed the claim but listed none of the
        // mails as paid now.
        var isPaid = code == NetWorkErrorCode.OK && ids.Count > 0;
        if (isPaid) HomeUi.PlaySound("reward");
        HomeUi.Toast(
            isPaid ? TextId.CharacterGiftReceived
            : code == NetWorkErrorCode.OK ? TextId.MailClaimedBefore
            : TextId.MailClaimFailed);
    }

    private void OnDeleted(List<int> ids, int code)
    {
        RefreshList();
        if (code != NetWorkErrorCode.OK) HomeUi.Toast(TextId.MailClaimFailed);
        else if (MessageContent.Owner.ActiveSelf) MessageContent.OnDeleted();
    }
}
