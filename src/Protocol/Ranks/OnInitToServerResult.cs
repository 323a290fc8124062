namespace Brenvale.Protocol;

/// <summary>When the player's time on a board began, in milliseconds.</summary>
public sealed record OnInitToServerResult(string startTime);
