/*
 * Gives the lost-pieces tower its own type over PendingKitActivity, which supplies all its
 * behaviour; only the constructor is declared here.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The tower of lost pieces.</summary>
public sealed class ClimbTowerLostPiecesActivityManager : PendingKitActivity<ClimbTowerLostPiecesActivityManager>
{
    [Pending("climb towers")]
    public ClimbTowerLostPiecesActivityManager()
    {
    }
}
