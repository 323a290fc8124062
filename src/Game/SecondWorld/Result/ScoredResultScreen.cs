using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.SecondWorld;

/// <summary>The screen after a scored level of an event: empty until the server answers, left through the loading screen.</summary>
public abstract class ScoredResultScreen : Component
{
    private const float SecondsBeforeExit = 1;

    public SceneObject Content = null!;

    /// <summary>Swallows touches while the level is left.</summary>
    public SceneObject Shield = null!;

    protected abstract GameState State { get; }

    protected override void OnStart()
    {
        UIManager.Instance.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
        Content.SetActive(false);
        Shield.SetActive(false);
        this.Listen(KeepAccountSDKDataManagerNew.LoggedIn, Leave);
    }

    protected void Leave()
    {
        if (Shield.ActiveSelf) return;

        Shield.SetActive(true);
        UIManager.Instance.ShowUI(GameState.Loading);
        CallLater(Exit, SecondsBeforeExit);
    }

    private void Exit()
    {
        HomeUi.Close(State);
        SecondWorldResultPanel.EndLevel();
    }
}
