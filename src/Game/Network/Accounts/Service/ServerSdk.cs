using System.Globalization;
using System.Text;
using System.Threading.Channels;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>
/// The account service as the game sees it. Every request returns at once and is answered by one event; requests are sent in
/// their order, in the background. Changes of the cloud save go to the server by themselves.
/// </summary>
internal sealed partial class ServerSdk : AppPart
{
    private static readonly TimeSpan farewell = TimeSpan.FromSeconds(2);
    private readonly Channel<Func<Task>> questions = Channel.CreateUnbounded<Func<Task>>();
    private readonly Queue<GameDataResponse> events = [];
    private readonly CancellationTokenSource end = new();
    private MainThread mainThread = null!;
    private BackgroundWork background = null!;
    private AccountClient client = null!;
    private Task work = null!;

    // The changes of mails that got no answer, with their uuids. Only the background touches them.
    private readonly Dictionary<MailStatus, string> unheard = [];

    // Only the main thread touches these.
    private AccountSession? session;
    private GameConstData? login;

    /// <summary>Opens the account of this device, or that of a social account to which it has signed in.</summary>
    public bool Init(LoginKeepAccountType type, string accountId)
    {
        var isDevice = type == LoginKeepAccountType.device;
        var device = isDevice ? accountId : App.Get<Device>().Id;
        (client, session) = (AccountClient.Current, null);
        Open(AccountPaths.Login, new LoginRequest(device, (AccountKind)type, isDevice ? "" : accountId), _ => AccountEvent.Login);
        return true;
    }

    /// <summary>The login under which requests are sent now; null while another one is under way.</summary>
    public AccountSession? Session => session;

    /// <summary>The current login.</summary>
    public GameConstData? GetGameConstData() => login;

    /// <summary>Lets a social account open this account too, unless it holds another save.</summary>
    public void BindAccount(string socialId, LoginKeepAccountType type) =>
        Open(AccountPaths.Bind, new BindRequest((AccountKind)type, socialId), _ => AccountEvent.Login);

    /// <summary>Lets a social account open this account in place of the one that it holds; a refusal comes as game data.</summary>
    public void BindAccountByMulti(string socialId, LoginKeepAccountType type) => Open(
        AccountPaths.Bind,
        new BindRequest((AccountKind)type, socialId, Replace: true),
        code => code is AccountCode.NotSignedIn or AccountCode.NothingToUpload ? AccountEvent.GameData : AccountEvent.Login);

    /// <summary>Notes the social account with which this device plays.</summary>
    public void GetLastAccount(string socialId, LoginKeepAccountType type) =>
        Ask<object>(AccountEvent.LastAccount, AccountPaths.LastAccount, new SocialAccount((AccountKind)type, socialId), _ => "");

    /// <summary>Forgets what <see cref="GetLastAccount"/> noted; no save is touched.</summary>
    public void RemoveAccount() => Ask<object>(AccountEvent.AccountRemoved, AccountPaths.ForgetLastAccount, null, _ => "");

    /// <summary>Fetches the save of a social account, "{}" when it has none.</summary>
    public void GetGamecenterData(string socialId, LoginKeepAccountType type) => Ask<string>(
        AccountEvent.SocialData, AccountPaths.SocialSave, new SocialAccount((AccountKind)type, socialId), reply => reply.data ?? "");

    /// <summary>Fetches the player's mails.</summary>
    public void GetMessageBox(int language) =>
        Ask<List<MailEntry>>(AccountEvent.MessageBox, AccountPaths.Mails, new MailRequest(language), ToText);

    /// <summary>Moves mails, whose numbers are joined by commas, to a new state.</summary>
    public void SetMessageStatus(string messageBoxList, RemoteMessageState status)
    {
        var (asker, service, change) = (session, AccountClient.Current, new MailStatus(messageBoxList, status));
        Enqueue(async () =>
            Answer(AccountEvent.MessageStatus, await ChangeMails(service, change, asker).ConfigureAwait(false), asker, ToText));
    }

    /// <summary>The next answer, or none.</summary>
    public GameDataResponse? GetEvent() => events.TryDequeue(out var next) ? next : null;

    protected override void OnStart()
    {
        mainThread = App.Get<MainThread>();
        background = App.Get<BackgroundWork>();
        client = AccountClient.Current;
        StartSaving();
        work = Task.Run(AnswerQuestions);
    }

    protected override void OnStop()
    {
        // Another device may go on playing at once: it should find the latest save.
        questions.Writer.TryWrite(SendChanges);
        questions.Writer.Complete();
        end.CancelAfter(lockstep.Limit(farewell));
        work.GetAwaiter().GetResult();
        end.Cancel();
        sending.Dispose();
        saves.Dispose();
    }

    private static string ToText<T>(MessageDataTemplate<T> reply) => Encoding.UTF8.GetString(WireJson.Write(reply));

    private async Task AnswerQuestions()
    {
        await foreach (var question in questions.Reader.ReadAllAsync().ConfigureAwait(false))
        {
            try
            {
                await question().ConfigureAwait(false);
            }
            catch (Exception problem)
            {
                App.Log.Error(problem.ToString());
            }
        }
    }

    /// <summary>A headless host waits for these questions as it does for other requests.</summary>
    private void Enqueue(Func<Task> question)
    {
        var answered = new TaskCompletionSource();
        if (!questions.Writer.TryWrite(question)) return;
        if (questions.Writer.TryWrite(() => Task.FromResult(answered.TrySetResult()))) background.Count(answered.Task);
    }

    private void Ask<T>(AccountEvent about, string path, object? record, Func<MessageDataTemplate<T>, string> toData)
    {
        var (asker, service) = (session, AccountClient.Current);
        Enqueue(async () => Answer(about, await service.Ask<T>(path, record, asker, end.Token).ConfigureAwait(false), asker, toData));
    }

    private void Answer<T>(
        AccountEvent about, MessageDataTemplate<T> reply, AccountSession? asker, Func<MessageDataTemplate<T>, string> toData)
    {
        if (reply.code == AccountCode.StaleLogin) EndSession(asker);
        Tell(about, reply.code, toData(reply));
    }

    /// <summary>
    /// Asks twice when no answer comes, since a claim may have been booked all the same. The player's next try is the same request,
    /// too, so its reply still lists what was paid.
    /// </summary>
    private async Task<MessageDataTemplate<MailStatus>> ChangeMails(AccountClient service, MailStatus change, AccountSession? asker)
    {
        if (!unheard.TryGetValue(change, out var uuid)) unheard[change] = uuid = Guid.NewGuid().ToString();
        var reply = await Send().ConfigureAwait(false);
        if (reply.code == AccountClient.NoAnswer) reply = await Send().ConfigureAwait(false);
        if (reply.code != AccountClient.NoAnswer) unheard.Remove(change);
        return reply;

        Task<MessageDataTemplate<MailStatus>> Send() => service.Ask<MailStatus>(AccountPaths.MailStatus, change, asker, end.Token, uuid);
    }

    /// <summary>Asks for a login. The save that comes with it must have all changes, so these go first.</summary>
    private void Open(string path, object record, Func<int, AccountEvent> about)
    {
        var asker = session;
        Enqueue(async () =>
        {
            var code = await SendChanges().ConfigureAwait(false);
            var reply = code == NetWorkErrorCode.OK
                ? await client.Ask<LoginData>(path, record, asker, end.Token).ConfigureAwait(false)
                : new MessageDataTemplate<LoginData> { code = code };
            if (reply is { code: NetWorkErrorCode.OK, data: null }) reply.code = AccountClient.NoAnswer;
            if (reply.data is { } opened) mainThread.Post(() => Begin(opened));
            Tell(about(reply.code), reply.code, reply.data?.UserData ?? "");
        });
    }

    private void Begin(LoginData opened)
    {
        session = new AccountSession(opened.UserId, opened.Token);
        login = new GameConstData(opened.UserId.ToString(CultureInfo.InvariantCulture), opened.SceneId, opened.Token);
    }

    /// <summary>Another device has opened the account: nothing more can be done under this login.</summary>
    public void EndSession(AccountSession? ended) => mainThread.Post(() =>
    {
        if (session is null || session != ended) return;
        session = null;
        Tell(AccountEvent.Conflict, AccountCode.StaleLogin);
    });

    private void Tell(AccountEvent about, int code, string data = "") =>
        mainThread.Post(() => events.Enqueue(new GameDataResponse { EventId = (int)about, Code = code, Data = data }));
}
