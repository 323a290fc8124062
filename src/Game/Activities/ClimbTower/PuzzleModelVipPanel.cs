using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Offers the month card within an activity.</summary>
[Pending("stair events")]
public sealed class PuzzleModelVipPanel : Component
{
    public void Init(VipEnterType type)
    {
    }
}
