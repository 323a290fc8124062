namespace Brenvale.Game.Arena;

/// <summary>Whether the player can enter the arena, and what keeps them out.</summary>
public enum ArenaOpenState
{
    CLIENT_VERSION_ISTOOLOW = -3,
    NOT_UNLOCKCITY = -2,
    REMOTE_NOTOPNE = -1, // the server keeps it closed
    OPEN = 1,
}
