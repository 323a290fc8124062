using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Geometry;

/// <summary>A corner of a triangle. Colours are red, green and blue, 0 to 1, as screens show them.</summary>
/// <param name="Openness">How much light from all around reaches it, 0 to 1.</param>
internal readonly record struct Corner(Vector3 Position, Vector3 Normal, Vector3 Color, Vector2 Uv = default, float Openness = 1);
