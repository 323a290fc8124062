using System.Numerics;

namespace Brenvale.Engine;

/// <summary>An edge and a shadow around the letters of a text, measured at the font size 50; they grow with the font.</summary>
[Data]
public sealed record TextOutline
{
    private const float MeasuredAt = 50;

    public Color Color { get; init; } = Color.Black;

    public float Width { get; init; } = 1;

    public Vector2 Shadow { get; init; } = new(0, -6);

    /// <summary>How far the side of the letters that turns away from the shadow moves with it, 0 to 1.</summary>
    public float ShadowGradient { get; init; } = 1;

    internal static float ScaleAt(float fontSize) => fontSize / MeasuredAt;
}
