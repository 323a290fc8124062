namespace Brenvale.Protocol;

/// <summary>The states and counts after a model was made, or refused.</summary>
public sealed class MakeHouseModelResData : IGoodsTotals
{
    public int modelId;
    public List<SmallHouseModeItem> roomModeList = [];
    public List<SmallHouseModeItem> roomGroundList = [];
    public List<CBagItem> changeItemList { get; set; } = [];
}
