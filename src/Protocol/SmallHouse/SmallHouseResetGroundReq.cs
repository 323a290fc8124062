namespace Brenvale.Protocol;

/// <summary>Changes a room's floor, which puts everything on it away.</summary>
public sealed class SmallHouseResetGroundReq
{
    public int roomId;
    public int groundBaseId;
}
