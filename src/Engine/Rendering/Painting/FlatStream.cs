using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Brenvale.Engine;

/// <summary>
/// The vertices of all sprites in a list, on their way to the GPU. Each list of a frame gets buffers of its own, and none is
/// written again while the GPU may still read it.
/// </summary>
internal sealed class FlatStream(IGraphicsDevice device)
{
    // Indices are 16-bit numbers, so long lists come in several chunks.
    public const int MostVertices = 1 << 16;
    private const int MostIndices = MostVertices * 4;
    private const int FramesInFlight = 3;
    private readonly List<uint>[] buffers = [.. Enumerable.Range(0, FramesInFlight).Select(_ => new List<uint>())];
    private readonly List<ushort> indices = [];
    private readonly List<int> chunkStarts = [];
    private FlatVertex[] vertices = new FlatVertex[4096];
    private int vertexCount;
    private int indexCount;
    private int frame;
    private int buffersUsed;

    /// <summary>The number of the chunk that was added to last.</summary>
    public int Chunk => chunkStarts.Count - 1;

    /// <summary>Where the corners that were added last begin in their chunk.</summary>
    public int FirstVertex { get; private set; }

    public void Begin()
    {
        var now = App.Current.Clock.Frame;
        if (now != frame) (frame, buffersUsed) = (now, 0);
        vertexCount = indexCount = 0;
        chunkStarts.Clear();
        chunkStarts.Add(0);
    }

    /// <summary>Places a mesh in the world; answers the box around it, in the world's x and y.</summary>
    public Box2 Add(UiMesh mesh, in Matrix4x4 toWorld, float alpha)
    {
        var corners = CollectionsMarshal.AsSpan(mesh.Vertices);
        MakeRoom(corners.Length, mesh.Indices.Count);
        var to = vertices.AsSpan(vertexCount, corners.Length);
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        var strength = new Vector4(255, 255, 255, 255 * alpha);
        for (var i = 0; i < corners.Length; i++)
        {
            ref readonly var corner = ref corners[i];
            var place = Vector3.Transform(corner.Position, toWorld);
            to[i] = new FlatVertex(place, corner.Uv, Pack(corner.Color, strength));
            min = Vector3.Min(min, place);
            max = Vector3.Max(max, place);
        }

        vertexCount += corners.Length;
        indexCount += mesh.Indices.Count;
        return new Box2(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    /// <summary>Brings everything to the GPU and tells the batches where their triangles are.</summary>
    public void Upload(ReadOnlySpan<FlatBatch> batches)
    {
        var next = 0;
        for (var chunk = 0; chunk < chunkStarts.Count; chunk++)
        {
            var buffer = NextBuffer();
            indices.Clear();
            for (; next < batches.Length && batches[next].Chunk == chunk; next++)
            {
                batches[next].PlaceIn(buffer, indices.Count);
                indices.AddRange(batches[next].Indices);
            }

            var end = chunk + 1 < chunkStarts.Count ? chunkStarts[chunk + 1] : vertexCount;
            if (indices.Count > 0)
                device.UpdateStream(buffer, vertices.AsSpan(chunkStarts[chunk]..end), CollectionsMarshal.AsSpan(indices));
        }
    }

    // The precompiler leaves out methods that take or return a Vector128.
    private static uint Pack(Color color, Vector4 strength)
    {
        var parts = Vector128.ConvertToInt32((color.ToVector() * strength + new Vector4(0.5f)).AsVector128());
        var shorts = Vector128.NarrowWithSaturation(parts, parts);
        return Vector128.NarrowWithSaturation(shorts.AsUInt16(), shorts.AsUInt16()).AsUInt32()[0];
    }

    private void MakeRoom(int corners, int numbers)
    {
        if (vertexCount + corners - chunkStarts[^1] > MostVertices || indexCount + numbers > MostIndices)
        {
            chunkStarts.Add(vertexCount);
            indexCount = 0;
        }

        if (vertexCount + corners > vertices.Length) Array.Resize(ref vertices, Math.Max(vertices.Length * 2, vertexCount + corners));
        FirstVertex = vertexCount - chunkStarts[^1];
    }

    private uint NextBuffer()
    {
        var own = buffers[frame % FramesInFlight];
        if (buffersUsed == own.Count) own.Add(device.CreateStream(MostVertices, MostIndices));
        return own[buffersUsed++];
    }
}
