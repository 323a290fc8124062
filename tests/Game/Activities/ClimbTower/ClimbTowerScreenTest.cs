using Brenvale.Game.Activities.ClimbTower;

namespace Brenvale.Game.Tests.Activities;

/// <summary>A player who may enter the two climb towers with cards.</summary>
public abstract class ClimbTowerScreenTest : ActivityTest
{
    protected ClimbTowerScreenTest() => Player.FirstWorldLevelCompleteCount = 35;

    protected static ClimbTowerDiversifiedActivityManager Tower => ClimbTowerDiversifiedActivityManager.Instance;

    /// <summary>The tower runs, and the player has been there before.</summary>
    protected static void Begin(CardTower tower)
    {
        tower.RecordParticipation();
        Run(tower.OpenStateType);
    }

    protected CardTower Open(bool isWorldTour)
    {
        CardTower tower = isWorldTour ? ClimbTowerAroundWorldActivityManager.Instance : Tower;
        Begin(tower);
        tower.FreshTicketByDate();
        Hub.OpenOverallActivityUI(tower.Kind);
        Settle(1);
        if (!isWorldTour) return tower;
        Click("SetOffBtn");
        Settle(1);
        return tower;
    }
}
