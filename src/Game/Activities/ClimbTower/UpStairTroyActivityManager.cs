using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The third stair event.</summary>
[Pending("stair events")]
public sealed class UpStairTroyActivityManager : PendingTimedActivity<UpStairTroyActivityManager>;
