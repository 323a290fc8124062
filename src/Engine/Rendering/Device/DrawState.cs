namespace Brenvale.Engine;

/// <summary>The blend, depth and culling state of a draw call.</summary>
[Flags]
public enum DrawState
{
    None = 0,

    /// <summary>Colours come multiplied by their opacity; an opacity of 0 adds light.</summary>
    Blend = 1,
    TestDepth = 2,
    WriteDepth = 4,

    /// <summary>Leaves out triangles seen from behind.</summary>
    OneSided = 8,

    /// <summary>The object is mirrored, so its triangles run the other way round.</summary>
    Mirrored = 16,
}
