using System.Numerics;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Light;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Finds which pieces hide the place of another from a side, when they were put in first.</summary>
internal sealed class PieceCovers(Level level)
{
    private readonly Dictionary<string, TriangleTree> trees =
        level.Pieces.ToDictionary(piece => piece.Id, piece => LevelLight.Merge([piece]).ToTree());

    private readonly Dictionary<Piece, HashSet<Piece>> before =
        level.Pieces.ToDictionary(piece => piece, piece => level.Before(piece).ToHashSet());

    /// <param name="points">What should be in sight, with its weight.</param>
    /// <param name="enough">The share of it that has to stay in sight.</param>
    public IReadOnlyList<string> Find(
        Piece piece, Side side, IReadOnlyList<(Vector3 Point, float Weight)> points, Vector3 towardsViewer, float enough)
    {
        var rivals = RivalsOf(piece, side);
        var hiders = points.Select(point => rivals.FindAll(other => trees[other.Id].IsBlocked(point.Point, towardsViewer, 8))).ToList();
        var covers = new List<string>();
        while (Hidden().Sum(point => point.Weight) > points.Sum(point => point.Weight) * (1 - enough))
        {
            var worst = Hidden().SelectMany(point => point.By.Select(other => (other.Id, point.Weight))).GroupBy(pair => pair.Id)
                .MaxBy(group => group.Sum(pair => pair.Weight))!.Key;
            covers.Add(worst);
            foreach (var by in hiders) by.RemoveAll(other => other.Id == worst);
        }

        return covers;

        IEnumerable<(float Weight, List<Piece> By)> Hidden() =>
            points.Zip(hiders, (point, by) => (point.Weight, by)).Where(point => point.by.Count > 0);
    }

    /// <summary>Those that may stand while the piece is missing, and don't vanish from that side.</summary>
    private List<Piece> RivalsOf(Piece piece, Side side)
    {
        var stage = level.Stages.First(stage => stage.Pieces.Contains(piece));
        return [.. stage.Pieces.Where(other =>
            other != piece && !other.Away.HasFlag(side) && !before[piece].Contains(other) && !before[other].Contains(piece))];
    }
}
