using System.Numerics;

namespace Brenvale.Engine.Tests.Rendering;

/// <summary>A graphics card that only notes what it was asked to draw.</summary>
public sealed class SketchDevice : IGraphicsDevice
{
    private readonly Dictionary<uint, byte> textures = [];
    private readonly List<string> variables = [];
    private readonly Dictionary<string, Vector4[]> values = [];
    private readonly HashSet<uint> pictures = [];
    private uint lastId;
    private uint target;
    private uint texture;
    private PixelBox? clip;
    private DrawState state;

    public List<Stroke> Strokes { get; } = [];

    /// <summary>The pixels that it got last.</summary>
    public byte[] LastPixels { get; private set; } = [];

    /// <summary>True once nothing of the frame before is left in the window.</summary>
    public bool IsWindowClean { get; private set; }

    /// <summary>The first byte of each texture drawn, in order; models are "m".</summary>
    public string Summary => string.Join(' ',
        Strokes.Where(stroke => stroke.Target == 0).Select(stroke => stroke.IsModel ? "m" : $"{stroke.Texture}x{stroke.Triangles}"));

    public uint CreateTexture(int width, int height, TextureFormat format, ReadOnlySpan<byte> pixels)
    {
        textures[++lastId] = pixels.IsEmpty ? (byte)0 : pixels[0];
        LastPixels = pixels.ToArray();
        return lastId;
    }

    public void UpdateTexture(uint texture, int width, int height, ReadOnlySpan<byte> pixels)
    {
        textures[texture] = pixels[0];
        LastPixels = pixels.ToArray();
    }

    public void SetSampling(uint texture, int width, int height, TextureSampling sampling) { }

    public void ReadTexture(uint texture, int width, int height, Span<byte> pixels) => pixels.Fill(128);

    public uint CreateTarget(uint texture, int width, int height, bool hasDepth) => ++lastId;

    public uint CreateMesh(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<ushort> indices, ReadOnlySpan<BoneWeights> bones) => ++lastId;

    public uint CreateStream(int vertexCount, int indexCount)
    {
        pictures.Add(++lastId);
        return lastId;
    }

    public void UpdateStream(uint mesh, ReadOnlySpan<FlatVertex> vertices, ReadOnlySpan<ushort> indices) { }

    public uint CreateProgram(string vertexSource, string fragmentSource) => ++lastId;

    public int FindPlace(uint program, string variable)
    {
        variables.Add(variable);
        return variables.Count - 1;
    }

    public void Delete(GpuKind kind, uint id) { }

    public void BeginFrame()
    {
        Strokes.Clear();
        IsWindowClean = false;
    }

    public void UseTarget(uint target, PixelBox viewport) => this.target = target;

    public void Clip(PixelBox? area) => clip = area;

    public void Clear(Vector4? color) => IsWindowClean |= target == 0 && color is not null;

    public void UseProgram(uint program) { }

    public void UseTexture(int slot, uint texture)
    {
        if (slot == 0) this.texture = texture;
    }

    public void UseState(DrawState state) => this.state = state;

    public void SetValues(int place, ReadOnlySpan<Vector4> values) => this.values[variables[place]] = values.ToArray();

    public void SetSlot(int place, int slot) { }

    public void Draw(uint mesh, int firstIndex, int indexCount)
    {
        var look = values.GetValueOrDefault("uLook", []);
        var color = look.Length > 1 ? look[1] : Vector4.One;
        Strokes.Add(new Stroke(target, !pictures.Contains(mesh), textures.GetValueOrDefault(texture), indexCount / 3, color,
            state, clip, values.GetValueOrDefault("uFrame", new Vector4[7])[6]));
    }

    public void CopyTarget(uint from, PixelBox area, uint to) { }

    public void Finish() { }

    public byte[] ReadWindow(int width, int height) => new byte[width * height * 4];

    public void Dispose() { }
}
