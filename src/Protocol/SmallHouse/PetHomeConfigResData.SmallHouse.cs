namespace Brenvale.Protocol;

/// <summary>The small house of a pet home.</summary>
public sealed partial class PetHomeConfigResData
{
    public SmallHouseItemData? curRoom;

    /// <summary>The states of all models.</summary>
    public List<SmallHouseModeItem> roomModeList = [];

    /// <summary>The states of all floors.</summary>
    public List<SmallHouseModeItem> roomGroundList = [];
}
