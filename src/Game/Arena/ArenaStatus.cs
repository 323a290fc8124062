namespace Brenvale.Game.Arena;

/// <summary>The phases of an arena season.</summary>
public enum ArenaStatus
{
    NOT_OPEN = 0,
    OPENING = 1,
    SETTLE_ACCOUNTS = 2,
}
