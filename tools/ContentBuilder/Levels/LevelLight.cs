using System.Numerics;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Light;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Bakes the light of a level: once for the finished model, once for each piece among those that stand before it.</summary>
internal static class LevelLight
{
    /// <summary>The finished model in the light of all its neighbours, each piece around its own middle.</summary>
    public static Dictionary<string, Solid> BakeFinished(Level level)
    {
        var tree = Merge(level.Parts).ToTree();
        return level.Parts.ToDictionary(piece => piece.Id, piece => Bake(piece, tree, staysWhole: piece.Spin != Vector3.Zero));
    }

    /// <summary>Each piece as it lies in the tray and stands in its slot: a neighbour that is still missing throws no shade on it.</summary>
    public static void BakePieces(Level level)
    {
        var pieces = level.Pieces.ToDictionary(piece => piece.Id);
        var baked = level.Pieces.Select(piece => (Piece: piece, Solid: Bake(piece, Merge(Before(piece, pieces)).ToTree(), staysWhole: true))).ToList();
        foreach (var (piece, solid) in baked) piece.Solid = WithOneMaterial(solid);
    }

    public static Solid Merge(IEnumerable<Piece> pieces)
    {
        var whole = new Solid();
        foreach (var piece in pieces) whole.Append(piece.Solid, piece.Place, Vector3.One);
        return whole;
    }

    private static HashSet<Piece> Before(Piece piece, Dictionary<string, Piece> pieces)
    {
        var found = new HashSet<Piece> { piece };
        var open = new Queue<Piece>([piece]);
        while (open.TryDequeue(out var next))
        {
            foreach (var earlier in next.After.Select(id => pieces[id]))
            {
                if (found.Add(earlier)) open.Enqueue(earlier);
            }
        }

        return found;
    }

    private static Solid Bake(Piece piece, TriangleTree around, bool staysWhole)
    {
        var standing = new Solid();
        standing.Append(piece.Solid, piece.Place, Vector3.One);
        var own = new Solid();
        own.Append(LightBaker.Bake(standing, around, staysWhole), Matrix4x4.CreateTranslation(-piece.Middle), Vector3.One);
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
