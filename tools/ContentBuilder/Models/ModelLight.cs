using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Light;

namespace Brenvale.ContentBuilder.Models;

/// <summary>Bakes light into the nodes of models.</summary>
internal static class ModelLight
{
    /// <summary>Lights a node and all below it, standing where they stand; any of them may move later.</summary>
    public static void Bake(this ModelNode root, TriangleTree around)
    {
        foreach (var (node, toWorld) in root.WithPlaces().ToArray())
        {
            if (node.Solid.IsEmpty) continue;
            var standing = new Solid();
            standing.Append(node.Solid, toWorld, Vector3.One);
            Matrix4x4.Invert(toWorld, out var toNode);
            var own = new Solid();
            own.Append(LightBaker.Bake(standing, around, staysWhole: true), toNode, Vector3.One);
            node.Solid = own;
        }
    }
}
