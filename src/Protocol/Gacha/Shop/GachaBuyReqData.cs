namespace Brenvale.Protocol;

/// <summary>Buys an offer of a gacha's shop for coins or diamonds.</summary>
public sealed record GachaBuyReqData(int id);
