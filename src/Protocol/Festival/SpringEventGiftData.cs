namespace Brenvale.Protocol;

/// <summary>How often an offer can still be bought.</summary>
public sealed record SpringEventGiftData(int id, int surplusSum);
