/*
 * Builds the XML scene that the play loads for one level. Write puts the camera, its target and
 * the object Level side by side; under Level, Assembly has the stages to build and Show the
 * finished model. Components refer to other objects by id or by a path such as A/A01_item, so an
 * id and the references to it must change together. Places come from the level's pieces or from
 * the nodes of the model, and mesh paths are made from the names of the objects.
 */
using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using Brenvale.ContentBuilder.Models;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Writes the scene of a level: camera and target, the stages with their slots and pieces, and the finished model.</summary>
internal sealed class LevelScene(Level level, ModelNode model)
{
    private const float FootprintLift = 0.004f;
    private const float HighestTarget = 1.3f;
    private const float ViewerLightStrength = 0.22f;
    private static readonly Vector3 CameraOffset = new(0, 3.4f, -9.4f);

    /// <summary>The finished model is seen around its middle, so that a low one is not left to the buttons at the screen's foot.</summary>
    private Vector3 Target => Vector3.UnitY * (level.IsBig ? HighestTarget : Math.Min(Height * 0.45f, HighestTarget));

    /// <summary>
    /// Solids lie around their own middles, so the middle's height is added again to get the top of
    /// the highest piece above the table.
    /// </summary>
    private float Height => level.Pieces.Max(piece => piece.Middle.Y + piece.Solid.Bounds().Max.Y);

    public XElement Write()
    {
        var scene = new XElement(
            "scene",
            Camera(),
            Item("object", "Target", Target),
            new XElement("object", new XAttribute("id", "Level"), Config(), Assembly(), Show()));
        return scene;
    }

    private static XElement Item(string kind, string id, Vector3 place) =>
        new(kind, new XAttribute("id", id), new XAttribute("pos", Text(place)));

    /// <summary>
    /// The invariant culture keeps the decimal point on any machine; with a decimal comma, 3.4
    /// would be written as 3,4. At most four decimals are kept.
    /// </summary>
    private static string Text(Vector3 vector) =>
        string.Create(CultureInfo.InvariantCulture, $"{vector.X:0.####} {vector.Y:0.####} {vector.Z:0.####}");

    private static string Text(float number) => number.ToString("0.####", CultureInfo.InvariantCulture);

    /// <summary>A component of the play with its values.</summary>
    private static XElement Part(string component, params (string Name, object Value)[] values) =>
        new(component, values.Select(value => new XAttribute(value.Name, value.Value)));

    private XElement Camera()
    {
        // The camera moves up and down with the target. For a model 2 high the target is at 0.9
        // and the camera at 4.3. The pitch of 20 degrees belongs to the offset, as 9.4 times the
        // tangent of 20 degrees is about 3.4; if one changes, the camera no longer looks at the
        // target.
        var camera = Item("camera", "Main Camera", Target + CameraOffset);
        camera.Add(new XAttribute("angles", "20 0 0"), new XAttribute("fieldOfView", 30), new XAttribute("clear", "Table"));
        camera.Add(Part(
            "SLCameraControl", ("cameraCam", "Main Camera"), ("camOrigin", "Main Camera"), ("target", "Target"), ("puzzleObj", "Assembly"),
            ("puzzleFinishObj", "Show"), ("puzzleFinishColor", "#FFF1DC"), ("minDistance", 4)));
        return camera;
    }

    private static XElement Config() => Part(
        "PuzzleConfig", ("puzzleObj", "Assembly"), ("puzzleEffectObj", "Show"), ("currentCameraController", "Main Camera"),
        ("fadeInColor", "#FFF6E6"), ("fadeOutColor", "#FFF6E600"), ("fadeInTime", "0.9"), ("easeIn", "InQuart"), ("delay", "0.05"));

    /// <summary>
    /// Previews and Ground may be null, and XElement leaves out null content, so no empty object is
    /// written for them.
    /// </summary>
    private XElement Assembly() =>
        new("object", new XAttribute("id", "Assembly"), RoomLight(), level.Stages.Select(WriteStage), Previews(), Ground());

    /// <summary>While the player builds, the model seems to turn in its room, and the lamp stays with the room.</summary>
    private static XElement RoomLight() => new(
        "object", new XAttribute("id", "RoomLight"), Part("Billboard", ("lockYAxis", "true")), Sun("AssemblySun", 45));

    /// <summary>A weak light from where the viewer stands, so that no side of the finished model lies in the dark.</summary>
    private static XElement ViewerLight() => new(
        "light", new XAttribute("id", "ViewerLight"), new XAttribute("intensity", Text(ViewerLightStrength)),
        new XAttribute("castsShadows", "false"), Part("Billboard"));

    private XElement? Ground() =>
        model.Children.Find(node => node.Name == LevelModel.Ground) is { } ground
            ? Mesh(ground.Name, Vector3.Zero, MaterialsOf(ground))
            : null;

    /// <summary>See-through copies that show where a piece belongs, each under its piece's name.</summary>
    private XElement? Previews()
    {
        // The attribute previews of the recipe is both the switch and the id of the object: empty
        // means that there are none.
        if (level.Previews.Length == 0) return null;
        // A copy has the name of its piece's item, so Mesh gives it the same mesh and just the
        // material differs. It stands at the piece's place in the whole model, not relative to a
        // stage.
        var copies = level.Pieces.Select(piece => Mesh(piece.Id + "_item", piece.Middle, "Mat/Transparent"));
        return new XElement("object", new XAttribute("id", level.Previews), new XAttribute("active", "false"), copies);
    }

    private static XElement Sun(string id, float yaw) =>
        new("light", new XAttribute("id", id), new XAttribute("pos", "0 5 0"), new XAttribute("angles", $"48 {Text(yaw)} 0"),
            new XAttribute("forcesShadows", "true"));

    private XElement WriteStage(Stage stage)
    {
        var element = new XElement("object", new XAttribute("id", stage.Id));
        element.Add(Part(
            "PuzzleComponentController", ("puzzleIndex", stage.Index), ("auToCaulateCount", "false"),
                ("cameraPos", Text(stage.CameraPlace)),
            ("cameraRotate", Text(stage.CameraAngles)), ("cameraSize", Text(stage.CameraSize))));
        var (first, middle) = (LevelFootprint.FirstOf(stage), MiddleOf(stage));
        foreach (var piece in stage.Pieces)
        {
            // Slot and item get the same place, measured from the middle that the stage turns
            // around, so a piece lands exactly on its slot.
            var place = piece.Middle - middle;
            element.Add(Slot(piece, place, first), PieceItem(piece, place));
        }

        element.Add(Footprint(first, first.Middle - middle));
        return element;
    }

    /// <summary>What the player turns: the whole model turns around the table's middle, and an earlier stage around its own.</summary>
    private Vector3 MiddleOf(Stage stage)
    {
        if (stage == level.Stages[^1]) return Vector3.Zero;
        var (low, high) = (stage.Pieces.Select(piece => piece.Bounds.Min), stage.Pieces.Select(piece => piece.Bounds.Max));
        // This is the middle of the box around all pieces, with its height set to 0 so that the
        // stage keeps standing on the table. Corners at (-0.5, 0, 0) and (1.5, 1, 2) give (0.5, 0,
        // 1). Aggregate needs at least one piece, which LevelReader makes sure of.
        return (low.Aggregate(Vector3.Min) + high.Aggregate(Vector3.Max)) / 2 * new Vector3(1, 0, 1);
    }

    private static XElement Footprint(Piece piece, Vector3 place)
    {
        // The small lift keeps the mark from lying in one plane with the surface below. Its height
        // can be used as it is, since the middle of a stage has height 0.
        var mark = Item("model", piece.Id + "_footprint", place with { Y = LevelFootprint.BottomOf(piece) + FootprintLift });
        var outline = LevelFootprint.OutlineOf(piece).Select(corner => $"{Text(corner.X)} {Text(corner.Y)}");
        mark.Add(new XAttribute("sharedMaterials", "Mat/Footprint"), Part("Footprint", ("outline", string.Join(' ', outline))));
        return mark;
    }

    private XElement Slot(Piece piece, Vector3 place, Piece first)
    {
        var slot = Item("object", piece.Id, place);
        var collider = new XElement("BoxCollider", new XAttribute("size", Text(SlotSize.Of(level, piece, first))));
        slot.Add(new XAttribute("layer", "AssemblyLayer"), collider);
        // The sides are written as the number of their combined flags, so the values of Side are
        // part of the scene's format.
        var controller = Part("AssemblyController", ("itemObj", PathOf(piece.Id)), ("direction", (int)piece.From));
        // PathOf takes the stage from the id's first letter. That works because LevelRules lets a
        // piece wait just for pieces of its own stage.
        if (piece.After.Count > 0) controller.Add(new XAttribute("hideObjList", string.Join(", ", piece.After.Select(PathOf))));
        if (piece.OpenFrom != Side.None) controller.Add(Facings(piece.OpenFrom));
        if (piece.Covers.Count > 0) controller.Add(new XElement("coveredSides", piece.Covers.Select(WriteCover)));
        // The name must match the one that Footprint gives to the mark of this stage's first
        // piece.
        if (piece == first) controller.Add(new XAttribute("hideObjFinishList", piece.Id + "_footprint"));
        slot.Add(controller);
        return slot;
    }

    private static XElement WriteCover((Side Side, IReadOnlyList<string> Pieces) cover) =>
        Part("cover", ("side", $"Direction_{cover.Side}"), ("pieces", string.Join(", ", cover.Pieces.Select(PathOf))));

    /// <summary>
    /// A side that is not in the set gets no attribute at all: Left alone gives isLeft and nothing
    /// else.
    /// </summary>
    private static XElement Facings(Side sides) => new("asDirect", Sides.Each(sides).Select(side => new XAttribute("is" + side, "true")));

    // Previews have the same names, so the stage's letter goes before.
    private static string PathOf(string piece) => $"{piece[0]}/{piece}_item";

    private XElement PieceItem(Piece piece, Vector3 place)
    {
        // The suffix is what PathOf and the mesh paths count on, and LevelSheet leaves such nodes
        // out of its picture by it.
        var item = Mesh(piece.Id + "_item", place, "Mat/Paint");
        item.Add(new XAttribute("active", "false"));
        // A piece that stays in place from all sides needs no controller.
        if (piece.Away == Side.None) return item;
        var controller = Part("PuzzleItemController");
        controller.Add(Facings(piece.Away));
        item.Add(controller);
        return item;
    }

    private XElement Show()
    {
        var show = new XElement("object", new XAttribute("id", "Show"), Sun("ShowSun", 38), ViewerLight(),
            new XElement("object", new XAttribute("id", "sky")));
        // The finished model may be split into several nodes that share this beginning of their
        // names. Clock hands, moving parts and the sign are added separately below.
        foreach (var node in model.Children.Where(node => node.Name.StartsWith(LevelModel.Finished, StringComparison.Ordinal)))
        {
            show.Add(Mesh(node.Name, node.Position, MaterialsOf(node)));
        }

        show.Add(level.Clocks.Select(WriteClock));
        // The holder is found or made right before the moving part goes in. Since sky is already
        // there, a holder path that begins with sky leads into it and makes no second one.
        foreach (var (id, movement) in level.Movements) HolderOf(id, show).Add(Moving(id, movement));
        if (level.IsBig) show.Add(ShowCamera.Write());
        // A level with a sign relies on the model having the sign's node; Find would give null
        // otherwise.
        if (level.Sign is { } sign)
            show.Add(sign.Write(Mesh(RankSign.Node, Vector3.Zero, MaterialsOf(model.Children.Find(node => node.Name == RankSign.Node)!))));
        return show;
    }

    private XElement WriteClock(Clock clock)
    {
        // The hands lie at zero inside an object that has the clock's place and rotation, so they
        // turn about the clock's middle. The component finds them by the names of the two meshes
        // below it.
        var item = Item("object", clock.Id, clock.Place);
        item.Add(
            new XAttribute("angles", Text(Angles.Of(clock.Rotation))),
            Part("Time_clock", ("shi", clock.HourHand.Name), ("fen", clock.MinuteHand.Name)),
            Mesh(clock.HourHand.Name, Vector3.Zero, MaterialsOf(clock.HourHand)),
            Mesh(clock.MinuteHand.Name, Vector3.Zero, MaterialsOf(clock.MinuteHand)));
        return item;
    }

    private XElement HolderOf(string id, XElement show)
    {
        // A piece that moves is no decoration, so its path is empty and the result is show itself.
        // For a/b the result is b inside a inside show, and decorations with the same path share
        // these objects.
        var path = level.Decorations.FirstOrDefault(decoration => decoration.Id == id)?.Holder ?? "";
        return path.Split('/', StringSplitOptions.RemoveEmptyEntries).Aggregate(show, FindOrAdd);
    }

    private static XElement FindOrAdd(XElement parent, string name)
    {
        if (parent.Elements().FirstOrDefault(child => (string?)child.Attribute("id") == name) is { } found) return found;
        // Add puts in this very element, as it has no parent yet, so what the caller adds to the
        // result later ends up in the scene.
        var made = new XElement("object", new XAttribute("id", name));
        parent.Add(made);
        return made;
    }

    private XElement Moving(string id, Movement movement)
    {
        // The model must have a node for each movement of the level, named with the movement's id
        // and the ending Moving.
        var node = model.Children.Find(node => node.Name == id + LevelModel.Moving)!;
        var item = Mesh(node.Name, node.Position, MaterialsOf(node));
        // The tweens start from the node's position, or a drifting part would jump to another
        // place. For Still there are none.
        item.Add(movement.Tweens(node.Position));
        return item;
    }

    private static string MaterialsOf(ModelNode node) =>
        string.Join(", ", node.Solid.Triangles.Where(part => part.Value.Count > 0).Select(part => "Mat/" + part.Key));

    private XElement Mesh(string name, Vector3 place, string materials)
    {
        var item = Item("model", name, place);
        // The object's name is also the name of its mesh, so renaming one means renaming the other
        // where the model is made.
        item.Add(new XAttribute("mesh", $"model/Level{level.Name}/{name}"), new XAttribute("sharedMaterials", materials));
        return item;
    }
}
