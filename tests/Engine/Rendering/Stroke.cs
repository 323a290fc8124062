using System.Numerics;

namespace Brenvale.Engine.Tests.Rendering;

/// <summary>One call to draw.</summary>
public sealed record Stroke(uint Target, bool IsModel, byte Texture, int Triangles, Vector4 Color, DrawState State, PixelBox? Clip);
