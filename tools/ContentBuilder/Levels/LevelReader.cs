using System.Numerics;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Models.Shapes;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Reads content/levels: a recipe whose outer elements are pieces, perhaps in several stages.</summary>
internal sealed class LevelReader
{
    private const float LargestWidth = 2.05f;
    private const float LargestHeight = 2.65f;
    private const float SmallestPiece = 0.25f;
    private readonly Cookbook book;
    private readonly Tools tools;
    private readonly List<Stage> stages = [];

    private LevelReader(string contentFolder, string file, Markup root)
    {
        book = new Cookbook(Cookbook.ReadShared(contentFolder));
        book.TakeFrom(root);
        tools = Tools.For(file, contentFolder);
    }

    /// <exception cref="RecipeException">Something in it can't be built.</exception>
    public static Level Read(string contentFolder, string file)
    {
        var root = Cookbook.Open(contentFolder, file);
        return new LevelReader(contentFolder, file, root).ReadLevel(Path.GetFileNameWithoutExtension(file), root);
    }

    private Level ReadLevel(string name, Markup root)
    {
        var values = new Attributes(root, new Scope(), tools.Random);
        foreach (var stage in root.Children.Where(child => child.Name == "stage").DefaultIfEmpty(root)) stages.Add(ReadStage(stage));
        var pieces = stages.SelectMany(stage => stage.Pieces).ToList();
        var twice = pieces.GroupBy(piece => piece.Id).FirstOrDefault(same => same.Count() > 1);
        if (twice is not null) throw new RecipeException(root.Place, $"there are two pieces {twice.Key}");
        var tray = values.Text("tray")?.Split(' ') ?? [.. pieces.Select(piece => piece.Id)];
        if (!tray.Order().SequenceEqual(pieces.Select(piece => piece.Id).Order())) throw values.Wrong("tray", "should name every piece once");
        CheckOrder(root, pieces);

        var show = root.Children.Find(child => child.Name == "show");
        var decoration = show is null ? new ModelNode("Decoration") : new ModelMaker(book, tools).Make("Decoration", show);
        var level = new Level(name, stages, tray, values.Text("previews", ""), decoration, values.Number("yaw", -28));
        ExpectAllRead(root, values);
        return level;
    }

    private Stage ReadStage(Markup element)
    {
        var values = new Attributes(element, new Scope(), tools.Random);
        var pieces = element.Children.Where(child => child.Name == "piece").Select(ReadPiece).ToList();
        if (pieces.Count == 0) throw new RecipeException(element.Place, "there are no pieces here");
        var stage = new Stage(
            pieces[0].Id[..1], stages.Count, pieces, values.Vector("camera", new Vector3(0, 4.2f, -9.4f)),
            values.Vector("angles", new Vector3(20, 0, 0)), values.Number("size", 2.5f));
        ExpectAllRead(element, values);
        return stage;
    }

    // An outermost element that is a level and its only stage at once says things for both.
    private static void ExpectAllRead(Markup element, Attributes values)
    {
        if (element.Name == "stage" || element.Children.Exists(child => child.Name == "stage")) values.ExpectAllRead();
    }

    private Piece ReadPiece(Markup element)
    {
        var values = new Attributes(element, new Scope(), tools.Random);
        var id = values.Text("id") ?? throw new RecipeException(element.Place, "a piece needs an id such as A01");
        var isName = id.Length is 2 or 3 && char.IsAsciiLetterUpper(id[0]) && id[1..].All(char.IsAsciiDigit);
        if (!isName) throw values.Wrong("id", "should be a letter and a number");

        var group = values.Text("group");
        var whole = group is null
            ? new[] { new ModelMaker(book, tools).Make(id, element) }.Merge()
            : LevelLight.Merge(FindStage(values, group).Pieces);
        if (whole.IsEmpty) throw new RecipeException(element.Place, $"the piece {id} has no shapes");
        var (min, max) = whole.Bounds();
        CheckSize(element, id, min, max);
        var middle = (min + max) / 2;
        var solid = new Solid();
        solid.Append(whole, Matrix4x4.CreateTranslation(-middle), Vector3.One);
        var piece = new Piece
        {
            Id = id,
            Group = group,
            Solid = solid,
            Middle = middle,
            From = ReadSides(values, "from"),
            Away = ReadSides(values, "away"),
            After = values.Text("after")?.Split(' ') ?? [],
            Spin = values.Vector("spin", Vector3.Zero),
            SpinTime = values.Number("time", 12),
        };
        values.ExpectAllRead();
        return piece;
    }

    private Stage FindStage(Attributes values, string group) =>
        stages.Find(stage => stage.Id == group) ?? throw values.Wrong("group", "should be the letter of an earlier stage");

    private static Side ReadSides(Attributes values, string name)
    {
        var text = values.Text(name)?.Replace(' ', ',') ?? nameof(Side.None);
        if (Enum.TryParse<Side>(text, ignoreCase: true, out var sides)) return sides;
        throw values.Wrong(name, "should be some of front, left, back, right");
    }

    private static void CheckSize(Markup element, string id, Vector3 min, Vector3 max)
    {
        var size = max - min;
        if (size.X > LargestWidth || size.Z > LargestWidth || max.Y > LargestHeight || min.Y < -0.01f)
        {
            throw new RecipeException(element.Place, $"the piece {id} reaches from {min} to {max}; a level is at most 2 wide and deep and 2.6 high");
        }

        if (MathF.Max(size.X, MathF.Max(size.Y, size.Z)) >= SmallestPiece) return;
        throw new RecipeException(element.Place, $"the piece {id} is smaller than {SmallestPiece}");
    }

    // A piece that waits for itself could never be put in.
    private static void CheckOrder(Markup root, List<Piece> pieces)
    {
        var placed = new HashSet<string>();
        var left = pieces.ToList();
        while (left.RemoveAll(piece => piece.After.All(placed.Contains) && placed.Add(piece.Id)) > 0) { }
        if (left.Count == 0) return;
        var missing = string.Join(", ", left[0].After.Where(id => !placed.Contains(id)));
        throw new RecipeException(root.Place, $"the piece {left[0].Id} waits for {missing}, which never stand before it");
    }
}
