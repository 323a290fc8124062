using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Recipes;

/// <summary>What groups hand down to the shapes in them.</summary>
/// <param name="Place">From the element's own space to that of the node around it.</param>
/// <param name="Vary">How much single shapes may differ in brightness, 0 to 1.</param>
internal sealed record Brush(Matrix4x4 Place, Vector3 Color, string? Material, float Vary);
