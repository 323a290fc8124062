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
        var stages = root.Children.Where(child => child.Name == "stage").ToList();
        var read = stages.Count == 0 ? [ReadStage(root, 0)] : stages.Select(ReadStage).ToList();
        var pieces = read.SelectMany(stage => stage.Pieces).ToList();
        foreach (var piece in pieces.GroupBy(piece => piece.Id).Where(same => same.Count() > 1)) throw new RecipeException(root.Place, $"there are two pieces {piece.Key}");
        var tray = values.Text("tray")?.Split(' ') ?? [.. pieces.Select(piece => piece.Id)];
        if (tray.Length != pieces.Count || tray.Any(id => pieces.All(piece => piece.Id != id))) throw values.Wrong("tray", "should name every piece once");
        CheckOrder(root, pieces);

        var show = root.Children.Find(child => child.Name == "show");
        var decoration = show is null ? new ModelNode("Decoration") : new ModelMaker(book, tools).Make("Decoration", show);
        return new Level(name, read, tray, decoration, values.Number("yaw", -28));
    }

    private Stage ReadStage(Markup element, int index)
    {
        var values = new Attributes(element, new Scope(), tools.Random);
        var pieces = element.Children.Where(child => child.Name == "piece").Select(ReadPiece).ToList();
        if (pieces.Count == 0) throw new RecipeException(element.Place, "there are no pieces here");
        return new Stage(
            pieces[0].Id[..1], index, pieces, values.Vector("camera", new Vector3(0, 4.2f, -9.4f)),
            values.Vector("angles", new Vector3(20, 0, 0)), values.Number("size", 2.5f));
    }

    private Piece ReadPiece(Markup element)
    {
        var values = new Attributes(element, new Scope(), tools.Random);
        var id = values.Text("id") ?? throw new RecipeException(element.Place, "a piece needs an id such as A01");
        if (id.Length is < 2 or > 3 || !char.IsAsciiLetterUpper(id[0]) || !id[1..].All(char.IsAsciiDigit)) throw values.Wrong("id", "should be a letter and a number");

        var whole = new[] { new ModelMaker(book, tools).Make(id, element) }.Merge();
        if (whole.IsEmpty) throw new RecipeException(element.Place, $"the piece {id} has no shapes");
        var (min, max) = whole.Bounds();
        CheckSize(element, id, min, max);
        var middle = (min + max) / 2;
        var solid = new Solid();
        solid.Append(whole, Matrix4x4.CreateTranslation(-middle), Vector3.One);
        return new Piece
        {
            Id = id,
            Solid = solid,
            Middle = middle,
            From = ReadSides(values, "from"),
            Away = ReadSides(values, "away"),
            After = values.Text("after")?.Split(' ') ?? [],
            Spin = values.Vector("spin", Vector3.Zero),
            SpinTime = values.Number("time", 12),
        };
    }

    private static Side ReadSides(Attributes values, string name)
    {
        var text = values.Text(name)?.Replace(' ', ',') ?? nameof(Side.None);
        return Enum.TryParse<Side>(text, ignoreCase: true, out var sides) ? sides : throw values.Wrong(name, "should be some of front, left, back, right");
    }

    private static void CheckSize(Markup element, string id, Vector3 min, Vector3 max)
    {
        var size = max - min;
        if (size.X > LargestWidth || size.Z > LargestWidth || max.Y > LargestHeight || min.Y < -0.01f)
        {
            throw new RecipeException(element.Place, $"the piece {id} reaches from {min} to {max}; a level is at most 2 wide and deep and 2.6 high");
        }

        if (MathF.Max(size.X, MathF.Max(size.Y, size.Z)) < SmallestPiece) throw new RecipeException(element.Place, $"the piece {id} is smaller than {SmallestPiece}");
    }

    // A piece that waits for itself could never be put in.
    private static void CheckOrder(Markup root, List<Piece> pieces)
    {
        var placed = new HashSet<string>();
        var left = pieces.ToList();
        while (left.RemoveAll(piece => piece.After.All(placed.Contains) && placed.Add(piece.Id)) > 0) { }
        if (left.Count == 0) return;
        var stuck = left[0];
        throw new RecipeException(root.Place, $"the piece {stuck.Id} waits for {string.Join(", ", stuck.After.Where(id => !placed.Contains(id)))}, which never stand before it");
    }
}
