using System.Text.Json;

namespace Brenvale.Server;

/// <summary>The last round of an activity that a player has seen.</summary>
internal sealed record LastRound
{
    public int Number { get; init; }

    public bool IsClosed { get; init; }

    /// <summary>The activity's own goods when the player left it.</summary>
    public int Tokens { get; init; }

    /// <summary>What the player's notes held of it then, by note and field.</summary>
    public Dictionary<string, Dictionary<string, JsonElement>> Notes { get; init; } = [];

    /// <summary>Another round that may come again: the one before, or a later one that a clock was ahead for.</summary>
    public LastRound? Other { get; init; }
}
