namespace Brenvale.ContentBuilder.Models.Geometry;

/// <summary>One level of a <see cref="Loft"/>: the outline at a height, scaled, then drawn in by some length.</summary>
/// <param name="IsSoft">What lies between this ring and the next is a bevel: it takes its light from its neighbours.</param>
internal readonly record struct Ring(float Height, float Scale = 1, float Inset = 0, bool IsSoft = false);
