/*
 * Frees resources and loads the card scene behind the loading screen, then opens the game's two
 * panels.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Shell;

/// <summary>The card-pairing game.</summary>
public sealed class CouplecardState() : SceneState(StateName.CouplecardState)
{
    public override void OnEnter()
    {
        Ui.HideAllUI();
        ShowLoading();
        // The cards are dealt before the scene loads, so the deal exists when the panels open.
        CouplecardGameDataModule.Instance.DealNext();
        ResourcesManager.UnloadResourceByTag(ResourceTag.RELEASE_ON_SWITCH_SCENE);
        Resources.UnloadUnused();
        LoadScene("Couplecard");
    }

    public override void OnExit() => Resources.UnloadUnused();

    protected override void OnMainSceneCompleteForCCSHandler(string sceneName)
    {
        Ui.ShowUI(GameState.CouplecardPanel);
        Ui.ShowUI(GameState.CouplecardStartPanel);
        // Comes last, so that the panels are already up when the scene becomes visible.
        HideLoading();
    }
}
