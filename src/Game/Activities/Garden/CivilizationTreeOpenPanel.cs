/*
 * Closes on the press, then goes to the garden or leaves the next step to the guide.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Garden;

/// <summary>Says that the garden is open, and leads there.</summary>
public sealed class CivilizationTreeOpenPanel : Component
{
    private static UIManager Ui => UIManager.Instance;

    private void SureBtnHandle()
    {
        Ui.HideUI(GameState.CivilizationTreeOpenPanel);
        // With the guide's module unfinished, only the signal is raised and no screen is opened
        // from here.
        if (!GuideMgr.Instance.IsModuleFinishAll(GuideModuleKeys.CivilizationTree))
        {
            PlayerDataManager.Instance.GardenIntroductionClosed.Raise();
            return;
        }

        Ui.ShowUI(GameState.ExplorePanel);
        Ui.ShowCivilizationTree();
    }
}
