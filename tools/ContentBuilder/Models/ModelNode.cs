using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;

namespace Brenvale.ContentBuilder.Models;

/// <summary>A named part of a model, with its place in its parent and its own triangles.</summary>
internal sealed class ModelNode(string name)
{
    public string Name { get; } = name;

    public Vector3 Position { get; set; }

    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    public Vector3 Scale { get; set; } = Vector3.One;

    public Solid Solid { get; set; } = new();

    public List<ModelNode> Children { get; } = [];

    public Matrix4x4 Place
    {
        get
        {
            var place = Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Rotation);
            place.Translation = Position;
            return place;
        }
    }

    /// <summary>This node and all below it, each with its place in the world around this one's parent.</summary>
    public IEnumerable<(ModelNode Node, Matrix4x4 ToWorld)> WithPlaces(Matrix4x4? around = null)
    {
        var toWorld = Place * (around ?? Matrix4x4.Identity);
        yield return (this, toWorld);
        foreach (var inner in Children.SelectMany(child => child.WithPlaces(toWorld))) yield return inner;
    }
}
