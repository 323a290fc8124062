/*
 * Builds a .glb scene with the same tree of nodes as the model and saves it. Add sets each node's
 * transform, attaches a mesh if the node has a solid, and goes on to the children; MakeMesh writes
 * one primitive per material. Places, normals and rotations are mirrored along z and colours
 * squared into light, the reverse of what GlbReader does. Positions, normals and colours are the
 * only corner data written.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SharpGLTF.Schema2;

namespace Brenvale.ContentBuilder.Models.Files;

/// <summary>Writes models as .glb, for 3D editors; their nodes keep their names.</summary>
internal static class GlbWriter
{
    public static void Write(string file, ModelNode root)
    {
        var model = ModelRoot.CreateModel();
        Add(model, root, model.UseScene(0).CreateNode(root.Name), []);
        model.SaveGLB(file);
    }

    /// <summary>
    /// The dictionary is handed down through the whole tree, so nodes that use the same material
    /// name share one material.
    /// </summary>
    private static void Add(ModelRoot model, ModelNode node, Node target, Dictionary<string, Material> materials)
    {
        target.LocalTransform =
            new SharpGLTF.Transforms.AffineTransform(node.Scale, GlbSpace.Flip(node.Rotation), GlbSpace.Flip(node.Position));
        // Empty nodes are kept without a mesh, because their transforms still place their
        // children.
        if (!node.Solid.IsEmpty) target.Mesh = MakeMesh(model, node, materials);
        foreach (var child in node.Children) Add(model, child, target.CreateNode(child.Name), materials);
    }

    private static Mesh MakeMesh(ModelRoot model, ModelNode node, Dictionary<string, Material> materials)
    {
        var corners = node.Solid.Corners;
        // One set of vertices serves all primitives of the mesh, so the indices in the solid's
        // triangle lists hold without renumbering.
        var positions = Vertices(model, corners.Select(corner => GlbSpace.Flip(corner.Position)).ToArray());
        var normals = Vertices(model, corners.Select(corner => GlbSpace.Flip(corner.Normal)).ToArray());
        // Clamped before squaring, which would turn -0.5 into a positive 0.25 and 1.5 into 2.25.
        var colors = Vertices(model,
            corners.Select(corner => GlbSpace.ToLight(Vector3.Clamp(corner.Color, Vector3.Zero, Vector3.One))).ToArray());
        var mesh = model.CreateMesh(node.Name);
        foreach (var (material, triangles) in node.Solid.Triangles)
        {
            var part = mesh.CreatePrimitive();
            part.Material = materials.TryGetValue(material, out var known) ? known : materials[material] = MakeMaterial(model, material);
            part.SetVertexAccessor("POSITION", positions);
            part.SetVertexAccessor("NORMAL", normals);
            part.SetVertexAccessor("COLOR_0", colors);
            part.SetIndexAccessor(Indices(model, triangles));
        }

        return mesh;
    }

    private static Material MakeMaterial(ModelRoot model, string name)
    {
        var material = model.CreateMaterial(name);
        material.InitializePBRMetallicRoughness();
        return material;
    }

    private static Accessor Vertices(ModelRoot model, Vector3[] values)
    {
        var accessor = model.CreateAccessor();
        // The vectors are written as they lie in memory, three floats each without gaps, which is
        // what VEC3 describes.
        var view = model.UseBufferView(MemoryMarshal.AsBytes(values.AsSpan()).ToArray(), 0, null, 0, BufferMode.ARRAY_BUFFER);
        accessor.SetVertexData(view, 0, values.Length, new SharpGLTF.Memory.AttributeFormat(DimensionType.VEC3));
        return accessor;
    }

    // Seen from the other side of the mirror, triangles run the other way round.
    private static Accessor Indices(ModelRoot model, List<int> triangles)
    {
        var turned = new int[triangles.Count];
        // Swapping the last two corners turns (0, 1, 2) into (0, 2, 1). It works on whole triples,
        // so the count must be a multiple of three.
        for (var i = 0; i < turned.Length; i += 3)
            (turned[i], turned[i + 1], turned[i + 2]) = (triangles[i], triangles[i + 2], triangles[i + 1]);
        var accessor = model.CreateAccessor();
        var view = model.UseBufferView(MemoryMarshal.AsBytes(turned.AsSpan()).ToArray(), 0, null, 0, BufferMode.ELEMENT_ARRAY_BUFFER);
        // 32-bit indices, since nothing here limits a solid to the 65536 corners that 16 bits can
        // number.
        accessor.SetIndexData(view, 0, turned.Length, IndexEncodingType.UNSIGNED_INT);
        return accessor;
    }
}
