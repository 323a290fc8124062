namespace Brenvale.Protocol;

/// <summary>Shows a room as the player's world; 0 shows none.</summary>
public sealed class SmallHousePersonSetReq
{
    public int lookRoomId;
}
