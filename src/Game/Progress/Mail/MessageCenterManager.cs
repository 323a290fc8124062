using System.Globalization;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>The player's mails. It grants what the server confirms, whether or not the mailbox is still open.</summary>
public sealed class MessageCenterManager : KeptSingleton<MessageCenterManager>
{
    private const float LoadingSeconds = 25;

    // The account service answers in order, and a refusal does not repeat the question.
    private readonly Queue<(string User, List<int> Ids, RemoteMessageState Status)> unanswered = [];
    private List<MessageItem> allMessage = [];
    private string lastGetUserId = "";
    private bool isNeedPop = true;

    /// <summary>Mails have come, or a mail's state has changed.</summary>
    public Signal Changed { get; } = new();

    /// <summary>Raised with the mails that were paid just now and code 0, or with those that were sent and the refusal's code.</summary>
    public Signal<List<int>, int> ClaimAnswered { get; } = new();

    /// <summary>Raised with the mails that were to be deleted, and the code.</summary>
    public Signal<List<int>, int> DeletionAnswered { get; } = new();

    private bool HasUser => long.TryParse(lastGetUserId, CultureInfo.InvariantCulture, out var id) && id > 0;

    public void Init() => PopupWindowManager.Instance.Offer(GameState.MessageCenterPanel, TryShowPopUp, false);

    /// <summary>Fetches the mails, once for each account that logs in.</summary>
    public void Request()
    {
        var user = UserDataManager.Instance.GetUserId();
        if (user == "" || user == lastGetUserId) return;

        (lastGetUserId, allMessage) = (user, []);
        Fetch();
    }

    /// <summary>Fetches the mails that have come since; one of them may pop up.</summary>
    public void RequestAgain()
    {
        isNeedPop = true;
        Fetch();
    }

    public void SetRemoteMessageState(List<int> messageIds, RemoteMessageState status)
    {
        if (!HasUser || messageIds.Count == 0) return;

        unanswered.Enqueue((lastGetUserId, messageIds, status));
        UIManager.Instance.Show<LoadingPanel>(GameState.Loading, UIGroup.SECOND)?.AppearLate();
        CallLater(HideLoading, LoadingSeconds);
        KeepAccountUtils.GetInstance().OrNone()?.SetMessageStatus(string.Join(',', messageIds), status);
    }

    public List<MessageItem> GetShowMessage() => allMessage.FindAll(mail => mail.IsShow());

    public bool IsShowMessageCenterFlag() => allMessage.Exists(mail => mail.IsShow());

    public bool IsShowAlert() => allMessage.Exists(mail => mail.GetState() == MessageItemState.NONE);

    /// <summary>Opens the mailbox for a mail that pops up, at most once in a run or a day.</summary>
    public bool TryShowPopUp()
    {
        var ui = UIManager.Instance;
        if (!isNeedPop || ui.IsOpenPanel(GameState.LoginDialog) || !GetShowMessage().Exists(mail => mail.IsCanPop())) return false;

        isNeedPop = false;
        ui.Show<MessageCenterPanel>(GameState.MessageCenterPanel, UIGroup.SECOND)?.OpenPopUpMailSoon();
        return true;
    }

    protected override void InitSingleton()
    {
        this.Listen(KeepAccountUtils.EventGetMessageBoxAct, OnFetched);
        this.Listen(KeepAccountUtils.EventGetMessageBoxStatusAct, OnStatus);
        this.Listen(LanguageManager.LanguageChanged, Fetch);
    }

    /// <summary>The server sends the mails in the player's language, so another language needs another fetch.</summary>
    private void Fetch()
    {
        if (HasUser) KeepAccountUtils.GetInstance().OrNone()?.GetMessageBox((int)LanguageManager.Instance.CurrentLanguageType);
    }

    private void OnFetched(GameDataResponse reply)
    {
        // A failed fetch, such as after a change of language without a connection, must not hide the mails that are here.
        if (reply.Code == NetWorkErrorCode.OK) allMessage = MailReader.Read(reply.Data);
        Changed.Raise();
    }

    private void OnStatus(GameDataResponse reply)
    {
        if (!unanswered.TryDequeue(out var sent)) return;
        HideLoading();
        if (sent.User != lastGetUserId) return;

        var mails = reply.Code == NetWorkErrorCode.OK ? allMessage.FindAll(mail => sent.Ids.Contains(mail.Id)) : [];
        if (sent.Status == RemoteMessageState.HAD_DELETE)
        {
            mails.ForEach(mail => mail.SetState(MessageItemState.HAD_DELETE));
            DeletionAnswered.Raise(sent.Ids, reply.Code);
        }
        else if (sent.Status == RemoteMessageState.HAD_GOT)
        {
            ClaimAnswered.Raise(reply.Code == NetWorkErrorCode.OK ? Grant(mails, reply.Data) : sent.Ids, reply.Code);
        }
    }

    /// <summary>Grants the mails that the reply lists, and gives their ids. The others were paid earlier.</summary>
    private static List<int> Grant(List<MessageItem> mails, string reply)
    {
        var listed = Json.TryRead<MessageDataTemplate<MailStatus>>(reply, out var read) ? read.data?.ids ?? "" : "";
        var paid = mails.FindAll(mail => listed.Split(',').Select(IdList.Number).Contains(mail.Id));
        mails.ForEach(mail => mail.MarkClaimed());
        paid.ForEach(MailGrants.Apply);
        return paid.ConvertAll(mail => mail.Id);
    }

    private void HideLoading()
    {
        CancelCalls(HideLoading);
        if (UIManager.Instance.IsOpenPanel(GameState.Loading)) UIManager.Instance.HideUI(GameState.Loading);
    }
}
