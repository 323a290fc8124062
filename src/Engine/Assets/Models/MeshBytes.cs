namespace Brenvale.Engine;

/// <summary>A mesh as graphics cards take it.</summary>
/// <param name="Vertices"><see cref="MeshVertex"/> after <see cref="MeshVertex"/>.</param>
/// <param name="Indices">16-bit numbers of vertices, three a triangle.</param>
public readonly record struct MeshBytes(ReadOnlyMemory<byte> Vertices, ReadOnlyMemory<byte> Indices);
