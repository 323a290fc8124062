using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Offers the month card within an activity.</summary>
public sealed class PuzzleModelVipPanel : Component
{
    [Pending("climb towers")]
    public void Init(VipEnterType type)
    {
    }
}
