namespace Brenvale.Protocol;

/// <summary>Places a decoration on the island, or moves one. The name of a new placement is "-1".</summary>
public sealed record EditDecorateReq(int id, string uuid, List<int> pointInfoList);
