/*
 * Collects triangles and model parts between Begin and End, then draws them in list order. Add
 * puts vertices into the stream and indices into a batch with the same key, or into a new one; End
 * uploads everything first, because the batches learn their buffer and first index there. Models
 * go through the SolidPainter, so the program and lights set last are tracked to avoid needless
 * changes and to restore them after a switch.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>
/// Draws pictures back to front in few calls, with models between them. What shares a texture is drawn together, where
/// nothing that lies between would change its place.
/// </summary>
internal sealed class FlatPainter(GpuStore gpu, SolidPainter solids)
{
    /// <summary>
    /// Bounds the search for a batch to join, so that adding stays cheap in long lists.
    /// </summary>
    private const int LookBack = 8;
    private readonly FlatStream stream = new(gpu.Device);
    private readonly List<FlatBatch> batches = [];
    private readonly Vector4[] camera = new Vector4[4];
    private int count;
    /// <summary>
    /// The first batch that new triangles may join; those before it lie under a model.
    /// </summary>
    private int barrier;
    private bool reorders;
    /// <summary>
    /// True while the depth buffer is known to be clear, so that the first group of models needs no
    /// clearing.
    /// </summary>
    private bool isDepthClear;
    private Matrix4x4 toClip;
    private LightRig? lights;
    private GpuProgram? program;

    /// <summary>Starts a list of pictures for one camera.</summary>
    public void Begin(in CameraView view, bool mayReorder)
    {
        toClip = view.ToClip;
        isDepthClear = !view.Camera.SeesScene && view.Camera.Clear != ClearMode.Nothing;
        GpuSpace.WriteMatrix(toClip, camera);
        count = barrier = 0;
        // Overlap is judged by x and y alone, which holds only for an upright camera.
        reorders = mayReorder && view.IsUpright;
        stream.Begin();
    }

    /// <summary>Adds triangles of an object's own space.</summary>
    public void Add(UiMesh mesh, in Matrix4x4 toWorld, UniformBlock look, PixelBox? clip, float alpha, DrawState state)
    {
        if (mesh.Indices.Count == 0 || mesh.Vertices.Count > FlatStream.MostVertices || alpha <= 0) return;
        // Must come before BatchFor: it may start a new chunk, and it sets FirstVertex, which is
        // added to the mesh's indices.
        var area = stream.Add(mesh, toWorld, alpha);
        var indices = CollectionsMarshal.AsSpan(mesh.Indices);
        var parts = CollectionsMarshal.AsSpan(mesh.Parts);
        for (var i = 0; i < parts.Length; i++)
        {
            // A part ends where the next begins: with starts 0 and 6 and 12 indices, the parts are
            // 0..6 and 6..12.
            var end = i + 1 < parts.Length ? parts[i + 1].FirstIndex : indices.Length;
            if (end == parts[i].FirstIndex) continue;
            var key = new FlatKey(parts[i].Texture, look, clip, state);
            BatchFor(key, area).Add(indices[parts[i].FirstIndex..end], stream.FirstVertex, area);
        }
    }

    /// <summary>Adds a part of a model; neighbours hide each other by depth, everything later lies over them.</summary>
    public void Add(in SolidDraw solid, PixelBox? clip)
    {
        Next().Start(new FlatKey(null, solid.Look, clip, solid.Look.State), stream.Chunk, solid);
        // Next has already counted the model, so a model at index 3 puts the barrier at 4.
        barrier = count;
    }

    /// <summary>Draws the list.</summary>
    /// <param name="separatesModels">Lets each group of models stand before everything that was drawn so far.</param>
    public void End(bool separatesModels)
    {
        if (count == 0) return;
        var list = CollectionsMarshal.AsSpan(batches)[..count];
        stream.Upload(list);
        program = null;
        lights = null;
        var wasSolid = false;
        foreach (var batch in list)
        {
            // Only the first model of a run clears depth; the others in the run must still hide
            // each other.
            if (separatesModels && !wasSolid && batch.Solid is not null) ClearDepth();
            gpu.Device.Clip(batch.Key.Clip);
            if (batch.Solid is { } solid) Draw(solid, isFirst: !wasSolid);
            else Draw(batch);
            wasSolid = batch.Solid is not null;
        }

        gpu.Device.Clip(null);
    }

    private void ClearDepth()
    {
        if (!isDepthClear) gpu.Clear(null);
        isDepthClear = false;
    }

    private void Draw(in SolidDraw solid, bool isFirst)
    {
        // The SolidPainter sets its own program, so the next flat batch must set its program and
        // camera again.
        program = null;
        if (solid.Lights is { } own && !ReferenceEquals(own, lights)) solids.Begin(toClip, own.Values);
        else if (isFirst) solids.Forget();
        lights = solid.Lights;
        solids.Draw(solid);
    }

    private void Draw(FlatBatch batch)
    {
        var next = gpu.Find(batch.Key.Look.Source!, VertexKind.Flat);
        if (!ReferenceEquals(program, next))
        {
            program = next;
            gpu.Device.UseProgram(program.Id);
            gpu.Device.SetValues(program.Camera, camera);
        }

        batch.Key.Look.Apply(gpu, program, batch.Key.Texture);
        gpu.Device.UseState(batch.Key.State);
        gpu.Draw(batch.Buffer, batch.FirstIndex, batch.Indices.Length);
    }

    private FlatBatch BatchFor(in FlatKey key, Box2 area)
    {
        // Looks from the newest batch backwards. A match wins even if it overlaps, as its
        // triangles keep their order; a batch that doesn't match stops the search if it overlaps,
        // since joining an older one would slip the picture under it. Without reordering, only the
        // newest batch can match.
        for (var i = count - 1; i >= barrier && i >= count - LookBack; i--)
        {
            var batch = batches[i];
            if (batch.Key.Matches(key) && batch.Chunk == stream.Chunk) return batch;
            if (!reorders || batch.Area.Overlaps(area)) break;
        }

        return Next().Start(key, stream.Chunk);
    }

    private FlatBatch Next()
    {
        // Batches are kept from list to list; count tells how many are in use, and Start empties a
        // reused one.
        if (count == batches.Count) batches.Add(new FlatBatch());
        return batches[count++];
    }
}
