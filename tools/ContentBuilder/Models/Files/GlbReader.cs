/*
 * Loads a .glb file and turns its scene into a tree of ModelNodes in the game's space, together
 * with the pictures of its materials. Read starts at the scene's top nodes, ReadNode goes down
 * through the children, and AddPart fills each node's solid triangle by triangle. ReadMaterial
 * gathers pictures on the way, in a dictionary that one reader keeps for the whole file. GlbSpace
 * mirrors places, normals and rotations along z and converts light to colour.
 */
using System.Numerics;
using System.Text.Json;
using Brenvale.ContentBuilder.Models.Geometry;
using SharpGLTF.Schema2;
using SharpGLTF.Validation;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Models.Files;

/// <summary>Reads models that were drawn in a 3D editor.</summary>
internal sealed class GlbReader
{
    /// <summary>
    /// By material name. The first picture found under a name stays, even if another material of
    /// that name has its own.
    /// </summary>
    private readonly Dictionary<string, ModelPicture> pictures = [];

    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static ModelSource Read(string file)
    {
        try
        {
            var model = ModelRoot.Load(file);
            var reader = new GlbReader();
            var root = new ModelNode(Path.GetFileNameWithoutExtension(file));
            // AddRange runs the whole descent here, which also fills the pictures.
            root.Children.AddRange((model.DefaultScene ?? model.LogicalScenes[0]).VisualChildren.Select(reader.ReadNode));
            return new ModelSource(root, reader.pictures);
        }
        catch (Exception error) when (error is ModelException or JsonException or EndOfStreamException or ArgumentException)
        {
            // Errors of the library become one kind that callers can catch. The
            // InvalidDataException from ReadPicture isn't in the filter and passes through with
            // its own message.
            throw new InvalidDataException($"it is no whole .glb model: {error.Message}", error);
        }
    }

    private ModelNode ReadNode(Node node)
    {
        var place = node.LocalTransform.GetDecomposed();
        var read = new ModelNode(node.Name ?? "")
        {
            Position = GlbSpace.Flip(place.Translation),
            Rotation = GlbSpace.Flip(place.Rotation),
            Scale = place.Scale,
        };
        // A node without a mesh still becomes a node, since its place, rotation and scale act on
        // its children.
        foreach (var part in node.Mesh?.Primitives ?? []) AddPart(read.Solid, part);
        read.Children.AddRange(node.VisualChildren.Select(ReadNode));
        return read;
    }

    private void AddPart(Solid solid, MeshPrimitive part)
    {
        var positions = part.GetVertexAccessor("POSITION").AsVector3Array();
        var normals = part.GetVertexAccessor("NORMAL")?.AsVector3Array();
        var colors = part.GetVertexAccessor("COLOR_0")?.AsColorArray();
        var uvs = part.GetVertexAccessor("TEXCOORD_0")?.AsVector2Array();
        var (material, paint) = ReadMaterial(part.Material);
        var list = solid.ListOf(material);
        foreach (var (a, b, c) in part.GetTriangleIndices())
        {
            // Its length is twice the triangle's area, and its direction serves as the normal
            // where the file has none. Triangles of almost no area are skipped, as normalizing a
            // zero vector gives NaN.
            var flat = Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]);
            if (flat.LengthSquared() < 1e-16f) continue;
            // Mirrored, triangles run the other way round.
            foreach (var i in (ReadOnlySpan<int>)[a, c, b])
            {
                var light = colors is null ? Vector4.One : colors[i];
                var normal = Vector3.Normalize(normals is null ? flat : normals[i]);
                // The number is taken before the corner is added, so it is that corner's index.
                // Each triangle gets three corners of its own, even where the file shares them.
                list.Add(solid.Corners.Count);
                // Both factors are amounts of light, so they are multiplied before the root is
                // taken: 0.5 times 0.5 is 0.25, which becomes colour 0.5.
                var color = GlbSpace.ToColor(new Vector3(light.X, light.Y, light.Z) * paint);
                solid.Corners.Add(new Corner(GlbSpace.Flip(positions[i]), GlbSpace.Flip(normal), color, uvs is null ? default : uvs[i]));
            }
        }
    }

    private (string Name, Vector3 Paint) ReadMaterial(Material? material)
    {
        if (material is null) return (Solid.Paint, Vector3.One);
        var name = string.IsNullOrEmpty(material.Name) ? Solid.Paint : material.Name;
        if (material.FindChannel("BaseColor") is not { } channel) return (name, Vector3.One);
        if (channel.Texture?.PrimaryImage is { } image && !pictures.ContainsKey(name))
            pictures[name] = ReadPicture(image.Content.Content.ToArray());
        var color = channel.Color;
        return (name, new Vector3(color.X, color.Y, color.Z));
    }

    private static ModelPicture ReadPicture(byte[] bytes)
    {
        using var picture = SKBitmap.Decode(bytes) ?? throw new InvalidDataException("a picture in it is damaged");
        // The decoder may choose another pixel layout, but ModelPicture needs four bytes per pixel
        // in RGBA order. The pixels are copied out because both bitmaps are disposed on return.
        using var plain = picture.Copy(SKColorType.Rgba8888);
        return new ModelPicture(plain.Width, plain.Height, plain.GetPixelSpan().ToArray());
    }
}
