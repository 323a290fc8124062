using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The tower of lost pieces.</summary>
public sealed class ClimbTowerLostPiecesActivityManager : PendingKitActivity<ClimbTowerLostPiecesActivityManager>;
