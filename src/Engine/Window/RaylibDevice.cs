/*
 * Carries out the game's drawing commands through rlgl and keeps the resources these need on the
 * graphics card. It remembers which target, program, textures, clip and state are set, and skips
 * calls that would change nothing. That memory is right only while it matches the card, so
 * BeginFrame throws it away before a frame's drawing, and methods that bind another framebuffer
 * for a moment bind the current target again. A draw uses whatever UseTarget, UseProgram,
 * UseTexture and UseState have set before it. Vertex and index buffers are left to RaylibMeshes.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Brenvale.Engine;

/// <summary>
/// The graphics card of a window. The game's world is left-handed and its triangles run clockwise; the GPU's conventions are
/// met here and in <see cref="GpuSpace"/>, nowhere else.
/// </summary>
internal sealed unsafe partial class RaylibDevice : IGraphicsDevice
{
    /// <summary>
    /// Drawing uses slots 0 to 7; slot 8, one past them, is the scratch slot.
    /// </summary>
    private const int TextureSlots = 8;
    private const int CullFront = 0;
    private const int CullBack = 1;
    private const int ReadFramebuffer = 0x8CA8;
    private const int DrawFramebuffer = 0x8CA9;
    private const int ColorBuffer = 0x4000;

    // In hundredths of a level. Each level is drawn between its whole and its half size, and so stays sharp.
    private const int MipmapBias = -50;

    private readonly RaylibMeshes meshes = new();
    /// <summary>
    /// The size of each target made here, which CoversTarget needs. The window is target 0 and has
    /// no entry.
    /// </summary>
    private readonly Dictionary<uint, (int Width, int Height)> targets = [];
    private readonly uint[] textures = new uint[TextureSlots];
    private uint program;
    private uint target;
    private PixelBox viewport;
    /// <summary>
    /// Null means that the scissor test is off.
    /// </summary>
    private PixelBox? clip;
    private DrawState state;
    /// <summary>
    /// While false, the field state may differ from what the card has, and the next UseState sets
    /// everything.
    /// </summary>
    private bool isStateKnown;

    /// <summary>Resets the blending: the library still knows that of a window which was closed before.</summary>
    public RaylibDevice() => Rlgl.SetBlendMode(BlendMode.Alpha);

    /// <summary>
    /// Expects 4 bytes a pixel, or 16 for Numbers. An empty span becomes a null pointer, which
    /// reserves the texture without filling it.
    /// </summary>
    public uint CreateTexture(int width, int height, TextureFormat format, ReadOnlySpan<byte> pixels)
    {
        UseScratchSlot();
        var pixelFormat = format == TextureFormat.Numbers ? PixelFormat.UncompressedR32G32B32A32 : PixelFormat.UncompressedR8G8B8A8;
        fixed (byte* start = pixels) return Rlgl.LoadTexture(start, width, height, pixelFormat, 1);
    }

    /// <summary>
    /// Replaces the first level only; smaller levels are made from it when SetSampling is called
    /// with Mipmaps.
    /// </summary>
    public void UpdateTexture(uint texture, int width, int height, ReadOnlySpan<byte> pixels)
    {
        UseScratchSlot();
        fixed (byte* start = pixels) Rlgl.UpdateTexture(texture, 0, 0, width, height, PixelFormat.UncompressedR8G8B8A8, start);
    }

    /// <summary>
    /// With Mipmaps, the smaller levels are computed from the present pixels, so these must be
    /// uploaded first.
    /// </summary>
    public void SetSampling(uint texture, int width, int height, TextureSampling sampling)
    {
        UseScratchSlot();
        var wrap = sampling.HasFlag(TextureSampling.Repeats) ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        var filter = sampling.HasFlag(TextureSampling.Sharp) ? Rlgl.TEXTURE_FILTER_NEAREST : Rlgl.TEXTURE_FILTER_LINEAR;
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, wrap);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, filter);
        if (sampling.HasFlag(TextureSampling.Mipmaps))
        {
            int levels;
            Rlgl.GenTextureMipmaps(texture, width, height, PixelFormat.UncompressedR8G8B8A8, &levels);
            Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIPMAP_BIAS_RATIO, MipmapBias);
            // Chosen only after the magnifying filter has been set, since OpenGL accepts no mipmap
            // filter there. A texture that is both Sharp and Mipmaps therefore has hard pixels
            // when enlarged and smooth ones when reduced.
            filter = Rlgl.TEXTURE_FILTER_LINEAR_MIP_NEAREST;
        }

        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, filter);
    }

    /// <summary>
    /// The span must hold at least width * height * 4 bytes. The library allocates its own copy,
    /// which has to go back to the library's allocator.
    /// </summary>
    public void ReadTexture(uint texture, int width, int height, Span<byte> pixels)
    {
        UseScratchSlot();
        var data = Rlgl.ReadTexturePixels(texture, width, height, PixelFormat.UncompressedR8G8B8A8);
        new ReadOnlySpan<byte>(data, width * height * 4).CopyTo(pixels);
        Raylib.MemFree(data);
    }

    public uint CreateTarget(uint texture, int width, int height, bool hasDepth)
    {
        var id = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(id, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (hasDepth)
        {
            // The depth is only tested, not sampled, so a renderbuffer will do. Its number isn't
            // kept: rlgl deletes it together with the framebuffer.
            var depth = Rlgl.LoadTextureDepth(width, height, true);
            Rlgl.FramebufferAttach(id, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        }

        // Attaching has changed the bound framebuffer; this returns to the one that UseTarget
        // chose.
        Rlgl.EnableFramebuffer(target);
        targets[id] = (width, height);
        return id;
    }

    public uint CreateMesh(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<ushort> indices, ReadOnlySpan<BoneWeights> bones) =>
        meshes.Create(vertices, indices, bones);

    public uint CreateStream(int vertexCount, int indexCount) => meshes.CreateStream(vertexCount, indexCount);

    public void UpdateStream(uint mesh, ReadOnlySpan<FlatVertex> vertices, ReadOnlySpan<ushort> indices) =>
        meshes.Update(mesh, vertices, indices);

    /// <summary>
    /// Returns 0 when a stage fails to compile.
    /// </summary>
    public uint CreateProgram(string vertexSource, string fragmentSource)
    {
        const int vertexStage = 0x8B31;
        const int fragmentStage = 0x8B30;
        var vertex = Compile(vertexSource, vertexStage);
        var fragment = Compile(fragmentSource, fragmentStage);
        return vertex == 0 || fragment == 0 ? 0 : Rlgl.LoadShaderProgram(vertex, fragment);
    }

    /// <summary>
    /// Gives -1 for a variable that the linked program doesn't have, also when the compiler dropped
    /// it as unused; SetValues and SetSlot ignore such a place.
    /// </summary>
    public int FindPlace(uint program, string variable)
    {
        fixed (byte* name = Encoding.ASCII.GetBytes(variable + '\0')) return Rlgl.GetLocationUniform(program, (sbyte*)name);
    }

    public void Delete(GpuKind kind, uint id)
    {
        switch (kind)
        {
            case GpuKind.Texture:
                Rlgl.UnloadTexture(id);
                // The card may give the same number to a new texture. If 7 were still remembered
                // in a slot, UseTexture would take the new 7 for bound and skip it.
                ForgetTextures();
                break;
            case GpuKind.Target:
                Rlgl.UnloadFramebuffer(id);
                targets.Remove(id);
                break;
            case GpuKind.Mesh:
                meshes.Delete(id);
                break;
            case GpuKind.Program:
                Rlgl.UnloadShaderProgram(id);
                break;
        }
    }

    public void BeginFrame()
    {
        ForgetTextures();
        meshes.ForgetBinding();
        // Target 0 is the window, which DisableFramebuffer binds below. Program 0 is none, so the
        // first real program is bound in any case.
        program = target = 0;
        isStateKnown = false;
        clip = null;
        Rlgl.DisableScissorTest();
        Rlgl.DisableFramebuffer();
        // Colours must arrive already multiplied by their alpha.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
    }

    /// <summary>
    /// A clip doesn't outlast this call, even when the target stays the same: set it afterwards.
    /// </summary>
    public void UseTarget(uint newTarget, PixelBox newViewport)
    {
        if (newTarget != target) Rlgl.EnableFramebuffer(newTarget);
        target = newTarget;
        viewport = newViewport;
        Rlgl.Viewport(viewport.X, viewport.Y, viewport.Width, viewport.Height);
        Clip(null);
    }

    public void Clip(PixelBox? area)
    {
        if (clip == area) return;
        clip = area;
        if (area is not { } box)
        {
            Rlgl.DisableScissorTest();
            return;
        }

        Rlgl.EnableScissorTest();
        // OpenGL rejects negative sizes. An area of width -5 becomes one of width 0, in which
        // nothing is drawn.
        Rlgl.Scissor(box.X, box.Y, Math.Max(box.Width, 0), Math.Max(box.Height, 0));
    }

    /// <summary>
    /// Clears depth, and colour unless it is null, within the viewport only. OpenGL's clearing
    /// ignores the viewport but obeys the scissor test, so the viewport serves as clip where it
    /// doesn't cover the target. Afterwards no clip is set.
    /// </summary>
    public void Clear(Vector4? color)
    {
        Clip(CoversTarget() ? null : viewport);
        // Depth is cleared only while writing it is enabled.
        UseState(DrawState.WriteDepth | DrawState.TestDepth);
        if (color is { } value) Rlgl.ClearColor(ToByte(value.X), ToByte(value.Y), ToByte(value.Z), ToByte(value.W));
        else Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        if (color is null) Rlgl.ColorMask(true, true, true, true);
        Clip(null);
    }

    public void UseProgram(uint newProgram)
    {
        if (newProgram == program) return;
        program = newProgram;
        Rlgl.EnableShader(program);
    }

    public void UseTexture(int slot, uint texture)
    {
        // Sampling goes by slot, so the active slot matters only for binding and may stay
        // elsewhere here.
        if (textures[slot] == texture) return;
        textures[slot] = texture;
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
    }

    public void UseState(DrawState newState)
    {
        if (isStateKnown && newState == state) return;
        // Only flags that differ are switched: from WriteDepth and TestDepth to Blend and
        // TestDepth, that is Blend and WriteDepth. With all bits set, every flag counts as
        // changed.
        var changed = isStateKnown ? newState ^ state : (DrawState)~0;
        // Must come before the calls of Switch, which read the new state from this field.
        state = newState;
        isStateKnown = true;
        if (changed.HasFlag(DrawState.Blend)) Switch(DrawState.Blend, &Rlgl.EnableColorBlend, &Rlgl.DisableColorBlend);
        if (changed.HasFlag(DrawState.TestDepth)) Switch(DrawState.TestDepth, &Rlgl.EnableDepthTest, &Rlgl.DisableDepthTest);
        if (changed.HasFlag(DrawState.WriteDepth)) Switch(DrawState.WriteDepth, &Rlgl.EnableDepthMask, &Rlgl.DisableDepthMask);
        if (changed.HasFlag(DrawState.OneSided)) Switch(DrawState.OneSided, &Rlgl.EnableBackfaceCulling, &Rlgl.DisableBackfaceCulling);
        // The GPU takes counter-clockwise triangles for fronts, so ours look to it as if seen from behind.
        if (changed.HasFlag(DrawState.Mirrored)) Rlgl.SetCullFace(state.HasFlag(DrawState.Mirrored) ? CullBack : CullFront);
    }

    /// <summary>
    /// Writes to the program in use, so UseProgram has to come first; the same holds for SetSlot.
    /// </summary>
    public void SetValues(int place, ReadOnlySpan<Vector4> values)
    {
        if (place < 0 || values.IsEmpty) return;
        fixed (Vector4* start = values) Rlgl.SetUniform(place, start, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>
    /// The shader's sampler gets the number of the slot, not that of the texture.
    /// </summary>
    public void SetSlot(int place, int slot)
    {
        if (place >= 0) Rlgl.SetUniform(place, &slot, (int)ShaderUniformDataType.Int, 1);
    }

    public void Draw(uint mesh, int firstIndex, int indexCount)
    {
        meshes.Bind(mesh);
        // With a null pointer, the indices come from the bound mesh's own buffer. The start counts
        // indices, not bytes: 6 skips two triangles.
        Rlgl.DrawVertexArrayElements(firstIndex, indexCount, null);
    }

    public void CopyTarget(uint from, PixelBox area, uint to)
    {
        Rlgl.BindFramebuffer(ReadFramebuffer, from);
        Rlgl.BindFramebuffer(DrawFramebuffer, to);
        // The function takes corners, not sizes: an area at (10, 20) of 100 by 50 ends at (110,
        // 70).
        var (right, top) = (area.X + area.Width, area.Y + area.Height);
        BlitFramebuffer(area.X, area.Y, right, top, area.X, area.Y, right, top, ColorBuffer);
        Rlgl.EnableFramebuffer(target);
    }

    /// <summary>Reading a pixel waits for all that was drawn before.</summary>
    public void Finish() => Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));

    public byte[] ReadWindow(int width, int height)
    {
        // Read directly, a window with several samples a pixel would give only the first of them, with jagged edges.
        var texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        var copy = CreateTarget(texture, width, height, hasDepth: false);
        CopyTarget(0, new PixelBox(0, 0, width, height), copy);
        // CopyTarget has bound the current target again, and reading takes what is bound.
        Rlgl.EnableFramebuffer(copy);
        var data = Rlgl.ReadScreenPixels(width, height);
        var pixels = new ReadOnlySpan<byte>(data, width * height * 4).ToArray();
        Raylib.MemFree(data);
        Delete(GpuKind.Target, copy);
        Delete(GpuKind.Texture, texture);
        Rlgl.EnableFramebuffer(target);
        return pixels;
    }

    public void Dispose() { }

    // The package's own declaration of this function lost its parameters.
    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void BlitFramebuffer(
        int fromLeft, int fromBottom, int fromRight, int fromTop, int toLeft, int toBottom, int toRight, int toTop, int buffers);

    /// <summary>
    /// Values outside 0 to 1 are clamped first, so 1.5 gives 255 and doesn't wrap around; 0.5 gives
    /// 128.
    /// </summary>
    private static byte ToByte(float value) => (byte)MathF.Round(Math.Clamp(value, 0, 1) * 255);

    private static uint Compile(string source, int stage)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(source + '\0')) return Rlgl.CompileShader((sbyte*)text, stage);
    }

    /// <summary>The package's texture functions change what is bound: let them do it where nobody reads.</summary>
    private static void UseScratchSlot() => Rlgl.ActiveTextureSlot(TextureSlots);

    private void Switch(DrawState flag, delegate*<void> on, delegate*<void> off)
    {
        if (state.HasFlag(flag)) on();
        else off();
    }

    /// <summary>
    /// True when no pixel of the target lies outside the viewport, which may also reach beyond the
    /// edges.
    /// </summary>
    private bool CoversTarget()
    {
        var (width, height) = target == 0 ? (Raylib.GetRenderWidth(), Raylib.GetRenderHeight()) : targets[target];
        return viewport.X <= 0 && viewport.Y <= 0 && viewport.X + viewport.Width >= width && viewport.Y + viewport.Height >= height;
    }

    /// <summary>
    /// Not 0, because that is a number UseTexture can be asked for, and it would then be skipped.
    /// </summary>
    private void ForgetTextures() => textures.AsSpan().Fill(uint.MaxValue);
}
