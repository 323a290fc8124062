using System.Numerics;

namespace Brenvale.Engine.Tests.Rendering;

/// <summary>One call to draw, with the colour of the main light.</summary>
public sealed record Stroke(uint Target, bool IsModel, byte Texture, int Triangles, Vector4 Color, DrawState State,
    PixelBox? Clip, Vector4 Light);
