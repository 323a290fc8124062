namespace Brenvale.Protocol;

/// <summary>The state after a claim from one of the lists.</summary>
public sealed class ReceiveTaskRewardData : FestivalConfigData
{
    public FestivalTaskKind taskType;

    /// <summary>What this claim paid.</summary>
    public List<SpringRewardItemData> taskRewardList = [];
}
