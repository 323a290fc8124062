namespace Brenvale.Protocol;

/// <summary>What the arena allows on each day.</summary>
public static class ArenaDay
{
    public const int FreeTickets = 15;

    /// <summary>What a month card adds to the battles that pay tokens.</summary>
    public const int VipBattles = 2;
}
