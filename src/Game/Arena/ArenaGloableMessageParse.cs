using Brenvale.Game.Framework;

namespace Brenvale.Game.Arena;

/// <summary>The reply with the player's state in the arena.</summary>
public sealed class ArenaGloableMessageParse
{
    [Pending("arena")]
    public int code;

    [Pending("arena")]
    public ArenaGloableMessageData? data;
}
