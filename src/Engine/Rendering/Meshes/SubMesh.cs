namespace Brenvale.Engine;

/// <summary>The triangles of a mesh that share a material.</summary>
public readonly record struct SubMesh(int FirstIndex, int IndexCount);
