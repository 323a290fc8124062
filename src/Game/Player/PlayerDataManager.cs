using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Player;

/// <summary>The player's progress while the game runs.</summary>
[Pending("player data")]
public sealed class PlayerDataManager
{
    private static readonly AppLocal<PlayerDataManager> instance = new(() => new());

    public static PlayerDataManager Instance => instance.Value;

    /// <summary>The record of a level, or none.</summary>
    public LevelData? getLevelDataByID(PuzzleName level) => null;

    /// <summary>The record of a kit, or none.</summary>
    public LevelKitData? GetKitDataById(Kit kit) => null;
}
