/*
 * Measures, for each ordered pair of pieces in a stage, how much of one's surface lies inside the
 * other, and fails the level if that is too much. Check collects who stands before whom, runs
 * FindIn on each stage and throws one exception with all the faults. FindIn drops pairs by cheap
 * tests first, then counts sample points.
 */
using System.Numerics;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Light;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Finds pieces that stand inside others, such as a tree in a shed. What belongs there waits for its holder.</summary>
internal static class PieceOverlap
{
    /// <summary>
    /// Also the divisor of the share: 43 points inside give 0.269 and pass, 44 give 0.275 and are
    /// reported.
    /// </summary>
    private const int Samples = 160;

    /// <summary>The share of a piece's surface that may lie inside another.</summary>
    private const float Most = 0.27f;

    /// <exception cref="InvalidDataException">There is such a piece.</exception>
    public static void Check(Level level)
    {
        var before = level.Pieces.ToDictionary(piece => piece.Id, piece => level.Before(piece).Select(other => other.Id).ToHashSet());
        var faults = level.Stages.SelectMany(stage => FindIn(stage, before)).ToList();
        if (faults.Count > 0) throw new InvalidDataException(string.Join("; ", faults));
    }

    private static IEnumerable<string> FindIn(Stage stage, Dictionary<string, HashSet<string>> before)
    {
        // Built on first use, so a piece whose box meets no candidate costs no tree, and then
        // shared by all pieces tested against it.
        var insides = stage.Pieces.ToDictionary(piece => piece, piece => new Lazy<SkyLight>(() => new(LevelLight.Merge([piece]).ToTree())));
        foreach (var piece in stage.Pieces)
        {
            var points = new Lazy<(Vector3 Point, Vector3 Normal)[]>(
                () => [.. SurfacePoints.Spread(LevelLight.Merge([piece]), Samples)]);
            foreach (var other in stage.Pieces.Where(other => MayOverlap(piece, other)))
            {
                var share = points.Value.Count(spot => insides[other].Value.IsInside(spot.Point, spot.Normal)) / (float)Samples;
                if (share <= Most) continue;
                yield return $"{share * 100:0} % of the piece {piece.Id} stand inside {other.Id}: move it, join the two, "
                    + $"or allow it by joins=\"{other.Id}\"";
            }
        }

        // Joins is read from the piece whose surface is measured, so it excuses one direction
        // only, while an order between the two excuses both. Boxes that merely touch don't count
        // as overlapping.
        bool MayOverlap(Piece piece, Piece other) => other != piece && !piece.Joins.Contains(other.Id)
            && !before[piece.Id].Contains(other.Id) && !before[other.Id].Contains(piece.Id)
            && Vector3.LessThanAll(other.Bounds.Min, piece.Bounds.Max) && Vector3.GreaterThanAll(other.Bounds.Max, piece.Bounds.Min);
    }
}
