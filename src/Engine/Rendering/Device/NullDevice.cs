using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Draws nothing, for an application without a window: pictures taken there are empty.</summary>
public sealed class NullDevice : IGraphicsDevice
{
    private uint lastId;
    private long deleted;

    /// <summary>Asks for the pixels of what is drawn, as a graphics card does, so that reading pictures can be measured.</summary>
    public bool TakesPixels { get; init; }

    /// <summary>The textures, meshes and programs that a graphics card would hold now.</summary>
    public long LiveItems => lastId - deleted;

    public uint CreateTexture(int width, int height, TextureFormat format, ReadOnlySpan<byte> pixels) => ++lastId;

    public void UpdateTexture(uint texture, int width, int height, ReadOnlySpan<byte> pixels) { }

    public void SetSampling(uint texture, int width, int height, TextureSampling sampling) { }

    public void ReadTexture(uint texture, int width, int height, Span<byte> pixels) => pixels.Clear();

    public uint CreateTarget(uint texture, int width, int height, bool hasDepth) => ++lastId;

    public uint CreateMesh(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<ushort> indices, ReadOnlySpan<BoneWeights> bones) => ++lastId;

    public uint CreateStream(int vertexCount, int indexCount) => ++lastId;

    public void UpdateStream(uint mesh, ReadOnlySpan<FlatVertex> vertices, ReadOnlySpan<ushort> indices) { }

    public uint CreateProgram(string vertexSource, string fragmentSource) => ++lastId;

    public int FindPlace(uint program, string variable) => -1;

    public void Delete(GpuKind kind, uint id) => deleted++;

    public void BeginFrame() { }

    public void UseTarget(uint target, PixelBox viewport) { }

    public void Clip(PixelBox? area) { }

    public void Clear(Vector4? color) { }

    public void UseProgram(uint program) { }

    public void UseTexture(int slot, uint texture) { }

    public void UseState(DrawState state) { }

    public void SetValues(int place, ReadOnlySpan<Vector4> values) { }

    public void SetSlot(int place, int slot) { }

    public void Draw(uint mesh, int firstIndex, int indexCount) { }

    public void CopyTarget(uint from, PixelBox area, uint to) { }

    public void Finish() { }

    public byte[] ReadWindow(int width, int height) => new byte[width * height * 4];

    public void Dispose() { }
}
