using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Light;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Bakes the light of a level: once for the finished model, once for each piece among those that stand before it.</summary>
internal static class LevelLight
{
    /// <summary>The finished model in the light of all its neighbours, each piece around its own middle.</summary>
    public static Dictionary<string, Solid> BakeFinished(Level level, LevelTree tree) => level.Parts.ToDictionary(
        piece => piece.Id, piece => Bake(piece, piece.StillSolid, tree.Whole, tree.Rays, staysWhole: piece.Movement is not null));

    /// <summary>Each piece as it lies in the tray and stands in its slot: a missing neighbour throws no shade on it.</summary>
    public static void BakePieces(Level level, LevelTree tree, IReadOnlyDictionary<string, Solid> finished)
    {
        // A whole level on the board of a big one stands free, so its light is that of the finished model.
        var baked = level.Pieces.Select(piece => (piece, piece.Opener > 0 ? finished[piece.Id] : BakeAlone(level, tree, piece))).ToList();
        foreach (var (piece, solid) in baked) piece.Solid = WithOneMaterial(solid);
    }

    public static Solid Merge(IEnumerable<Piece> pieces, params Solid[] others)
    {
        var (whole, all) = (new Solid(), pieces.ToList());
        whole.Corners.Capacity = all.Sum(piece => piece.Solid.Corners.Count) + others.Sum(other => other.Corners.Count);
        foreach (var piece in all) whole.Append(piece.Solid, piece.Place, Vector3.One);
        foreach (var other in others) whole.Append(other, Matrix4x4.Identity, Vector3.One);
        return whole;
    }

    private static Solid BakeAlone(Level level, LevelTree tree, Piece piece) =>
        Bake(piece, piece.Solid, tree.Only(level.Before(piece).Append(piece), hasGround: true), tree.Rays, staysWhole: true);

    private static Solid Bake(Piece piece, Solid solid, TriangleTree around, RayMemory rays, bool staysWhole)
    {
        var (standing, own) = (new Solid(), new Solid());
        standing.Append(solid, piece.Place, Vector3.One);
        own.Append(LightBaker.Bake(standing, around, staysWhole, rays), Matrix4x4.CreateTranslation(-piece.Middle), Vector3.One);
        return own;
    }

    // The play lays a ghost's material over single pieces and gives them one back. Lamps go on when the model is finished.
    private static Solid WithOneMaterial(Solid solid)
    {
        var plain = new Solid();
        plain.Corners.AddRange(solid.Corners);
        foreach (var triangles in solid.Triangles.Values) plain.ListOf(Solid.Paint).AddRange(triangles);
        return plain;
    }
}
