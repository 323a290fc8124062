namespace Brenvale.Protocol;

/// <summary>Reports the fragments that were won in a round.</summary>
public sealed record ReceiveMaterialsReq(int activityId, int isVip, List<CBagItem> materialList);
