namespace Brenvale.Protocol;

/// <summary>A match: the player's side and the opponent's.</summary>
public sealed class ArenaMatchData
{
    /// <summary>What the server has chosen for the player.</summary>
    public int charactorId;
    public int modelId;

    /// <summary>The milliseconds that are left of the week.</summary>
    public long endMill;
    public ArenaStatus seasonStatus;

    /// <summary>1 for a match that was left before its battle, and comes back.</summary>
    public int preCostTickNum;
    public ArenaBaseData? myArena;
    public ArenaBaseData? opponentArena;
}
