using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Network;

/// <summary>A game without a window, as far as it has to do with servers. Several can run side by side, each as a device of its own.</summary>
internal sealed class TestGame : IDisposable
{
    private bool hasEnded;

    public TestGame(Uri server, string? dataFolder = null)
    {
        App = new App(new AppOptions { DataFolder = dataFolder });
        App.Get<ServerHosts>().UseForAll(server);
        App.Get<DesktopKits>();
    }

    public App App { get; }

    public UserDataManager Store => Use(() => UserDataManager.Instance);

    public KeepAccountSDKDataManagerNew Accounts => Use(() => KeepAccountSDKDataManagerNew.Instance!);

    /// <summary>What the open dialog says; empty when there is none.</summary>
    public string Question => Use(() => UIManager.Instance.IsOpenPanel(GameState.CommonDialog) ? UIManager.Instance.Dialog.Text : "");

    public bool IsLoading => Use(() => UIManager.Instance.IsOpenPanel(GameState.Loading) || UIManager.Instance.IsOpenPanel(GameState.NetLoadingPanel));

    public void Dispose()
    {
        if (!hasEnded) App.Dispose();
        hasEnded = true;
    }

    /// <summary>Starts the login, as the end of the start-up does.</summary>
    public TestGame Begin()
    {
        App.MakeCurrent();
        new SceneObject("Accounts").Add<KeepAccountSDKDataManagerNew>().Init();
        return this;
    }

    public TestGame LogIn()
    {
        Begin().WaitForSave();
        return this;
    }

    public void WaitForSave() => App.RunUntil(() => Store.FirstUpdate);

    /// <summary>Closes the open dialog, as its buttons do, before its answer runs.</summary>
    public void Answer(bool yes = true)
    {
        App.MakeCurrent();
        var (_, onYes, onNo) = UIManager.Instance.Dialog;
        UIManager.Instance.HideUI(GameState.CommonDialog);
        (yes ? onYes : onNo)?.Invoke();
    }

    private T Use<T>(Func<T> get)
    {
        App.MakeCurrent();
        return get();
    }
}
