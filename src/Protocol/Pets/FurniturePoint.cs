namespace Brenvale.Protocol;

/// <summary>A place for one piece of furniture.</summary>
public sealed class FurniturePoint
{
    public int id;

    /// <summary>1 when its area is open.</summary>
    public int state;

    /// <summary>0 when nothing stands here.</summary>
    public int furnitureId;
}
