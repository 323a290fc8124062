namespace Brenvale.Protocol;

/// <summary>Puts away all that stands in a room.</summary>
public sealed class DeleteAllHouseModelReq
{
    public int roomId;
}
