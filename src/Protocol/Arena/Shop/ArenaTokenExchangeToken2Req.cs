namespace Brenvale.Protocol;

/// <summary>Swaps tokens for as many of past seasons.</summary>
public sealed record ArenaTokenExchangeToken2Req(int number);
