using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>Triangles that go to the GPU in one call, or a part of a model that is drawn between them.</summary>
internal sealed class FlatBatch
{
    private readonly List<ushort> indices = [];

    public FlatKey Key { get; private set; }

    /// <summary>What the triangles cover, in the world's x and y.</summary>
    public Box2 Area { get; private set; }

    /// <summary>Which part of the vertices the indices count from.</summary>
    public int Chunk { get; private set; }

    public SolidDraw? Solid { get; private set; }

    /// <summary>Where the GPU has the triangles.</summary>
    public uint Buffer { get; private set; }

    public int FirstIndex { get; private set; }

    public ReadOnlySpan<ushort> Indices => CollectionsMarshal.AsSpan(indices);

    public FlatBatch Start(in FlatKey key, int chunk, SolidDraw? solid = null)
    {
        Key = key;
        Chunk = chunk;
        Solid = solid;
        Area = default;
        indices.Clear();
        return this;
    }

    public void PlaceIn(uint buffer, int firstIndex) => (Buffer, FirstIndex) = (buffer, firstIndex);

    public void Add(ReadOnlySpan<int> numbers, int firstVertex, Box2 area)
    {
        var start = indices.Count;
        CollectionsMarshal.SetCount(indices, start + numbers.Length);
        var to = CollectionsMarshal.AsSpan(indices)[start..];
        for (var i = 0; i < numbers.Length; i++) to[i] = (ushort)(numbers[i] + firstVertex);
        Area = start == 0 ? area : Area.Join(area);
    }
}
