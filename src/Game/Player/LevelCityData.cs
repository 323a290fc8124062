using Brenvale.Game.Framework;

namespace Brenvale.Game.Player;

/// <summary>What the player's progress knows of one city.</summary>
[Pending("player data")]
public struct LevelCityData
{
    /// <summary>The text with its name.</summary>
    public int cityNameId;
}
