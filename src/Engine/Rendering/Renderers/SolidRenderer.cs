using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Shows a mesh.</summary>
public abstract class SolidRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    public override Box3 LocalBounds => Mesh.OrNone()?.Bounds ?? default;

    /// <summary>Three vectors per bone, as shaders take them; empty for a mesh without bones.</summary>
    internal virtual ReadOnlySpan<Vector4> BonePlaces => default;
}
