namespace Brenvale.Protocol;

/// <summary>Claims marks of the celebration.</summary>
public sealed record AnniversaryTaskRewardReqData(List<int> taskIdList);
