namespace Brenvale.Protocol;

/// <summary>The states and counts after a piece of furniture was made, or refused.</summary>
public sealed class MakeFurnitureResData : IGoodsTotals
{
    public List<FurnitureStateDate> furnitureStateDateList = [];

    /// <summary>The piece that was asked for.</summary>
    public FurnitureStateDate furnitureData = new();
    public List<CBagItem> changeItemList { get; set; } = [];
    public List<SmallHouseModeItem> roomModeList = [];
    public List<SmallHouseModeItem> roomGroundList = [];
}
