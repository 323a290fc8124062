namespace Brenvale.Game.Activities.Mystery;

/// <summary>Whether the player can send characters on mysteries, and what prevents it.</summary>
public enum MysteryOpenState
{
    NOT_UNFINISH_LEVEL = -4,
    CLIENT_VERSION_ISTOOLOW = -3,
    NOT_UNLOCKCITY = -2,
    REMOTE_NOTOPNE = -1, // the server keeps it closed
    OPEN = 1,
}
