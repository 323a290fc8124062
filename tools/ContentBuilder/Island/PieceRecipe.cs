using System.Numerics;
using Brenvale.ContentBuilder.Levels;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Models.Shapes;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Island;

/// <summary>One recipe of content/island: something that a player places, or the floor below it.</summary>
internal sealed class PieceRecipe
{
    private const string MovingPart = "moving";
    private const float FloorDetail = 0.4f;

    // Of the piece's longer side.
    private const float PlateMargin = 0.03f;
    private const float PlateHeight = 0.03f;
    private readonly Markup root;
    private readonly Cookbook book;
    private readonly Tools tools;
    private readonly float size;
    private readonly string? plate;

    /// <exception cref="RecipeException">The recipe can't be read.</exception>
    public PieceRecipe(string contentFolder, string file)
    {
        (root, Name) = (Cookbook.Open(contentFolder, file), Path.GetFileNameWithoutExtension(file));
        Kind = Array.Find(PieceKind.All, kind => kind.Root == root.Name)
            ?? throw new RecipeException(root.Place, $"<{root.Name}> should be floor, house, decoration, furniture or sky");
        book = new Cookbook(Cookbook.ReadShared(contentFolder));
        book.TakeFrom(root);
        tools = Tools.For(file, contentFolder);
        var values = new Attributes(root, new Scope(), tools.Random);
        (size, plate, IsInstalled) = (values.Number("size", 10), values.Text("plate"), values.Flag("installed") || Kind.IsInstalled);
        PhotoYaw = values.Number("yaw", -32);
        values.ExpectAllRead();
    }

    public string Name { get; }

    public PieceKind Kind { get; }

    /// <summary>Comes with the game; other pieces are downloaded when they are first shown.</summary>
    public bool IsInstalled { get; }

    /// <summary>From how far round the icon is taken, in degrees.</summary>
    public float PhotoYaw { get; }

    /// <summary>The piece with its light; its scale in the scene follows from the size that the recipe gives.</summary>
    public PieceModel Make()
    {
        var model = new ModelNode(Name);
        model.Children.Add(MakePart(PieceModel.Still, root.Children.Where(child => child.Name != MovingPart)));
        Dictionary<string, Movement> movements = [];
        foreach (var element in root.Children.Where(child => child.Name == MovingPart)) AddMoving(element, model, movements);

        var (min, max) = new[] { model }.Merge().Bounds();
        var width = MathF.Max(max.X - min.X, max.Z - min.Z);
        if (plate is not null) model.Children.Add(MakePlate(min, max, width));
        Light(model);
        return new PieceModel(model, movements, Box3.Between(min, max), size / width);
    }

    /// <summary>Light has a fixed resolution; at that, a floor would have more corners than graphics cards count.</summary>
    private void Light(ModelNode model)
    {
        model.Scale = new Vector3(Kind == PieceKind.Floor ? FloorDetail : 1);
        model.Bake(new[] { model }.Merge().ToTree());
        model.Scale = Vector3.One;
    }

    private void AddMoving(Markup element, ModelNode model, Dictionary<string, Movement> movements)
    {
        var values = new Attributes(element, new Scope(), tools.Random);
        var id = values.Text("id") ?? throw new RecipeException(element.Place, "a moving part needs an id");
        movements[id] = Movement.Read(values) ?? throw new RecipeException(element.Place, "a moving part needs a spin, sway or drift");
        var node = MakePart(id, element.Children);
        node.Position = values.Vector("at", Vector3.Zero);
        model.Children.Add(node);
        values.ExpectAllRead();
    }

    private ModelNode MakePart(string name, IEnumerable<Markup> elements)
    {
        var part = new Markup(root.Name, root.Place);
        part.Children.AddRange(elements);
        return new ModelMaker(book, tools).Make(name, part);
    }

    /// <summary>Half of it lies below the piece, so that it covers what little unevenness the floor has.</summary>
    private ModelNode MakePlate(Vector3 min, Vector3 max, float width)
    {
        var (margin, height) = (width * PlateMargin * 2, width * PlateHeight);
        var box = new Markup("box", root.Place);
        Set("size", $"{max.X - min.X + margin} {height} {max.Z - min.Z + margin}");
        Set("at", $"{(min.X + max.X) / 2} {-height / 2} {(min.Z + max.Z) / 2}");
        Set("bevel", $"{height * 0.4f}");
        Set("color", $"{plate}");
        return MakePart(PieceModel.Plate, [box]);

        void Set(string name, FormattableString text) => box.Set(new MarkupValue(name, FormattableString.Invariant(text), root.Place));
    }
}
