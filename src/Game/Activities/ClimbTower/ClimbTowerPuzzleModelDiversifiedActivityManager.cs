using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The second puzzle-model tower.</summary>
public sealed class ClimbTowerPuzzleModelDiversifiedActivityManager : PendingKitActivity<ClimbTowerPuzzleModelDiversifiedActivityManager>;
