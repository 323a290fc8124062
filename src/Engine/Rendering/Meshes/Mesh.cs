using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>
/// A model's triangles. Those of a file are unpacked in the background or when somebody first asks for them, and go to the graphics
/// card as they are. Corners run clockwise as seen from outside.
/// </summary>
public sealed class Mesh : EngineObject
{
    private readonly MeshData data;
    private readonly int number;
    private readonly ReadOnlyMemory<byte> bones;

    /// <param name="data">Holds the triangles, with at most 65,536 vertices.</param>
    /// <param name="number">The mesh's number in them.</param>
    /// <param name="parts">The triangles of each material, in the order of the renderer's materials.</param>
    /// <param name="bounds">The box around all vertices.</param>
    /// <param name="bones">One <see cref="BoneWeights"/> a vertex, for models that bend.</param>
    public Mesh(MeshData data, int number, IReadOnlyList<SubMesh> parts, Box3 bounds, ReadOnlyMemory<byte> bones = default)
    {
        (this.data, this.number, this.bones) = (data, number, bones);
        (Parts, Bounds) = (parts, bounds);
    }

    public Mesh(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<ushort> indices)
        : this(
            new MeshData([new MeshBytes(MemoryMarshal.AsBytes(vertices).ToArray(), MemoryMarshal.AsBytes(indices).ToArray())]),
            0,
            [new SubMesh(0, indices.Length)],
            BoundsOf(vertices))
    {
    }

    public ReadOnlySpan<MeshVertex> Vertices => MemoryMarshal.Cast<byte, MeshVertex>(Bytes.Vertices.Span);

    public ReadOnlySpan<ushort> Indices => MemoryMarshal.Cast<byte, ushort>(Bytes.Indices.Span);

    public ReadOnlySpan<BoneWeights> Bones => MemoryMarshal.Cast<byte, BoneWeights>(bones.Span);

    public IReadOnlyList<SubMesh> Parts { get; }

    public Box3 Bounds { get; }

    /// <summary>For each bone, what turns the mesh's space into that of the bone at rest.</summary>
    public IReadOnlyList<Matrix4x4> RestPoses { get; init; } = [];

    /// <summary>The bytes that it takes now.</summary>
    public int MemorySize => data.IsReady ? Bytes.Vertices.Length + Bytes.Indices.Length : 0;

    internal GpuItem? Gpu { get; set; }

    private MeshBytes Bytes => data.Meshes[number];

    public void Destroy()
    {
        IsDestroyed = true;
        Gpu?.Release();
    }

    /// <summary>True when the triangles are in memory. If not, they are read in the background from now on.</summary>
    internal bool Prepare()
    {
        data.Prepare();
        return data.IsReady;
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
