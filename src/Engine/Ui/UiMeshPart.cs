namespace Brenvale.Engine;

/// <summary>Triangles that share a texture, from this index up to the next part's.</summary>
public readonly record struct UiMeshPart(Texture? Texture, int FirstIndex);
