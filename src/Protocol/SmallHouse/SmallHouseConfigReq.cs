namespace Brenvale.Protocol;

/// <summary>Asks for a room and all that can stand in it.</summary>
public sealed class SmallHouseConfigReq
{
    public int curRoomId;
}
