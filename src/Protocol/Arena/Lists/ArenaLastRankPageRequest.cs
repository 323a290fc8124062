namespace Brenvale.Protocol;

/// <summary>Asks for places of last week's list, counted from 0.</summary>
public sealed record ArenaLastRankPageRequest(int start, int end, int season);
