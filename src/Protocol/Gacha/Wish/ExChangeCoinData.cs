namespace Brenvale.Protocol;

/// <summary>The player's coins after all tickets were exchanged.</summary>
public sealed record ExChangeCoinData(long coin);
