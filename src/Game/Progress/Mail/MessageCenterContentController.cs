/*
 * Shows one mail and passes the player's claim or delete on to MessageCenterManager as a new
 * state. The buttons change nothing in the view themselves; the outcome arrives through OnClaimed
 * or OnDeleted, which update it and tell the player. SetData has to run first, because every other
 * step except Close reads the mail it keeps.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>One opened mail, with its rewards and buttons.</summary>
public sealed class MessageCenterContentController : Component
{
    /// <summary>
    /// A result code that gets the same message as a success that doesn't list this mail.
    /// </summary>
    private const int AlreadyClaimed = 3;

    public Text Title = null!;
    public Text Content = null!;
    public ScrollView Letter = null!;
    public SceneObject Rewards = null!;
    public MessageRewardController RewardItem = null!;
    public SceneObject OperateBtn = null!;
    public Text OperateLabel = null!;
    public SceneObject DeleteBtn = null!;
    public SceneObject LinkBtn = null!;

    private MessageItem mail = null!;

    public void SetData(MessageItem data)
    {
        mail = data;
        mail.MarkOpened();
        Owner.SetActive(true);
        (Title.Text, Content.Text) = (mail.MessageTitle, mail.MessageContent);
        Letter.VerticalPosition = 1;
        RewardItem.ShowCopies(mail.ItemRewards);
        Refresh();
        HomeUi.PlaySound("mail");
    }

    public void Close() => Owner.SetActive(false);

    /// <summary>
    /// The ids may cover several mails, so success alone doesn't mean this one was paid. With code
    /// OK and ids 4 and 9, mail 9 plays the reward sound, while mail 7 is reported as claimed
    /// before. Any code other than OK and AlreadyClaimed reports a failure, worded for a repair or
    /// a claim. Refresh runs whatever the code, so the buttons follow the mail's present state.
    /// </summary>
    internal void OnClaimed(List<int> ids, int code)
    {
        Refresh();
        var isPaid = code == NetWorkErrorCode.OK && ids.Contains(mail.Id);
        if (isPaid) HomeUi.PlaySound("reward");
        HomeUi.Tell(Texts.Get(
            isPaid ? (mail.IsRepair ? TextId.MailRepaired : TextId.CharacterGiftReceived)
            : code is NetWorkErrorCode.OK or AlreadyClaimed ? TextId.MailClaimedBefore
            : mail.IsRepair ? TextId.MailRepairFailed
            : TextId.MailClaimFailed));
    }

    /// <summary>
    /// No ids are passed, so the mail itself is asked: while it is still to be shown, the deletion
    /// concerned others and the view stays open.
    /// </summary>
    internal void OnDeleted()
    {
        if (mail.IsShow()) return;
        Close();
        HomeUi.Tell(Texts.Get(TextId.MailDeleted));
    }

    /// <summary>
    /// The claim and delete buttons exclude each other, so a mail with something to claim offers no
    /// deletion until that is done.
    /// </summary>
    private void Refresh()
    {
        Rewards.SetActive(mail.IsCanAutoGetReward());
        LinkBtn.SetActive(mail.HasLink);
        OperateBtn.SetActive(mail.CanClaim);
        DeleteBtn.SetActive(!mail.CanClaim);
        OperateLabel.Text = Texts.Get(mail.IsRepair ? TextId.MailRepair : TextId.ArchivesClaim);
    }

    /// <summary>
    /// Offline, the player is told and no request is sent, so the mail stays claimable.
    /// </summary>
    private void OnClaim()
    {
        if (!CurrencyVerifyWebRequestManager.TellIfOffline())
            MessageCenterManager.Instance.SetRemoteMessageState([mail.Id], RemoteMessageState.HAD_GOT);
    }

    private void OnDelete() => MessageCenterManager.Instance.SetRemoteMessageState([mail.Id], RemoteMessageState.HAD_DELETE);

    private void OnLink()
    {
        HttpUrlConfig.OpenURL(mail.MessageTargetUrl);
        mail.MarkLinkOpened();
    }
}
