using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Shows a mesh.</summary>
public abstract class SolidRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    public override Box3 LocalBounds => Mesh.OrNone()?.Bounds ?? default;

    /// <summary>Three numbers of four parts a bone, as shaders take them; none for a stiff mesh.</summary>
    internal virtual ReadOnlySpan<Vector4> BonePlaces => default;
}
