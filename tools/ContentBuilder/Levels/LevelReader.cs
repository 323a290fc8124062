/*
 * Turns one level file into a checked Level, or stops with a RecipeException at an element that
 * can't be built. Read opens the file and makes a reader for it alone, whose book and tools serve
 * the ground, decorations, sign and pieces alike. ReadLevel goes through the stages in file order,
 * and a piece may stand for a whole stage that was read before it, so that order matters. Leftover
 * attributes are refused once an element has been read, and LevelRules checks the level as a whole
 * at the end.
 */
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
    private readonly Cookbook book;
    private readonly Tools tools;
    private readonly bool isBig;
    /// <summary>
    /// Stages that are completely read, in file order. FindStage searches them for a group, and
    /// their count is the index of the stage being read.
    /// </summary>
    private readonly List<Stage> stages = [];

    private LevelReader(string contentFolder, string file, Markup root)
    {
        // The book is filled from the general to the particular: shared recipes, then the parts
        // files found for this level, then the level's own.
        book = new Cookbook(Cookbook.ReadShared(contentFolder));
        foreach (var parts in LevelFiles.PartsBeside(contentFolder, file)) book.TakeFrom(Cookbook.Open(contentFolder, parts));
        book.TakeFrom(root);
        isBig = root["big"] == "true";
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
        // A root without stage elements is taken as the single stage itself. A stage is added
        // before the next one is read, or a later piece could not name it as its group.
        foreach (var stage in root.Children.Where(child => child.Name == "stage").DefaultIfEmpty(root)) stages.Add(ReadStage(stage));
        // Without a tray attribute the order is mixed from the name and the stages, so the stages
        // have to be read by now.
        var tray = values.Text("tray")?.Split(' ') ?? TrayOrder.Mix(name, stages);
        var decorations = root.Children.Where(child => child.Name == "show").Select(ReadDecoration).ToList();
        var level = new Level(
            name, stages, tray, values.Text("previews", ""), Make(root, "ground"), decorations, values.Number("yaw", -28),
            values.Text("big") == "true", root.Children.Where(child => child.Name == "sign").Select(ReadSign).FirstOrDefault());
        // Any new attribute of the root must be read through values above this call, or a level
        // with stage elements is refused for it.
        ExpectAllRead(root, values);
        LevelRules.Check(level, root.Place);
        return level;
    }

    private Solid Make(Markup root, string kind) =>
        root.Children.Where(child => child.Name == kind).Select(child => new ModelMaker(book, tools).Make(kind, child)).Merge();

    /// <summary>
    /// The index counts show elements from 0, so the first becomes Show1. LevelScene looks up the
    /// holder by that id.
    /// </summary>
    private Decoration ReadDecoration(Markup element, int index)
    {
        var values = new Attributes(element, new Scope(), tools.Random);
        var holder = values.Text("holder", "");
        // A decoration that has a holder but no movement gets Still, which is not null and has no
        // tweens, so it can hang under its holder as a mesh of its own.
        var movement = Movement.Read(values) ?? (holder == "" ? null : Movement.Still);
        values.ExpectAllRead();
        return new Decoration($"Show{index + 1}", new[] { new ModelMaker(book, tools).Make("show", element) }.Merge(), movement, holder);
    }

    private RankSign ReadSign(Markup element)
    {
        var values = new Attributes(element, new Scope(), tools.Random);
        if (!isBig) throw new RecipeException(element.Place, "only a big level has a sign");
        var sign = new RankSign(
            new[] { new ModelMaker(book, tools).Make("sign", element) }.Merge(), values.Vector("at", Vector3.Zero),
            values.Number("turn", 0));
        values.ExpectAllRead();
        return sign;
    }

    private Stage ReadStage(Markup element)
    {
        var values = new Attributes(element, new Scope(), tools.Random);
        var pieces = element.Children.Where(child => child.Name == "piece").Select(ReadPiece).ToList();
        if (pieces.Count == 0) throw new RecipeException(element.Place, "there are no pieces here");
        // The first piece's letter names the stage, so B01 makes stage B; LevelRules refuses
        // pieces with another letter. This stage is not in the list yet, so the count is its
        // index, 0 for the first.
        var stage = new Stage(
            pieces[0].Id[..1], stages.Count, pieces, values.Vector("camera", new Vector3(0, isBig ? 4.7f : 4.2f, -9.4f)),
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
        // Accepts A1 or A01, but not a01, A or A001.
        var isName = id.Length is 2 or 3 && char.IsAsciiLetterUpper(id[0]) && id[1..].All(char.IsAsciiDigit);
        if (!isName) throw values.Wrong("id", "should be a letter and a number");

        var (group, movement) = (values.Text("group"), Movement.Read(values));
        var node = new ModelMaker(book, tools).Make(id, element);
        // A piece with a group takes its shape from the merged pieces of that earlier stage.
        // Otherwise its own node is merged here, before the clocks are taken from the node, so
        // that Solid still has their hands.
        var whole = group is null ? new[] { node }.Merge() : LevelLight.Merge(FindStage(values, group).Pieces);
        if (whole.IsEmpty) throw new RecipeException(element.Place, $"the piece {id} has no shapes");
        var bounds = whole.Bounds();
        var clocks = movement is null ? Clock.TakeFrom(node) : [];
        var solid = AroundMiddle(whole);
        var piece = new Piece
        {
            Id = id,
            Group = group,
            Solid = solid,
            StillSolid = clocks.Count == 0 ? solid : AroundMiddle(new[] { node }.Merge()),
            Clocks = clocks,
            Bounds = bounds,
            Opener = ReadOpener(values),
            From = ReadSides(values, "from"),
            FirstSide = ReadSides(values, "from", most: 1),
            Away = ReadSides(values, "away"),
            After = values.Text("after")?.Split(' ') ?? [],
            Joins = values.Text("joins")?.Split(' ') ?? [],
            Movement = movement,
        };
        values.ExpectAllRead();
        return piece;

        Solid AroundMiddle(Solid standing)
        {
            // Both solids move by the middle of the same bounds, those of the whole piece. If
            // StillSolid used bounds of its own, it would no longer line up with Solid.
            var own = new Solid();
            own.Append(standing, Matrix4x4.CreateTranslation(-Piece.MiddleOf(bounds)), Vector3.One);
            return own;
        }
    }

    private int ReadOpener(Attributes values)
    {
        // 0 means that the piece is open from the start, which LevelRules relies on. Otherwise the
        // result is the number of the level that opens it.
        if (values.Text("lockedBy") is not { } name) return 0;
        if (!isBig) throw values.Wrong("lockedBy", "is for big levels only");
        var isLevel = LevelFiles.Find(tools.Content, name) is not null;
        return isLevel && LevelFiles.ReadNumbers(tools.Content).TryGetValue(name, out var id)
            ? id
            : throw values.Wrong("lockedBy", "is no level");
    }

    /// <summary>
    /// The stage being read is not in the list yet, so a piece can't name its own stage or a later
    /// one.
    /// </summary>
    private Stage FindStage(Attributes values, string group) =>
        stages.Find(stage => stage.Id == group) ?? throw values.Wrong("group", "should be the letter of an earlier stage");

    private static Side ReadSides(Attributes values, string name, int most = 4)
    {
        // Enum.TryParse joins names parted by commas into flags: "left front" gives Left and Front
        // together, and with most at 1 just Left. A missing attribute gives None.
        var names = values.Text(name)?.Split(' ') ?? [nameof(Side.None)];
        if (Enum.TryParse<Side>(string.Join(',', names.Take(most)), ignoreCase: true, out var sides)) return sides;
        throw values.Wrong(name, "should be some of front, left, back, right");
    }
}
