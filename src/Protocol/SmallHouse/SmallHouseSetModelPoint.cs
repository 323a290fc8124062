namespace Brenvale.Protocol;

/// <summary>A model placed in a room.</summary>
public class SmallHouseSetModelPoint
{
    public int id;
    public int tag;
    public string uuid = "";
    public List<int> pointInfoList = [];
}
