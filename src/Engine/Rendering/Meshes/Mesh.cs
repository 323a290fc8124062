using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>
/// A model's triangles. They stay in the bytes of the file that they came from, and go to the graphics card as they are.
/// Corners run clockwise as seen from outside.
/// </summary>
public sealed class Mesh : EngineObject
{
    private readonly ReadOnlyMemory<byte> vertices;
    private readonly ReadOnlyMemory<byte> indices;
    private readonly ReadOnlyMemory<byte> bones;

    /// <param name="vertices"><see cref="MeshVertex"/> after <see cref="MeshVertex"/>, at most 65,536.</param>
    /// <param name="indices">16-bit numbers of vertices, three a triangle.</param>
    /// <param name="parts">The triangles of each material, in the order of the renderer's materials.</param>
    /// <param name="bounds">The box around all vertices.</param>
    /// <param name="bones">One <see cref="BoneWeights"/> a vertex, for models that bend.</param>
    public Mesh(
        ReadOnlyMemory<byte> vertices, ReadOnlyMemory<byte> indices, IReadOnlyList<SubMesh> parts, Box3 bounds,
            ReadOnlyMemory<byte> bones = default)
    {
        (this.vertices, this.indices, this.bones) = (vertices, indices, bones);
        (Parts, Bounds) = (parts, bounds);
    }

    public Mesh(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<ushort> indices)
        : this(
            MemoryMarshal.AsBytes(vertices).ToArray(),
            MemoryMarshal.AsBytes(indices).ToArray(),
            [new SubMesh(0, indices.Length)],
            BoundsOf(vertices))
    {
    }

    public ReadOnlySpan<MeshVertex> Vertices => MemoryMarshal.Cast<byte, MeshVertex>(vertices.Span);

    public ReadOnlySpan<ushort> Indices => MemoryMarshal.Cast<byte, ushort>(indices.Span);

    public ReadOnlySpan<BoneWeights> Bones => MemoryMarshal.Cast<byte, BoneWeights>(bones.Span);

    public IReadOnlyList<SubMesh> Parts { get; }

    public Box3 Bounds { get; }

    /// <summary>For each bone, what turns the mesh's space into that of the bone at rest.</summary>
    public IReadOnlyList<Matrix4x4> RestPoses { get; init; } = [];

    internal GpuItem? Gpu { get; set; }

    public void Destroy()
    {
        IsDestroyed = true;
        Gpu?.Release();
    }

    private static Box3 BoundsOf(ReadOnlySpan<MeshVertex> vertices)
    {
        if (vertices.IsEmpty) return default;
        var (min, max) = (vertices[0].Position, vertices[0].Position);
        foreach (ref readonly var vertex in vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }

        return Box3.Between(min, max);
    }
}
