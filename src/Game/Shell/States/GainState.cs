namespace Brenvale.Game.Shell;

/// <summary>A scene that shows what the player has just got.</summary>
public abstract class GainState(StateName name, string scene) : SceneState(name)
{
    protected abstract IShowManager Manager { get; }

    public override void OnEnter()
    {
        PutPanelsAside(Manager);
        LoadScene(scene);
    }

    public override void OnExit()
    {
        Manager.ClearWorld();
        ShowLoading();
    }

    protected override void OnMainSceneCompleteForCCSHandler(string sceneName) => HideLoading();
}
