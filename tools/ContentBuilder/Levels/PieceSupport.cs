namespace Brenvale.ContentBuilder.Levels;

/// <summary>Finds pieces that could be placed before any of those that hold them. What touches nothing may fly, such as a cloud.</summary>
internal static class PieceSupport
{
    /// <summary>How far above the lowest piece of its stage something still stands on the table.</summary>
    private const float TableHeight = 0.05f;

    /// <exception cref="InvalidDataException">There is such a piece.</exception>
    public static void Check(Level level)
    {
        // The pieces of a big level stand on its ground.
        if (level.IsBig) return;
        var faults = level.Stages.SelectMany(stage => FindHanging(level, stage)).ToList();
        if (faults.Count > 0) throw new InvalidDataException(string.Join("; ", faults));
    }

    private static IEnumerable<string> FindHanging(Level level, Stage stage)
    {
        var table = stage.Pieces.Min(LevelFootprint.BottomOf) + TableHeight;
        var cells = stage.Pieces.ToDictionary(piece => piece.Id, SolidCells.Of);
        foreach (var piece in stage.Pieces.Where(piece => LevelFootprint.BottomOf(piece) > table))
        {
            var around = cells[piece.Id].SelectMany(SolidCells.Around).ToHashSet();
            if (level.Before(piece).Any(Holds)) continue;
            var holders = stage.Pieces.Where(other => other != piece && Holds(other)).Select(other => other.Id)
                .Order(StringComparer.Ordinal);
            if (holders.ToList() is { Count: > 0 } ids)
                yield return $"the piece {piece.Id} would hang in the air: its 'after' should name one of {string.Join(", ", ids)}";

            bool Holds(Piece other) => cells.TryGetValue(other.Id, out var own) && own.Overlaps(around);
        }
    }
}
