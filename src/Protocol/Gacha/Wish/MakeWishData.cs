namespace Brenvale.Protocol;

/// <summary>The kit that this round favours.</summary>
public sealed record MakeWishData(int selectId);
