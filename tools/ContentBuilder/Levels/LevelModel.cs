/*
 * Builds the node tree of a level's model from solids whose light is baked. The root gets one node
 * for each piece as played with, then the finished model: a node for each moving thing, the clock
 * hands, and the still rest merged into few meshes by AddStill. Ground and rank sign follow as
 * nodes of their own. LevelLight must have baked the pieces before Make runs, since their solids
 * are taken as they are.
 */
using System.Numerics;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Light;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>The meshes of a level: one a piece for the play, and the finished model in as few as can be.</summary>
internal static class LevelModel
{
    public const string Finished = "Model";
    public const string Ground = "Ground";
    public const string Moving = "_moving";

    // Some room below the number of corners that graphics cards count.
    private const int MostCorners = 60_000;

    public static ModelNode Make(Level level, IReadOnlyDictionary<string, Solid> finished, TriangleTree all)
    {
        var root = new ModelNode("Level" + level.Name);
        // LevelBuilder knows these nodes by the ending _item and leaves them out of the title
        // picture.
        foreach (var piece in level.Pieces)
            root.Children.Add(new ModelNode(piece.Id + "_item") { Position = piece.Middle, Solid = piece.Solid });

        // Finished solids lie around their piece's middle; here they move to their place in the
        // level, where decorations already are.
        var solids = level.Parts.ToDictionary(piece => piece.Id, piece => Standing(piece, finished[piece.Id]));
        foreach (var item in level.Decorations) solids[item.Id] = LightBaker.Bake(item.Solid, all, item.Movement is not null);
        foreach (var (id, movement) in level.Movements)
        {
            root.Children.Add(MovingNode(id, solids[id], movement));
            // What is left in solids becomes the still meshes, so a moving thing must go or it
            // would also stand there motionless.
            solids.Remove(id);
        }

        root.Children.AddRange(level.Clocks.SelectMany(clock => new[] { clock.HourHand, clock.MinuteHand }));
        AddStill(root, level.Ground.IsEmpty ? solids.Values : solids.Values.Prepend(LightBaker.Bake(level.Ground, all)));
        // The ground a second time, baked against itself alone: it has no shade from the pieces,
        // unlike the copy in the still meshes.
        if (!level.Ground.IsEmpty)
            root.Children.Add(new ModelNode(Ground) { Solid = LightBaker.Bake(level.Ground, level.Ground.ToTree()) });
        if (level.Sign is { Solid: var sign })
            root.Children.Add(new ModelNode(RankSign.Node) { Solid = LightBaker.Bake(sign, sign.ToTree()) });
        return root;
    }

    private static ModelNode MovingNode(string id, Solid solid, Movement movement)
    {
        var (min, max) = solid.Bounds();
        // The node sits at the point it turns around, by default the middle of its bounds. The
        // mesh shifts back by as much and so stays in place: with a middle of 2, a corner at 3
        // becomes 1.
        var node = new ModelNode(id + Moving) { Position = movement.Pivot ?? ModelFile.ToGrid((min + max) / 2) };
        node.Solid.Append(solid, Matrix4x4.CreateTranslation(-node.Position), Vector3.One);
        return node;
    }

    private static Solid Standing(Piece piece, Solid solid)
    {
        var standing = new Solid();
        standing.Append(solid, piece.Place, Vector3.One);
        return standing;
    }

    private static void AddStill(ModelNode root, IEnumerable<Solid> solids)
    {
        var node = new ModelNode(Finished + 1);
        foreach (var solid in solids)
        {
            // Solids are not split. After 40,000 and 15,000 corners, one of 10,000 would make
            // 65,000, so it begins Model2.
            if (node.Solid.Corners.Count + solid.Corners.Count > MostCorners)
            {
                root.Children.Add(node);
                node = new ModelNode(Finished
                    + (root.Children.Count(child => child.Name.StartsWith(Finished, StringComparison.Ordinal)) + 1));
            }

            node.Solid.Append(solid, Matrix4x4.Identity, Vector3.One);
        }

        // Added even when empty, so there is always a Model1.
        root.Children.Add(node);
    }
}
