using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using Brenvale.ContentBuilder.Models;

namespace Brenvale.ContentBuilder.Island;

/// <summary>
/// Writes the template of a piece: the model under the piece's own name, and beside it the children by which the game marks and
/// touches a placed piece.
/// </summary>
/// <param name="modelPath">The resource path of the model.</param>
internal sealed class PieceTemplate(PieceRecipe recipe, PieceModel model, string modelPath)
{
    // Neighbours may stand wall to wall.
    private const float BoxShare = 0.94f;

    // All floors have their top at this height, where new pieces appear.
    private const float FloorTop = 0.9f;
    private const float FloorThickness = 0.2f;
    private const float MarkLift = 0.12f;

    // A sprite has 100 of its units to one of the scene.
    private const float MarkSize = 2.56f;
    private const float MarkMargin = 1.14f;

    // The mark of something thin is wider than the thing, so that it is seen.
    private const float MarkLeastShare = 0.5f;

    public XElement Write()
    {
        var root = new XElement("object", Id(recipe.Name), Model());
        if (recipe.Kind == PieceKind.Floor)
        {
            root.Add(new XAttribute("layer", "Ground"), FloorBox());
            return root;
        }

        if (Find(PieceModel.Plate) is { } plate) root.Add(Mesh("Ground", plate, model.Scale));
        if (!recipe.Kind.IsMovable) return root;

        root.Add(Box("Box", BoxShare), Mark());
        if (recipe.Kind == PieceKind.House) root.Add(Box("ClickCollision", 1));
        return root;
    }

    private static XAttribute Id(string id) => new("id", id);

    private static string Text(Vector3 vector) =>
        string.Create(CultureInfo.InvariantCulture, $"{vector.X:0.####} {vector.Y:0.####} {vector.Z:0.####}");

    private ModelNode? Find(string name) => model.Root.Children.Find(node => node.Name == name);

    private XElement Model()
    {
        var still = Mesh(recipe.Name, Find(PieceModel.Still)!, model.Scale);
        foreach (var (id, movement) in model.Movements)
        {
            var part = Find(id)!;
            var item = Mesh(id, part, 1);
            item.Add(movement.Tweens(part.Position));
            still.Add(item);
        }

        return still;
    }

    private XElement Mesh(string id, ModelNode node, float scale)
    {
        var materials = node.Solid.Triangles.Where(part => part.Value.Count > 0).Select(part => "Mat/" + part.Key).ToList();
        var place = new object[] { Id(id), new XAttribute("pos", Text(node.Position)), new XAttribute("scale", Text(new(scale))) };

        // Nothing of a flying piece may stand still.
        return materials.Count == 0 ? new XElement("object", place) : new XElement("model", place,
            new XAttribute("mesh", $"{modelPath}/{node.Name}"), new XAttribute("sharedMaterials", string.Join(", ", materials)));
    }

    private XElement Box(string id, float share)
    {
        var (centre, size) = (model.Bounds.Centre * model.Scale, model.Bounds.Size * model.Scale);
        var box = Collider(centre, new(size.X * share, size.Y, size.Z * share));
        return new XElement("object", Id(id), new XAttribute("active", id != "Box"), box);
    }

    private static XElement Collider(Vector3 centre, Vector3 size) =>
        new("BoxCollider", new XAttribute("centre", Text(centre)), new XAttribute("size", Text(size)), new XAttribute("isTrigger", "true"));

    private XElement FloorBox()
    {
        var size = model.Bounds.Size * model.Scale;
        return Collider(new(0, FloorTop - FloorThickness / 2, 0), size with { Y = FloorThickness });
    }

    private XElement Mark()
    {
        var (centre, size) = (model.Bounds.Centre * model.Scale, model.Bounds.Size * model.Scale);
        var (width, depth) = (Math.Max(size.X, size.Z * MarkLeastShare), Math.Max(size.Z, size.X * MarkLeastShare));
        var scale = new Vector3(width, depth, 1 / MarkMargin * MarkSize) * MarkMargin / MarkSize;
        return new XElement("object", Id("Plane"), new XAttribute("active", "false"), new XAttribute("angles", "90 0 0"),
            new XAttribute("pos", Text(centre with { Y = MarkLift })), new XAttribute("scale", Text(scale)),
            new XElement("SpriteRenderer"));
    }
}
