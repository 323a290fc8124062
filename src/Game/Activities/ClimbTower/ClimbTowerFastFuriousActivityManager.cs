using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The fourth stair event.</summary>
[Pending("climb towers")]
public sealed class ClimbTowerFastFuriousActivityManager : PendingTimedActivity<ClimbTowerFastFuriousActivityManager>;
