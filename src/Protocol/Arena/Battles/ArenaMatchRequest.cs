namespace Brenvale.Protocol;

/// <summary>Asks for an opponent.</summary>
/// <param name="guide">The player is still in the arena's guide.</param>
public sealed record ArenaMatchRequest(bool guide, bool vip);
