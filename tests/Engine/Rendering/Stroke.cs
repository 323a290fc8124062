using System.Numerics;

namespace Brenvale.Engine.Tests.Rendering;

/// <summary>One call to draw, with the colour of the main light.</summary>
public sealed record Stroke(uint Target, bool IsModel, byte Texture, int Triangles, Vector4 Color, DrawState State,
    PixelBox? Clip, Vector4 Light)
{
    /// <summary>Its number, in the order of their first use.</summary>
    public int Shader { get; init; }

    /// <summary>The values of its material.</summary>
    public IReadOnlyList<Vector4> Look { get; init; } = [];

    /// <summary>True for a model on which no shadows fall.</summary>
    public bool IsUnshaded { get; init; }

    public IReadOnlyList<Vector4> Lights { get; init; } = [];

    public IReadOnlyList<DrawnCorner> Corners { get; init; } = [];
}
