namespace Brenvale.Protocol;

/// <summary>A decoration that stands on the island.</summary>
public sealed class DecorateServerPoint
{
    public int id;
    public string uuid = "";

    /// <summary>The area that brought it; -1 for what the player has placed.</summary>
    public int areaId = -1;

    /// <summary>Place, scale and angle, in thousandths.</summary>
    public List<int> pointInfoList = [];
}
