/*
 * Names the tower as a climbing source for the limited collection by release alone, without asking
 * whether its event is activated.
 */
using Brenvale.Game.Activities.LimitedCollect;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What the limited collection asks.</summary>
public abstract partial class ReleaseTower : ICollectSource
{
    LimitedCollectActivityType ICollectSource.CollectSource =>
        IsMustReleaseClimber() ? LimitedCollectActivityType.Climb : LimitedCollectActivityType.None;

    int ICollectSource.CollectName => TextId.TowerClimb;
}
