using Brenvale.Game.Framework;

namespace Brenvale.Game.Player;

/// <summary>What the player's progress knows of one kit.</summary>
[Pending("player data")]
public struct LevelKitData
{
    public RarityLevel kitRatityLevel;

    /// <summary>The text with its name.</summary>
    public int kitNameID;

    /// <summary>The text with its short name.</summary>
    public int SimplifyNameId;
}
