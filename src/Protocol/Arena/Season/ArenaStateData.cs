namespace Brenvale.Protocol;

/// <summary>Whether the arena is open, and which season runs.</summary>
public sealed class ArenaStateData
{
    /// <summary>The lowest version of the game that may enter.</summary>
    public int version;
    public ArenaStatus status;
    public int seasonId;

    /// <summary>The season before this one.</summary>
    public int frontSeasonId;

    /// <summary>The tickets that are left today, which the home screens point out.</summary>
    public int challengeTimeLeft;

    /// <summary>The arena badges that the player can receive.</summary>
    public List<int> achievementId = [];
}
