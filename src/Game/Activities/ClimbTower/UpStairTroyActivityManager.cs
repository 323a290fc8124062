using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The third stair event.</summary>
[Pending("climb towers")]
public sealed class UpStairTroyActivityManager : PendingTimedActivity<UpStairTroyActivityManager>;
