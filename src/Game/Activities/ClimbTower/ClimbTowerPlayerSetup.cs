using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Spares prepared players the announcements.</summary>
public sealed class ClimbTowerPlayerSetup : IPlayerSetup
{
    public void Advance(PlayerStage stage)
    {
        ReleaseTower[] towers = [ClimbTowerDiversifiedActivityManager.Instance, ClimbTowerFragmentActivityManager.Instance];
        foreach (var tower in towers) new DailyFlag(tower.Poster.Key).SetUntil(TimeManager.Now.AddYears(100));
    }
}
