using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>A screen that stair events and climb towers share. Its template says for which of them it stands.</summary>
public abstract class StairPanel : Component
{
    public PuzzleLevelEnterType Route;

    private protected StairActivity Activity => TimedActivities.Of(Route)!;

    private protected StairScreens Screens => StairScreens.Of(Route);

    private protected string KitName => LevelNames.Of((Kit)Activity.GetLevelKitId());

    private protected static UIManager Ui => UIManager.Instance;

    /// <summary>Closes this panel, not one that lies on top of it.</summary>
    protected void Close()
    {
        foreach (var (state, panel) in Ui.PanelsByState)
        {
            if (panel != Owner) continue;
            Ui.HideUI(state);
            return;
        }
    }

    private protected static void Open(GameState panel, UIGroup group = UIGroup.SECOND)
    {
        if (!Ui.IsOpenPanel(panel)) Ui.ShowUI(panel, group);
    }
}
