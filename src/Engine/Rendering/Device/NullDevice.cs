/*
 * Stands in for a graphics card by keeping a record of each resource and checking calls against
 * it; a broken rule throws InvalidOperationException. Creating methods add an Item whose list
 * index is its id, and later calls look it up through Find, which also checks its kind. UseTarget,
 * UseProgram, UseTexture and UseState only remember what is current, and Draw judges that
 * combination. A program must therefore be in use before SetSlot or Draw. Filling is tracked per
 * target, so that showing a picture with undrawn parts is noticed.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Draws nothing, for an application without a window: pictures taken there are empty. What a graphics card would draw wrongly is an
/// error.
/// </summary>
public class NullDevice : IGraphicsDevice
{
    /// <summary>
    /// Slots 0 to 7, the last being the shadow slot of GpuProgram.
    /// </summary>
    private const int TextureSlots = 8;

    /// <summary>By their ids; nothing for those that were deleted.</summary>
    private readonly List<Item?> items = [null];
    private readonly Item?[] textures = new Item?[TextureSlots];
    /// <summary>
    /// Null stands for the window, whose size and depth aren't known here, so checks against it
    /// pass.
    /// </summary>
    private Item? target;
    private Item? program;
    private PixelBox viewport;
    private DrawState state;

    /// <summary>Asks for the pixels of what is drawn, as a graphics card does, so that reading pictures can be measured.</summary>
    public bool TakesPixels { get; init; }

    /// <summary>The textures, meshes and programs that a graphics card would hold now.</summary>
    public long LiveItems { get; private set; }

    /// <summary>
    /// A 100 by 100 target with a viewport of 50 by 100 isn't covered, so clearing it there doesn't
    /// count as filling it.
    /// </summary>
    private bool CoversTarget => target is null || viewport == new PixelBox(0, 0, target.Width, target.Height);

    public virtual uint CreateTexture(int width, int height, TextureFormat format, ReadOnlySpan<byte> pixels)
    {
        // Empty pixels are allowed because render textures start without any, and GpuStore passes
        // none when pictures aren't read.
        Require(pixels.IsEmpty || pixels.Length == width * height * 4, "A texture gets too few or too many pixels.");
        return Add(new(GpuKind.Texture, width, height));
    }

    public virtual void UpdateTexture(uint texture, int width, int height, ReadOnlySpan<byte> pixels) =>
        Require(Find(GpuKind.Texture, texture).HasSize(width, height), "A texture gets pixels of another size.");

    public void SetSampling(uint texture, int width, int height, TextureSampling sampling) => Find(GpuKind.Texture, texture);

    public virtual void ReadTexture(uint texture, int width, int height, Span<byte> pixels)
    {
        Require(Find(GpuKind.Texture, texture).HasSize(width, height), "A texture is read in another size.");
        pixels.Clear();
    }

    public uint CreateTarget(uint texture, int width, int height, bool hasDepth)
    {
        var color = Find(GpuKind.Texture, texture);
        Require(color.HasSize(width, height), "The depth of a picture has another size than its colours, so only a part would be drawn.");
        // The link from texture to target lets CheckTexture learn, when the texture is sampled,
        // whether its picture was filled.
        color.Target = new(GpuKind.Target, width, height) { HasDepth = hasDepth };
        return Add(color.Target);
    }

    public virtual uint CreateMesh(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<ushort> indices, ReadOnlySpan<BoneWeights> bones) =>
        Add(new(GpuKind.Mesh));

    public virtual uint CreateStream(int vertexCount, int indexCount) => Add(new(GpuKind.Mesh));

    public virtual void UpdateStream(uint mesh, ReadOnlySpan<FlatVertex> vertices, ReadOnlySpan<ushort> indices) =>
        Find(GpuKind.Mesh, mesh).IndexCount = indices.Length;

    public virtual uint CreateProgram(string vertexSource, string fragmentSource) => Add(new(GpuKind.Program));

    /// <summary>
    /// No uniform has a location here. SetSlot ignores the place, so a program's slots are still
    /// recorded.
    /// </summary>
    public virtual int FindPlace(uint program, string variable) => -1;

    public void Delete(GpuKind kind, uint id)
    {
        // The mark is needed besides the emptied list entry, since a texture slot may still hold
        // this item and Draw must notice.
        Find(kind, id).IsDeleted = true;
        items[(int)id] = null;
        LiveItems--;
    }

    /// <summary>
    /// Each frame starts at the window and without a program, so nothing carries over from the last
    /// one; texture slots and state stay.
    /// </summary>
    public virtual void BeginFrame() => target = program = null;

    public virtual void UseTarget(uint target, PixelBox viewport)
    {
        (this.target, this.viewport) = (target == 0 ? null : Find(GpuKind.Target, target), viewport);
        // For the window the left side is null, which differs from false, so only real targets are
        // checked.
        Require(this.target?.Holds(viewport) != false, "Something is drawn beyond the edge of its picture.");
    }

    public virtual void Clip(PixelBox? area) { }

    public virtual void Clear(Vector4? color)
    {
        // Clearing depth alone leaves the colours undrawn and so doesn't fill the target.
        if (color is not null && CoversTarget) target?.IsFilled = true;
    }

    public virtual void UseProgram(uint program) => this.program = Find(GpuKind.Program, program);

    public virtual void UseTexture(int slot, uint texture) => textures[slot] = Find(GpuKind.Texture, texture);

    public virtual void UseState(DrawState state) => this.state = state;

    /// <summary>
    /// The dot product with zero is 0 only when all four numbers are finite; a single NaN makes it
    /// NaN, which equals nothing.
    /// </summary>
    public virtual void SetValues(int place, ReadOnlySpan<Vector4> values)
    {
        // Infinity times 0 is no number either.
        foreach (var value in values) Require(Vector4.Dot(value, Vector4.Zero) == 0, "A place or a colour is no number.");
    }

    public void SetSlot(int place, int slot)
    {
        // GpuProgram assigns the shadow slot to every program it makes, so recording it would
        // demand a shadow texture at each draw.
        if (slot != GpuProgram.ShadowSlot) program!.Slots |= 1 << slot;
    }

    public virtual void Draw(uint mesh, int firstIndex, int indexCount)
    {
        Require(Find(GpuKind.Mesh, mesh).IndexCount >= firstIndex + indexCount, "More triangles are drawn than there are.");
        Require(target?.HasDepth != false || (state & DrawState.TestDepth) == 0, "Models are drawn into a picture without depth.");
        // Stops once no higher bit is set: Slots of 5 checks slots 0 and 2 and ends at 3.
        for (var slot = 0; program!.Slots >> slot != 0; slot++)
        {
            if ((program.Slots >> slot & 1) != 0) CheckTexture(textures[slot]);
        }

        // Blended drawing needs something beneath it, so it never counts as filling.
        if ((state & DrawState.Blend) == 0 && CoversTarget) target?.IsFilled = true;
    }

    public void CopyTarget(uint from, PixelBox area, uint to)
    {
        var copy = Find(GpuKind.Target, to);
        Require(copy.Holds(area) && (from == 0 || Find(GpuKind.Target, from).Holds(area)), "More of a picture is copied than there is.");
        copy.IsFilled = true;
    }

    public void Finish() { }

    public byte[] ReadWindow(int width, int height) => new byte[width * height * 4];

    public void Dispose() { }

    private static void Require(bool isSo, string fault)
    {
        if (!isSo) throw new InvalidOperationException(fault);
    }

    private void CheckTexture(Item? texture)
    {
        // A slot that was never given a texture is null and fails here too.
        Require(texture is { IsDeleted: false }, "A texture is drawn that was deleted.");
        // Textures without a target got their content by upload and need no further check.
        if (texture!.Target is not { } source) return;
        Require(source != target, "A picture is drawn into itself.");
        Require(source.IsFilled, "A picture is shown of which parts were never drawn.");
    }

    private uint Add(Item item)
    {
        items.Add(item);
        LiveItems++;
        // The list starts with a null entry, so the first id is 1 and 0 stays free to mean the
        // window. Deleted entries keep their place, so ids aren't reused.
        return (uint)items.Count - 1;
    }

    private Item Find(GpuKind kind, uint id) =>
        items[(int)id] is { } item && item.Kind == kind ? item : throw new InvalidOperationException($"A {kind} is used that was deleted.");

    private sealed class Item(GpuKind kind, int width = 0, int height = 0)
    {
        public GpuKind Kind => kind;

        public int Width => width;

        public int Height => height;

        public bool IsDeleted { get; set; }

        /// <summary>What draws into this texture.</summary>
        public Item? Target { get; set; }

        public bool HasDepth { get; init; }

        /// <summary>All of it was drawn once.</summary>
        public bool IsFilled { get; set; }

        /// <summary>The texture slots that a program reads, a bit each.</summary>
        public int Slots { get; set; }

        /// <summary>
        /// Only UpdateStream sets a real count. Other meshes accept any range, as GpuStore may
        /// create them from empty data.
        /// </summary>
        public int IndexCount { get; set; } = int.MaxValue;

        public bool HasSize(int otherWidth, int otherHeight) => (width, height) == (otherWidth, otherHeight);

        public bool Holds(PixelBox area) =>
            area is { X: >= 0, Y: >= 0 } && area.X + area.Width <= width && area.Y + area.Height <= height;
    }
}
