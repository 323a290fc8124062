namespace Brenvale.Protocol;

/// <summary>The build points after a change, or as they are.</summary>
public sealed class AddFurnitureResData
{
    public FurniturePoint? furniturePoint;
    public List<FurniturePoint> unlockFurnitureList = [];
    public int type;
}
