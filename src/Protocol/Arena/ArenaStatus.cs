namespace Brenvale.Protocol;

/// <summary>The phases of an arena season.</summary>
public enum ArenaStatus
{
    NOT_OPEN = 0,
    OPENING = 1,
    SETTLE_ACCOUNTS = 2, // the places of the week are being counted
}
