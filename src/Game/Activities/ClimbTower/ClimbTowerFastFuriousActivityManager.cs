using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The fourth stair event.</summary>
[Pending("stair events")]
public sealed class ClimbTowerFastFuriousActivityManager : PendingTimedActivity<ClimbTowerFastFuriousActivityManager>;
