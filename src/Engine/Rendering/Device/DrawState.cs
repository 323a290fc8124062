namespace Brenvale.Engine;

/// <summary>The blend, depth and culling state of a draw call.</summary>
[Flags]
public enum DrawState
{
    None = 0,

    /// <summary>Colours are premultiplied; an alpha of 0 blends additively.</summary>
    Blend = 1,
    TestDepth = 2,
    WriteDepth = 4,

    /// <summary>Culls back faces.</summary>
    OneSided = 8,

    /// <summary>The object is mirrored, so its triangles run the other way round.</summary>
    Mirrored = 16,
}
