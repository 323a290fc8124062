using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>A player who may enter the two climb towers with cards.</summary>
public abstract class ClimbTowerScreenTest : ActivityTest
{
    protected ClimbTowerScreenTest() => Player.FirstWorldLevelCompleteCount = 35;

    protected static ClimbTowerDiversifiedActivityManager Tower => ClimbTowerDiversifiedActivityManager.Instance;

    protected CardTower Open(bool isWorldTour)
    {
        CardTower tower = isWorldTour ? ClimbTowerAroundWorldActivityManager.Instance : Tower;
        tower.RecordParticipation();
        Run(isWorldTour ? ActivityOpenStateType.ClimbTowerAroundWorld : ActivityOpenStateType.ClimbTowerDiversified);
        tower.FreshTicketByDate();
        Hub.OpenOverallActivityUI(tower.Kind);
        Settle(1);
        if (!isWorldTour) return tower;
        Click("SetOffBtn");
        Settle(1);
        return tower;
    }
}
