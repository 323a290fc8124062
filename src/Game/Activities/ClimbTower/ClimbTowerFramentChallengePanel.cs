using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The floors of a tower, to choose from.</summary>
public sealed class ClimbTowerFramentChallengePanel : Component
{
    /// <summary>The player has bought the way into the level that is loading.</summary>
    [Pending("climb towers")]
    public bool isBuyChallenge;
}
