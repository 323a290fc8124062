namespace Brenvale.Protocol;

/// <summary>The room that is shown as the player's world.</summary>
public sealed class SmallHousePersonSetResData
{
    public int lookRoomId;
    public SmallHouseItemData? curRoom;
}
