namespace Brenvale.Protocol;

/// <summary>A room and all that can stand in it.</summary>
public sealed class SmallHouseConfigResData : IGoodsTotals
{
    public SmallHouseItemData? curRoom;
    public List<DecorateServerBagData> myDecorateList = [];

    /// <summary>The states of all models.</summary>
    public List<SmallHouseModeItem> roomModeList = [];

    /// <summary>The states of all floors.</summary>
    public List<SmallHouseModeItem> roomGroundList = [];

    /// <summary>The new counts of the goods that this reply changed.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];
}
