/*
 * Flattens a tree of nodes into the lists of a ModelFile and returns its bytes. Add numbers the
 * nodes from the root down and AddMesh packs each solid into vertices and 16-bit indices, while
 * NumberOf collects material names as parts use them. Nodes, parts and materials refer to each
 * other by their places in these lists, so entries are only ever appended. One writer serves one
 * model, and the file is put together after the whole tree has been walked.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Models.Files;

/// <summary>Writes models as the game reads them.</summary>
internal sealed class ModelWriter
{
    // Finer differences can't be seen, and would take a seventh more space.
    private const float NormalSteps = 31;
    /// <summary>
    /// Openness is kept in 48ths: 0.7 is 33.6 steps, so it becomes 34/48, about 0.708.
    /// </summary>
    private const float LightSteps = 48;

    private readonly IReadOnlyDictionary<string, ModelPicture> pictures;
    private readonly List<string> materials = [];
    private readonly List<ModelFile.NodeEntry> nodes = [];
    private readonly List<ModelFile.MeshEntry> meshes = [];
    /// <summary>
    /// Runs in step with the meshes: entry n here holds the bytes of mesh n.
    /// </summary>
    private readonly List<MeshBytes> meshBytes = [];

    private ModelWriter(IReadOnlyDictionary<string, ModelPicture> pictures) => this.pictures = pictures;

    /// <exception cref="InvalidDataException">A part of the model has more corners than graphics cards count.</exception>
    public static byte[] Write(ModelSource model)
    {
        var writer = new ModelWriter(model.Pictures);
        writer.Add(model.Root, -1);
        var bytes = new MemoryStream();
        // Evaluated only when the list is built in the next statement; by then the walk has found
        // all materials.
        var materials = writer.materials.Select(writer.ToEntry);
        new ModelFile([.. materials], writer.nodes, writer.meshes, new MeshData(writer.meshBytes)).Write(bytes);
        return bytes.ToArray();
    }

    /// <summary>
    /// A material without a picture gets size 0 by 0 and no pixels.
    /// </summary>
    private ModelFile.MaterialEntry ToEntry(string name) =>
        pictures.TryGetValue(name, out var picture) ? new(name, picture.Width, picture.Height, picture.Pixels) : new(name, 0, 0, default);

    private void Add(ModelNode node, int parent)
    {
        // The node's own index, taken before it is added. Parents thus always stand before their
        // children, and -1 marks the root.
        var number = nodes.Count;
        // The mesh count is the index that AddMesh is about to fill, so this entry must be made
        // before that call.
        nodes.Add(new ModelFile.NodeEntry(node.Name, parent, node.Solid.IsEmpty ? -1 : meshes.Count, node.Position,
            node.Rotation, node.Scale));
        if (!node.Solid.IsEmpty) AddMesh(node);
        foreach (var child in node.Children) Add(child, number);
    }

    private void AddMesh(ModelNode node)
    {
        var solid = node.Solid;
        // 65536 corners are still allowed, as their numbers run from 0 to 65535 and just fit a
        // ushort. Corners that no triangle uses count here too.
        if (solid.Corners.Count > ushort.MaxValue + 1)
        {
            throw new InvalidDataException($"{node.Name} has {solid.Corners.Count} corners; make several parts of it");
        }

        // In the order of their first use, vertices and indices take the least space.
        var numbers = new Dictionary<int, ushort>(solid.Corners.Count);
        var vertices = new List<MeshVertex>(solid.Corners.Count);
        var indices = new List<ushort>();
        var parts = new List<ModelFile.PartEntry>();
        foreach (var (material, triangles) in solid.Triangles.Where(part => part.Value.Count > 0))
        {
            // The part's start is read before its indices are added: parts of 6 and 3 indices
            // start at 0 and 6.
            parts.Add(new ModelFile.PartEntry(NumberOf(material), indices.Count, triangles.Count));
            indices.AddRange(triangles.Select(NumberOfCorner));
        }

        var (min, max) = solid.Bounds();
        meshes.Add(new ModelFile.MeshEntry(parts, min, max));
        meshBytes.Add(new MeshBytes(BytesOf(vertices), BytesOf(indices)));

        // Gives a corner the next free number when it is first met and the same one afterwards:
        // corners 7, 2, 7 become 0, 1, 0. Vertices are added along the way, so those that no
        // triangle uses are left out.
        ushort NumberOfCorner(int corner)
        {
            if (numbers.TryGetValue(corner, out var number)) return number;
            numbers[corner] = number = (ushort)vertices.Count;
            vertices.Add(ToVertex(solid.Corners[corner]));
            return number;
        }
    }

    /// <summary>
    /// Copies the items as they lie in memory, so the field order and size of MeshVertex are part
    /// of the file's format.
    /// </summary>
    private static byte[] BytesOf<T>(List<T> items)
        where T : struct => MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(items)).ToArray();

    /// <summary>
    /// Rounding leaves normals only nearly of length 1: a part of 0.7 becomes 22/31, about 0.71.
    /// </summary>
    private static MeshVertex ToVertex(Corner corner) => new(
        corner.Position, Vector3.Round(corner.Normal * NormalSteps) / NormalSteps, corner.Uv,
        new Color(corner.Color.X, corner.Color.Y, corner.Color.Z, MathF.Round(corner.Openness * LightSteps) / LightSteps));

    /// <summary>
    /// A material's number is its place in order of first use, shared by all meshes of the model.
    /// </summary>
    private int NumberOf(string material)
    {
        if (!materials.Contains(material)) materials.Add(material);
        return materials.IndexOf(material);
    }
}
