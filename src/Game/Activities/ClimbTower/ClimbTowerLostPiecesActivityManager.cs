using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The tower of lost pieces.</summary>
[Pending("climb towers")]
public sealed class ClimbTowerLostPiecesActivityManager : PendingKitActivity<ClimbTowerLostPiecesActivityManager>;
