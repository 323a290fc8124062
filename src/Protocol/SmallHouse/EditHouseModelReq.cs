namespace Brenvale.Protocol;

/// <summary>Places something in a room, or moves what stands there.</summary>
public sealed class EditHouseModelReq
{
    public int roomId;
    public int roomModeId;

    /// <summary>"-1" for a new placement.</summary>
    public string uuid = "";

    /// <summary>One of <see cref="HousePointTag"/>.</summary>
    public int tag;
    public List<int> pointInfoList = [];
}
