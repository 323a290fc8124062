/*
 * Records rendering calls so that tests can read them. Calls that choose a target, program,
 * texture, state, clip or shader values only replace the current ones. Draw joins these with a
 * mesh stored earlier into one Stroke and works out where its corners land. The base class gives
 * out the ids of textures, meshes and programs. BeginFrame empties Strokes and Clears but keeps
 * the resources and the current settings, so a frame has to be read before the next one begins.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Rendering;

/// <summary>A graphics card that only notes what it was asked to draw.</summary>
public sealed class SketchDevice : NullDevice
{
    private readonly Dictionary<uint, byte[]> textures = [];
    /// <summary>
    /// The index of a name in this list is the place that FindPlace gave out for it.
    /// </summary>
    private readonly List<string> variables = [];
    /// <summary>
    /// The latest values by variable name, whichever program was in use when they were set.
    /// </summary>
    private readonly Dictionary<string, Vector4[]> values = [];
    /// <summary>
    /// Ids made by CreateStream. Draw treats a mesh that isn't among them as a model.
    /// </summary>
    private readonly HashSet<uint> pictures = [];
    private readonly Dictionary<uint, (DrawnCorner[] Corners, ushort[] Indices)> meshes = [];
    private readonly List<uint> programs = [];
    private uint program;
    private uint target;
    private PixelBox viewport;
    private uint texture;
    private PixelBox? clip;
    private DrawState state;

    public SketchDevice() => TakesPixels = true;

    public List<Stroke> Strokes { get; } = [];

    /// <summary>What was filled with one colour, in order; without one, only its depth was cleared.</summary>
    public List<(uint Target, PixelBox Area, Vector4? Color)> Clears { get; } = [];

    /// <summary>The pixels that it got last.</summary>
    public byte[] LastPixels { get; private set; } = [];

    /// <summary>True once nothing of the frame before is left in the window.</summary>
    public bool IsWindowClean { get; private set; }

    /// <summary>The first byte of each texture drawn, in order; models are "m".</summary>
    public string Summary => string.Join(' ',
        Strokes.Where(stroke => stroke.Target == 0).Select(stroke => stroke.IsModel ? "m" : $"{stroke.Texture}x{stroke.Triangles}"));

    /// <summary>Whether one of its textures has exactly these pixels.</summary>
    public bool Has(byte[]? pixels) => textures.Values.Any(known => known.AsSpan().SequenceEqual(pixels));

    public override uint CreateTexture(int width, int height, TextureFormat format, ReadOnlySpan<byte> pixels)
    {
        var id = base.CreateTexture(width, height, format, pixels);
        textures[id] = LastPixels = pixels.ToArray();
        return id;
    }

    public override void UpdateTexture(uint texture, int width, int height, ReadOnlySpan<byte> pixels)
    {
        base.UpdateTexture(texture, width, height, pixels);
        textures[texture] = LastPixels = pixels.ToArray();
    }

    public override void ReadTexture(uint texture, int width, int height, Span<byte> pixels)
    {
        base.ReadTexture(texture, width, height, pixels);
        // Nothing is really painted, so every byte reads as 128 whatever was drawn.
        pixels.Fill(128);
    }

    public override uint CreateMesh(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<ushort> indices, ReadOnlySpan<BoneWeights> bones)
    {
        var id = base.CreateMesh(vertices, indices, bones);
        meshes[id] = ([.. vertices.ToArray().Select(DrawnCorner.Of)], indices.ToArray());
        return id;
    }

    public override uint CreateStream(int vertexCount, int indexCount)
    {
        var id = base.CreateStream(vertexCount, indexCount);
        // A stream has no corners until UpdateStream stores them, and Draw fails on one that was
        // never filled.
        pictures.Add(id);
        return id;
    }

    public override void UpdateStream(uint mesh, ReadOnlySpan<FlatVertex> vertices, ReadOnlySpan<ushort> indices)
    {
        base.UpdateStream(mesh, vertices, indices);
        // Both kinds of corners are stored as DrawnCorner, so Draw needn't tell them apart.
        meshes[mesh] = ([.. vertices.ToArray().Select(DrawnCorner.Of)], indices.ToArray());
    }

    public override uint CreateProgram(string vertexSource, string fragmentSource)
    {
        var id = base.CreateProgram(vertexSource, fragmentSource);
        programs.Add(id);
        return id;
    }

    public override int FindPlace(uint program, string variable)
    {
        // Each request adds an entry, even for a known name: "uLook" may have places 3 and 8, and
        // SetValues finds the same name through either.
        variables.Add(variable);
        return variables.Count - 1;
    }

    public override void BeginFrame()
    {
        base.BeginFrame();
        Strokes.Clear();
        Clears.Clear();
        IsWindowClean = false;
    }

    public override void UseTarget(uint target, PixelBox viewport)
    {
        base.UseTarget(target, viewport);
        (this.target, this.viewport) = (target, viewport);
    }

    public override void Clip(PixelBox? area) => clip = area;

    public override void Clear(Vector4? color)
    {
        base.Clear(color);
        Clears.Add((target, viewport, color));
        // Once true it stays so for the frame. Clearing only the depth, or another target, doesn't
        // count.
        IsWindowClean |= target == 0 && color is not null;
    }

    public override void UseProgram(uint program)
    {
        base.UseProgram(program);
        this.program = program;
    }

    public override void UseTexture(int slot, uint texture)
    {
        base.UseTexture(slot, texture);
        // Textures in further slots don't replace the one that strokes report.
        if (slot == 0) this.texture = texture;
    }

    public override void UseState(DrawState state)
    {
        base.UseState(state);
        this.state = state;
    }

    public override void SetValues(int place, ReadOnlySpan<Vector4> values)
    {
        base.SetValues(place, values);
        // A new array for each call lets strokes that hold the earlier one keep their values.
        this.values[variables[place]] = values.ToArray();
    }

    /// <summary>
    /// Needs "uCamera" to be set and, for a model, "uObject" with at least five entries, or the
    /// lookups below fail.
    /// </summary>
    public override void Draw(uint mesh, int firstIndex, int indexCount)
    {
        base.Draw(mesh, firstIndex, indexCount);
        var look = values.GetValueOrDefault("uLook", []);
        // The second entry of "uLook" is the colour. With fewer than two entries the stroke counts
        // as white.
        var color = look.Length > 1 ? look[1] : Vector4.One;
        var isModel = !pictures.Contains(mesh);
        // Pictures get seven zeros, so that lights set for a model aren't reported for them. The
        // seventh entry, lights[6], is the main light's colour.
        var lights = isModel ? values.GetValueOrDefault("uFrame", new Vector4[7]) : new Vector4[7];
        var (corners, indices) = meshes[mesh];
        // Three indices make a triangle, so 36 give 12. Corners holds each corner that the drawn
        // range uses once, in the order of first use.
        Strokes.Add(new Stroke(target, isModel, FirstByteOf(texture), indexCount / 3, color, state, clip, lights[6])
        {
            Shader = programs.IndexOf(program),
            Look = look,
            Lights = lights,
            IsUnshaded = isModel && values["uObject"][4].W == 0,
            Corners = [.. indices.Skip(firstIndex).Take(indexCount).Distinct().Select(index => Place(corners[index], isModel))],
        });
    }

    /// <summary>What the vertex shaders do: the corner's pixel, from the lower left, and its depth from 0 to 1.</summary>
    private DrawnCorner Place(DrawnCorner corner, bool isModel)
    {
        // W is 1 so that a place is moved, and 0 so that a direction is only turned.
        var (place, facing) = (new Vector4(corner.Place, 1), new Vector4(corner.Facing, 0));
        // Rows 0 to 2 of "uObject" serve the place and rows 3 to 5 the facing. The shadow flag in
        // W of row 4 has no effect there, because the facing's own W is 0.
        if (isModel) (place, facing) = (Turn(place, 0) with { W = 1 }, Turn(facing, 3));
        var camera = values["uCamera"];
        // The entries of "uCamera" are columns, so they are scaled by the coordinates and added
        // up.
        var seen = camera[0] * place.X + camera[1] * place.Y + camera[2] * place.Z + camera[3];
        // After the division by W the visible range is -1 to 1, which halving and adding 0.5 turns
        // into 0 to 1. A value of 0 becomes 0.5 and, in a viewport from 360 with a width of 360,
        // pixel 540.
        var part = new Vector3(seen.X, seen.Y, seen.Z) / seen.W / 2 + new Vector3(0.5f);
        var pixel = new Vector3(viewport.X, viewport.Y, 0) + part * new Vector3(viewport.Width, viewport.Height, 1);
        return corner with { Place = pixel, Facing = new Vector3(facing.X, facing.Y, facing.Z) };
    }

    /// <summary>
    /// The entries of "uObject" are rows, so each coordinate is a dot product. W comes out as 0,
    /// and Place sets it to 1 for places.
    /// </summary>
    private Vector4 Turn(Vector4 point, int firstRow)
    {
        var rows = values["uObject"].AsSpan(firstRow);
        return new Vector4(Vector4.Dot(rows[0], point), Vector4.Dot(rows[1], point), Vector4.Dot(rows[2], point), 0);
    }

    /// <summary>
    /// Gives 0 for an unknown texture and for one without pixels.
    /// </summary>
    private byte FirstByteOf(uint texture) => textures.GetValueOrDefault(texture, []).FirstOrDefault();
}
