using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>One opened mail, with its rewards and buttons.</summary>
public sealed class MessageCenterContentController : Component
{
    private const int AlreadyClaimed = 3;

    public Text Title = null!;
    public Text mContent = null!;
    public ScrollView Letter = null!;
    public SceneObject Rewards = null!;
    public MessageRewardController m_rewardItem = null!;
    public SceneObject operateBtn = null!;
    public Text operateLable = null!;
    public SceneObject deleteBtn = null!;
    public SceneObject linkBtn = null!;

    private MessageItem mail = null!;

    public void SetData(MessageItem data)
    {
        mail = data;
        mail.MarkOpened();
        Owner.SetActive(true);
        (Title.Text, mContent.Text) = (mail.messageTitle, mail.messageContent);
        Letter.VerticalPosition = 1;
        m_rewardItem.ShowCopies(mail.itemRewards);
        Refresh();
        HomeUi.PlaySound("mail");
    }

    public void Close() => Owner.SetActive(false);

    internal void OnClaimed(List<int> ids, int code)
    {
        Refresh();
        var isPaid = code == NetWorkErrorCode.OK && ids.Contains(mail.id);
        if (isPaid) HomeUi.PlaySound("reward");
        HomeUi.Tell(Texts.Get(
            isPaid ? (mail.IsRepair ? TextId.MailRepaired : TextId.CharacterGiftReceived)
            : code is NetWorkErrorCode.OK or AlreadyClaimed ? TextId.MailClaimedBefore
            : mail.IsRepair ? TextId.MailRepairFailed
            : TextId.MailClaimFailed));
    }

    internal void OnDeleted()
    {
        if (mail.IsShow()) return;
        Close();
        HomeUi.Tell(Texts.Get(TextId.MailDeleted));
    }

    private void Refresh()
    {
        Rewards.SetActive(mail.IsCanAutoGetRewward());
        linkBtn.SetActive(mail.HasLink);
        operateBtn.SetActive(mail.CanClaim);
        deleteBtn.SetActive(!mail.CanClaim);
        operateLable.Text = Texts.Get(mail.IsRepair ? TextId.MailRepair : TextId.ArchivesClaim);
    }

    private void OnClaim()
    {
        if (!CurrencyVerifiWebRequestManager.TellIfOffline())
            MessageCenterManager.Instance.SetRemoteMessageState([mail.id], RemoteMessageState.HAD_GOT);
    }

    private void OnDelete() => MessageCenterManager.Instance.SetRemoteMessageState([mail.id], RemoteMessageState.HAD_DELETE);

    private void OnLink()
    {
        HttpUrlConfig.OpenURL(mail.messageTargetUrl);
        mail.MarkLinkOpened();
    }
}
