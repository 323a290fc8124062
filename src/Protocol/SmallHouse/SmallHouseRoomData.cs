namespace Brenvale.Protocol;

/// <summary>A room after something was put away.</summary>
public sealed class SmallHouseRoomData
{
    public SmallHouseItemData? curRoom;
}
