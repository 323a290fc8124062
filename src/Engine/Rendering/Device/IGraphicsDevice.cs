using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// The few things that drawing asks of a graphics card. The window brings a real one; without a window everything runs
/// against <see cref="NullDevice"/>, so that drawing code has no second path.
/// </summary>
public interface IGraphicsDevice : IDisposable
{
    /// <summary>Keeps 8-bit RGBA pixels, rows from the top; none make an empty texture that can be drawn into.</summary>
    uint CreateTexture(int width, int height, TextureFormat format, ReadOnlySpan<byte> pixels);

    void UpdateTexture(uint texture, int width, int height, ReadOnlySpan<byte> pixels);

    void SetSampling(uint texture, int width, int height, TextureSampling sampling);

    /// <summary>Reads 8-bit RGBA pixels back, rows in the GPU's order.</summary>
    void ReadTexture(uint texture, int width, int height, Span<byte> pixels);

    /// <summary>Makes a texture something to draw into, with a depth buffer if wanted.</summary>
    uint CreateTarget(uint texture, int width, int height, bool hasDepth);

    /// <summary>A model: three indices a triangle, into at most 65,536 vertices, and their bones if it has any.</summary>
    uint CreateMesh(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<ushort> indices, ReadOnlySpan<BoneWeights> bones);

    /// <summary>Room for pictures whose triangles are written again with <see cref="UpdateStream"/>.</summary>
    uint CreateStream(int vertexCount, int indexCount);

    void UpdateStream(uint mesh, ReadOnlySpan<FlatVertex> vertices, ReadOnlySpan<ushort> indices);

    /// <summary>0 when the sources don't compile.</summary>
    uint CreateProgram(string vertexSource, string fragmentSource);

    /// <summary>The location of a uniform, or -1.</summary>
    int FindPlace(uint program, string variable);

    void Delete(GpuKind kind, uint id);

    /// <summary>Invalidates the cached GPU state, which others may have changed since the last frame.</summary>
    void BeginFrame();

    /// <summary>Draws into a target from now on (0 is the window), inside this rectangle of pixels from the lower left.</summary>
    void UseTarget(uint target, PixelBox viewport);

    /// <summary>Sets the scissor rectangle; null disables it.</summary>
    void Clip(PixelBox? area);

    /// <summary>Clears the viewport: its colour if one is given, and its depth.</summary>
    void Clear(Vector4? color);

    void UseProgram(uint program);

    void UseTexture(int slot, uint texture);

    void UseState(DrawState state);

    void SetValues(int place, ReadOnlySpan<Vector4> values);

    /// <summary>Tells the program in use which texture slot a variable reads.</summary>
    void SetSlot(int place, int slot);

    void Draw(uint mesh, int firstIndex, int indexCount);

    /// <summary>Copies the pixels of one target to another of the same size, resolving the window's multisampling.</summary>
    void CopyTarget(uint from, PixelBox area, uint to);

    /// <summary>Waits until everything is drawn.</summary>
    void Finish();

    /// <summary>The window as 8-bit RGBA, rows from the top.</summary>
    byte[] ReadWindow(int width, int height);
}
