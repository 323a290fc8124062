using System.Buffers;
using System.Collections.Concurrent;
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Brings textures, meshes and shaders to the graphics device when they are first drawn, and takes them back.</summary>
internal sealed class GpuStore : IDisposable
{
    private static readonly byte[] WhitePixels = [255, 255, 255, 255];
    private readonly ConcurrentQueue<(GpuKind Kind, uint Id)> discarded = new();
    private readonly Dictionary<(ShaderSource Source, VertexKind Kind, int Pass), GpuProgram> programs = [];
    private readonly List<EngineObject> missing = [];
    private readonly uint white;
    private bool followsGaps;

    public GpuStore(IGraphicsDevice device)
    {
        Device = device;
        white = device.CreateTexture(1, 1, TextureFormat.Color, WhitePixels);
    }

    public IGraphicsDevice Device { get; }

    /// <summary>Doesn't wait for pictures and models that are still being made: the frame <see cref="HasGaps"/> then.</summary>
    public bool AllowsGaps { get; set; }

    /// <summary>True for a frame that nobody will see. It makes ready what it needs, but draws nothing where gaps are allowed.</summary>
    public bool HasGaps { get; private set; }

    /// <summary>True when the frame before was hidden, too, so that the window may keep its picture a little longer.</summary>
    public bool MayHideFrame => AllowsGaps && !HasGaps && followsGaps;

    /// <summary>True in a headless run, which shows nothing: reading pictures and models for it would only take time.</summary>
    private bool IsBlind => Device is NullDevice { TakesPixels: false };

    private bool DrawsNothing => AllowsGaps && HasGaps;

    /// <summary>Starts a frame. It has gaps while what the frame before lacked is still being made.</summary>
    public void BeginFrame(bool isHidden)
    {
        followsGaps = HasGaps;
        HasGaps = isHidden || !missing.TrueForAll(IsReady);
        missing.Clear();
    }

    /// <summary>Draws nothing more in this frame, which is not shown, and waits for what it drew: otherwise a later frame would.</summary>
    public void HideFrame()
    {
        Device.Finish();
        HasGaps = true;
    }

    public void Draw(uint mesh, int firstIndex, int indexCount)
    {
        if (!DrawsNothing) Device.Draw(mesh, firstIndex, indexCount);
    }

    /// <inheritdoc cref="IGraphicsDevice.Clear"/>
    public void Clear(Vector4? color)
    {
        if (!DrawsNothing) Device.Clear(color);
    }

    /// <inheritdoc cref="IGraphicsDevice.CopyTarget"/>
    public void CopyTarget(uint from, PixelBox area, uint to)
    {
        if (!DrawsNothing) Device.CopyTarget(from, area, to);
    }

    public void Discard(GpuKind kind, uint id) => discarded.Enqueue((kind, id));

    public void DeleteDiscarded()
    {
        while (discarded.TryDequeue(out var item)) Device.Delete(item.Kind, item.Id);
    }

    /// <summary>The device's copy of a texture as it is now; plain white for none.</summary>
    public uint Find(Texture? texture)
    {
        if (texture is null || texture.IsDestroyed) return white;
        var item = texture.Gpu is { } known && known.Store == this ? known : null;
        if (item?.Version == texture.Version) return item.Id;
        if (IsMissing(texture)) return white;
        if (item is null) return Create(texture);
        Update(texture, item);
        return item.Id;
    }

    public uint FindTarget(RenderTexture texture)
    {
        var color = Find(texture);
        if (texture.Target is { } known && known.Store == this) return known.Id;

        var scale = texture.Fineness;
        var id = Device.CreateTarget(color, texture.Width * scale, texture.Height * scale, texture.HasDepth);
        texture.Target = new GpuItem(this, GpuKind.Target, id);
        return id;
    }

    /// <summary>The device's copy of a mesh; null while its triangles are still being read and gaps are allowed.</summary>
    public uint? Find(Mesh mesh)
    {
        if (mesh.Gpu is { } item && item.Store == this) return item.Id;
        if (IsMissing(mesh)) return null;
        var id = IsBlind ? Device.CreateMesh(default, default, default) : Device.CreateMesh(mesh.Vertices, mesh.Indices, mesh.Bones);
        mesh.Gpu = new GpuItem(this, GpuKind.Mesh, id);
        return id;
    }

    public GpuProgram Find(ShaderSource source, VertexKind kind, int pass = 0)
    {
        if (programs.TryGetValue((source, kind, pass), out var program)) return program;
        return programs[(source, kind, pass)] = new GpuProgram(Device, source, kind, pass);
    }

    public void Dispose() => Device.Dispose();

    private static bool IsReady(EngineObject item) =>
        item.IsDestroyed || (item is Mesh mesh ? mesh.Prepare() : ((Texture)item).Prepare());

    private bool IsMissing(EngineObject item)
    {
        if (!AllowsGaps || IsReady(item)) return false;
        missing.Add(item);
        HasGaps = true;
        return true;
    }

    private uint Create(Texture texture)
    {
        var format = texture is RenderTexture target ? target.Format : TextureFormat.Color;
        var (width, height) = (texture.PixelWidth, texture.PixelHeight);
        var id = Upload(texture, pixels => Device.CreateTexture(width, height, format, pixels));
        Device.SetSampling(id, width, height, SamplingOf(texture));
        texture.Gpu = new GpuItem(this, GpuKind.Texture, id) { Version = texture.Version };
        return id;
    }

    private void Update(Texture texture, GpuItem item)
    {
        item.Version = texture.Version;
        Upload(texture, pixels =>
        {
            if (!pixels.IsEmpty) Device.UpdateTexture(item.Id, texture.PixelWidth, texture.PixelHeight, pixels);
            return item.Id;
        });
        Device.SetSampling(item.Id, texture.PixelWidth, texture.PixelHeight, SamplingOf(texture));
    }

    private static TextureSampling SamplingOf(Texture texture) =>
        (texture.Repeats ? TextureSampling.Repeats : 0)
        | (texture.IsSharp ? TextureSampling.Sharp : 0)
        | (texture.HasMipmaps ? TextureSampling.Mipmaps : 0);

    private uint Upload(Texture texture, UploadAction upload)
    {
        if (IsBlind || texture.Pixels is not { } pixels) return upload(default);
        if (texture.IsOnlyShown) texture.ForgetPixels();
        if (texture.IsPremultiplied) return upload(pixels);

        var ready = ArrayPool<byte>.Shared.Rent(pixels.Length);
        PixelMath.Premultiply(pixels, ready);
        var id = upload(ready.AsSpan(0, pixels.Length));
        ArrayPool<byte>.Shared.Return(ready);
        return id;
    }

    private delegate uint UploadAction(ReadOnlySpan<byte> pixels);
}
