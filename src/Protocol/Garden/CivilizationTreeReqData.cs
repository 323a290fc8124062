namespace Brenvale.Protocol;

/// <summary>Asks for the garden's state or changes it. The server knows the tree and the month card by itself.</summary>
public sealed record CivilizationTreeReqData(int Id, int IsVip);
