/*
 * Keeps each mesh as a vertex array with its buffers and hands out list positions as numbers.
 * Creating one binds a new array first, because the attributes and the index buffer set by
 * AddVertices and AddIndices are recorded in whichever array is bound; Keep then stores the
 * result. The bound array is remembered to skip needless binding, so code that binds another
 * elsewhere must call ForgetBinding.
 */
using Raylib_cs;

namespace Brenvale.Engine;

/// <summary>The meshes that lie on the graphics card, by the numbers that the game knows them by.</summary>
internal sealed unsafe class RaylibMeshes
{
    // Number 0 stands for none.
    private readonly List<CardMesh> meshes = [default];
    private readonly Stack<uint> freeNumbers = new();
    /// <summary>
    /// The card's number of the array, not the game's number of the mesh; 0 when none is known to
    /// be bound.
    /// </summary>
    private uint bound;

    public uint Create(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<ushort> indices, ReadOnlySpan<BoneWeights> bones)
    {
        var array = BindNew();
        var vertexBuffer = AddVertices(VertexLayout.Solid, vertices, vertices.Length, false);
        // One entry for each vertex, in the same order; 0 marks a mesh without bones.
        var boneBuffer = bones.IsEmpty ? 0 : AddVertices(VertexLayout.Bones, bones, bones.Length, false);
        return Keep(new CardMesh(array, vertexBuffer, AddIndices(indices, indices.Length, false), boneBuffer));
    }

    /// <summary>Makes room for a mesh whose contents change.</summary>
    public uint CreateStream(int vertexCount, int indexCount)
    {
        var array = BindNew();
        // An empty span reserves memory without filling it. Both counts are the most that Update
        // may write later.
        var vertexBuffer = AddVertices<FlatVertex>(VertexLayout.Flat, default, vertexCount, true);
        return Keep(new CardMesh(array, vertexBuffer, AddIndices(default, indexCount, true), 0));
    }

    public void Update(uint number, ReadOnlySpan<FlatVertex> vertices, ReadOnlySpan<ushort> indices)
    {
        // Updating indices binds their buffer, which the bound array records: with another mesh's
        // array bound, that mesh would get these indices.
        Bind(number);
        var mesh = meshes[(int)number];
        fixed (void* start = vertices) Rlgl.UpdateVertexBuffer(mesh.Vertices, start, vertices.Length * sizeof(FlatVertex), 0);
        fixed (void* start = indices) Rlgl.UpdateVertexBufferElements(mesh.Indices, start, indices.Length * sizeof(ushort), 0);
    }

    /// <summary>The next drawing call draws this mesh.</summary>
    public void Bind(uint number) => BindArray(meshes[(int)number].Array);

    /// <summary>Something else has changed what is bound.</summary>
    public void ForgetBinding() => bound = 0;

    public void Delete(uint number)
    {
        var mesh = meshes[(int)number];
        // A new array may get the same number, and binding it would then be skipped.
        if (bound == mesh.Array) bound = 0;
        Rlgl.UnloadVertexArray(mesh.Array);
        Rlgl.UnloadVertexBuffer(mesh.Vertices);
        Rlgl.UnloadVertexBuffer(mesh.Indices);
        if (mesh.Bones != 0) Rlgl.UnloadVertexBuffer(mesh.Bones);
        // Delete a number only once, or two meshes would share it later.
        freeNumbers.Push(number);
    }

    private static uint AddVertices<T>(VertexLayout layout, ReadOnlySpan<T> vertices, int count, bool changes) where T : unmanaged
    {
        fixed (void* start = vertices)
        {
            var buffer = Rlgl.LoadVertexBuffer(start, count * sizeof(T), changes);
            foreach (var field in VertexField.Of(layout))
            {
                // Refers to the buffer just loaded, which is still bound. Offsets count bytes
                // within T, so T must match the layout; a fraction turns byte 255 into 1.
                Rlgl.SetVertexAttribute(field.Place, field.Count, field.Type, field.IsFraction, sizeof(T), field.Offset);
                Rlgl.EnableVertexAttribute(field.Place);
            }

            return buffer;
        }
    }

    private static uint AddIndices(ReadOnlySpan<ushort> indices, int count, bool changes)
    {
        fixed (void* start = indices) return Rlgl.LoadVertexBufferElement(start, count * sizeof(ushort), changes);
    }

    private uint BindNew()
    {
        var array = Rlgl.LoadVertexArray();
        BindArray(array);
        return array;
    }

    private void BindArray(uint array)
    {
        if (array == bound) return;
        bound = array;
        Rlgl.EnableVertexArray(array);
    }

    private uint Keep(CardMesh mesh)
    {
        // Freed numbers go first, so the list doesn't grow. The first mesh gets 1; once it is
        // deleted, the next gets 1 again.
        if (freeNumbers.TryPop(out var number))
        {
            meshes[(int)number] = mesh;
            return number;
        }

        meshes.Add(mesh);
        return (uint)meshes.Count - 1;
    }

    private readonly record struct CardMesh(uint Array, uint Vertices, uint Indices, uint Bones);
}
