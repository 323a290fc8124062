namespace Brenvale.Protocol;

/// <summary>Chooses the kit that this round favours.</summary>
public sealed record MakeWishReqData(int kitId);
