namespace Brenvale.Protocol;

/// <summary>Moves to the greenhouse.</summary>
public sealed record TreeUpdateReqData(int id, int IsVip);
