using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Kits;

namespace Brenvale.Game.Tests.Network;

/// <summary>What of the game has to do with servers, without a window. Several can run side by side, each on a device of its own.</summary>
internal sealed class NetworkGame : IDisposable
{
    private bool hasEnded;

    public NetworkGame(Uri server, string? dataFolder = null)
    {
        App = new App(new AppOptions { ContentFolder = TestContent.Folder, DataFolder = dataFolder });
        App.Get<Lockstep>().HasLongLimits = true;
        App.Get<ServerHosts>().UseForAll(server);
        App.Get<DesktopKits>();
        App.Get<EventLog>().Open();
        GameStart.Prepare(App);
        App.Get<GameWatch>();
        Resources.Load<SceneObject>("prefab/UI/UIManager")!.Copy();
        UIManager.Instance.Init();
        Hand = new Hand(App);
    }

    public App App { get; }

    public Hand Hand { get; }

    public UserDataManager Store => Use(() => UserDataManager.Instance);

    public KeepAccountSDKDataManagerNew Accounts => Use(() => KeepAccountSDKDataManagerNew.Instance!);

    /// <summary>What the open dialog says; empty when there is none.</summary>
    public string Question =>
        Use(() => UIManager.Instance.GetObjByGameState(GameState.CommonDialog)?.Get<CommonDialog>()!.BodyInfoText.Text ?? "");

    /// <summary>
    /// What the makers are told of the player's saves, such as "2:5". First the login: 1 by the device, 2 by a social account. Then what
    /// was done: 1 logged in, 2 bound in the settings, 3 kept the device's save, 4 took the account's, 5 pressed the settings' button.
    /// </summary>
    public string SaveReports => string.Join(' ', Use(() => KitsTest.EventsOf(App)).Select(line => line.Split("datasave Login_type="))
        .Where(parts => parts.Length == 2).Select(parts => parts[1].Split("&Userid")[0].Replace("&action=", ":")));

    public bool IsLoading =>
        Use(() => UIManager.Instance.IsOpenPanel(GameState.Loading) || UIManager.Instance.IsOpenPanel(GameState.NetLoadingPanel));

    public void Dispose()
    {
        if (!hasEnded) App.Dispose();
        hasEnded = true;
    }

    /// <summary>Starts the login, as the end of the start-up does.</summary>
    public NetworkGame Begin()
    {
        App.MakeCurrent();
        new SceneObject("Accounts").Add<KeepAccountSDKDataManagerNew>().Init();
        return this;
    }

    public NetworkGame LogIn()
    {
        Begin().WaitForSave();
        return this;
    }

    /// <summary>Signs the player in to a social account; the game learns of it when it listens.</summary>
    public void SignIn(string account)
    {
        Use(() => App.Get<DesktopKits>()).SignIn(account);
        App.RunUntil(() => Store.GetGameCenterId() == account);
    }

    /// <summary>Presses the button in the settings that brings the saves of device and social account together.</summary>
    public void Synchronise()
    {
        Use(() => UIManager.Instance.ShowUI(GameState.Setting));
        Accounts.DataSyncToServer();
        App.RunUntil(() => !IsLoading || Question != "");
    }

    /// <summary>Sends a message without data.</summary>
    public void Ask(int messageId)
    {
        App.MakeCurrent();
        NetWorkManager.Instance.Send(messageId, null);
    }

    /// <summary>Opens a dialog in place of the one that is open.</summary>
    public void Tell(string text) =>
        Use(() => UIManager.Instance.ShowDialog(new(text)));

    public bool IsOpen(GameState panel) => Use(() => UIManager.Instance.IsOpenPanel(panel));

    public string Text(int id) => Use(() => LanguageManager.Instance.GetInfoByID(id));

    public void WaitForSave() => App.RunUntil(() => Store.FirstUpdate);

    /// <summary>Presses a button of the open dialog.</summary>
    public void Answer(bool yes = true) => Hand.Click(yes ? "CommonDialog/YesBtnObj" : "CommonDialog/CancelBtnObj");

    private T Use<T>(Func<T> get)
    {
        App.MakeCurrent();
        return get();
    }
}
