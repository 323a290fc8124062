using Brenvale.Game.Framework;

namespace Brenvale.Game.Player;

/// <summary>What the player's progress knows of one level.</summary>
[Pending("player data")]
public struct LevelData
{
    public RarityLevel ratityLevel;

    /// <summary>0 for a level outside of all cities.</summary>
    public int cityIndex;

    /// <summary>The number of the level's name among the names of levels.</summary>
    public int nameID;
}
