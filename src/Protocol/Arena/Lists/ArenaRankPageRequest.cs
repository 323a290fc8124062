namespace Brenvale.Protocol;

/// <summary>Asks for the places from <paramref name="start"/> to <paramref name="end"/>, both included, counted from 0.</summary>
public sealed record ArenaRankPageRequest(int start, int end);
