/*
 * Notes the open panels on entry and suspends them once the visited world's scene is there, then
 * shows the visit's own panel. Leaving clears the visit's data.
 */
using Brenvale.Game.Pets;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Shell;

/// <summary>A visit to another player's world.</summary>
public sealed class OtherPlayerInfoLevelState() : SceneState(StateName.OtherPlayerInfoLevelState)
{
    private static OtherPlayerDataManager Visits => OtherPlayerDataManager.Instance;

    public override void OnEnter()
    {
        AddEventHandler();
        Visits.NotePanels();
        ShowLoading(UIGroup.SECOND);
    }

    public override void OnExit()
    {
        RemoveEventHandler();
        // The manner of leaving is read before ClearWorldData runs. Other manners leave the panels
        // open.
        if (Visits.MExitType == ExitOtherPlayerWorldManner.BackToWorld) Ui.HideAllUI();
        Visits.ClearWorldData();
    }

    protected override void OnMainSceneCompleteForCCSHandler(string sceneName)
    {
        Visits.SuspendPanels();
        if (sceneName == SmallHouseState.SceneName) SmallHouseManager.Instance.ShowRoom();
        HideLoading();
        // An open settings panel is resumed instead of putting the world panel over it.
        if (Ui.IsOpenPanel(GameState.PlayerSettingPanel)) Ui.Resume(GameState.PlayerSettingPanel);
        else Ui.ShowUI(GameState.OtherPlayerWorldPanel);
    }
}
