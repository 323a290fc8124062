namespace Brenvale.Protocol;

/// <summary>Claims a box.</summary>
public class SevenSignBoxRewardReqData
{
    public int taskBoxId;

    /// <summary>The box's models, as the device knows them.</summary>
    public List<SevenSignModelData> sevenTaskBoxMode = [];
}
