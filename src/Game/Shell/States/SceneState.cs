using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Shell;

/// <summary>What the states of the game share: their names, their scenes and the loading panel.</summary>
public abstract class SceneState(StateName name) : State
{
    protected static UIManager Ui => UIManager.Instance;

    /// <summary>The state that the player came from.</summary>
    protected static StateName Last => (StateName)(GameApp.State.LastState?.GetName() ?? (int)StateName.None);

    public override int GetName() => (int)name;

    /// <summary>Called with the name of a scene that has loaded.</summary>
    protected virtual void OnMainSceneCompleteForCCSHandler(string sceneName)
    {
    }

    /// <summary>Listens for loaded scenes, until <see cref="RemoveEventHandler"/>.</summary>
    protected void AddEventHandler() => SceneLoadManager.Instance.NamedSceneLoaded.Add(OnMainSceneCompleteForCCSHandler);

    protected void RemoveEventHandler() => SceneLoadManager.Instance.NamedSceneLoaded.Remove(OnMainSceneCompleteForCCSHandler);

    protected void LoadScene(string scene)
    {
        SceneLoadManager.Instance.CancelLoad();
        GameApp.Scene.LoadAsync(scene, complete: OnMainSceneCompleteForCCSHandler);
    }

    protected static void ShowLoading(UIGroup group = UIGroup.FIRST) => Ui.ShowUI(GameState.Loading, group);

    protected static void HideLoading() => Ui.HideUI(GameState.Loading);

    /// <summary>Puts the open panels aside; the manager brings them back when the player returns.</summary>
    protected static void PutPanelsAside(IKeepsPanels keeper)
    {
        keeper.NotePanels();
        keeper.SuspendPanels();
    }

    protected static void ShowMyWorld()
    {
        Ui.ShowUI(GameState.MyWorld);
        Ui.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
    }
}
