namespace Brenvale.Protocol;

/// <summary>A room of the small house.</summary>
public class SmallHouseItemData
{
    public int roomId;
    public int groundBaseId;
    public int curSpace = -1;
    public int totalSpace = -1;
    public List<SmallHouseSetModelPoint> setDecoratePoint = [];
}
