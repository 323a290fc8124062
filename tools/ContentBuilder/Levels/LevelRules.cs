/*
 * Finds the reasons why a level can't be played through or does not fit its space. Check runs on
 * the level as read and looks at names, stages and sizes, stopping at the first fault. CheckSides
 * needs a LevelTree as well, because it measures how much of a piece can be seen, and is called
 * for one piece at a time.
 */
using System.Numerics;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>What a level must keep to, or nobody could finish it.</summary>
internal static class LevelRules
{
    private const int MostStages = 4;
    private const float SmallestPiece = 0.25f;
    private const float LargestWidth = 2.05f;
    private const float LargestHeight = 2.65f;

    /// <summary>The least share of a piece that has to be seen from each of its sides.</summary>
    private const float LeastSeen = 0.02f;

    /// <exception cref="RecipeException">The level breaks a rule.</exception>
    public static void Check(Level level, MarkupPlace place)
    {
        // The fault lists are lazy, so stages are looked at once the names have no fault, and
        // sizes last. FindCircle depends on that: it needs ids that differ.
        var faults = NameFaults(level).Concat(StageFaults(level)).Concat(level.Pieces.SelectMany(SizeFaults));
        if (faults.FirstOrDefault() is { } fault) throw new RecipeException(place, fault);
    }

    /// <summary>Refuses a side from which the pieces that must stand before a piece hide it.</summary>
    /// <exception cref="InvalidDataException">There is such a side.</exception>
    public static void CheckSides(Level level, LevelTree tree, Piece piece)
    {
        var own = LevelLight.Merge([piece]);
        var before = level.Before(piece).ToList();
        if (before.Count == 0) return;
        // Sides that some earlier piece clears by going away form a group each, and the rest share
        // the group None. With from at front and left, and one earlier piece away at left, Left is
        // tested without that piece and Front with everything.
        foreach (var hiding in Sides.Each(piece.From).GroupBy(side => before.Exists(other => other.Away.HasFlag(side)) ? side : Side.None))
        {
            // For the group None the mask is 0, so all earlier pieces stay in.
            var others = tree.Only(before.Where(other => (other.Away & hiding.Key) == 0), hasGround: false);
            var hidden = hiding.FirstOrDefault(side => Sides.ShareSeen(own, others, level.Stages[0].CameraAngles.X, side) < LeastSeen);
            if (hidden != Side.None)
                throw new InvalidDataException($"the slot {piece.Id} can't be hit from the side {hidden}: it is hidden");
        }
    }

    private static IEnumerable<string> NameFaults(Level level)
    {
        var ids = level.Pieces.Select(piece => piece.Id).ToList();
        foreach (var twice in ids.CountBy(id => id).Where(same => same.Value > 1)) yield return $"there are two pieces {twice.Key}";
        if (ids.Exists(id => id.Length != ids[0].Length)) yield return "all ids of a level must be equally long";
        // Comparing sorted lists catches a missing, an unknown and a repeated id alike.
        if (!level.Tray.Order().SequenceEqual(ids.Order())) yield return "tray should name every piece once";
    }

    private static IEnumerable<string> StageFaults(Level level)
    {
        if (level.Stages.Count > (level.IsBig ? 1 : MostStages))
            yield return $"a level has at most {MostStages} stages, a big one only one";
        if (level.Stages[^1].Id != "A") yield return "the pieces of the last stage must have the letter A";
        if (level.Stages.DistinctBy(stage => stage.Id).Count() < level.Stages.Count) yield return "every stage needs a letter of its own";
        if (level.Pieces.All(piece => piece.Opener > 0)) yield return "at least one piece must be open from the start";
        foreach (var stage in level.Stages)
        {
            if (stage.Pieces.Any(piece => piece.Id[0] != stage.Id[0])) yield return $"all pieces of stage {stage.Id} must have its letter";
            // An earlier stage that no piece has as its group would never get into the model, and
            // one used twice would be there twice.
            if (stage.Id != "A" && level.Pieces.Count(piece => piece.Group == stage.Id) != 1)
                yield return $"stage {stage.Id} must be exactly one piece of a later stage";
            if (FindCircle(stage) is { } circle) yield return circle;
        }
    }

    private static string? FindCircle(Stage stage)
    {
        var placed = new HashSet<string>();
        var left = stage.Pieces.ToList();
        // Each pass takes out the pieces whose forerunners are placed, until a pass takes none.
        // With A02 after A01 and A01 after nothing, both go; if A01 also waits for A02, both stay.
        // An id from another stage is never placed, so it is reported too.
        while (left.RemoveAll(piece => piece.After.All(placed.Contains) && placed.Add(piece.Id)) > 0) { }
        if (left.Count == 0) return null;
        var missing = string.Join(", ", left[0].After.Where(id => !placed.Contains(id)));
        return $"the piece {left[0].Id} waits for {missing}, which never stand before it in its stage";
    }

    private static IEnumerable<string> SizeFaults(Piece piece)
    {
        var (min, max) = piece.Bounds;
        var size = max - min;
        // Width and depth are measured on the piece, but height from the table at 0, so a small
        // piece that stands too high fails as well.
        if (size.X > LargestWidth || size.Z > LargestWidth || max.Y > LargestHeight || min.Y < -0.01f)
            yield return $"the piece {piece.Id} reaches from {min} to {max}; a level is at most 2 wide and deep and 2.6 high";
        // All three measures must be too small: a plate of 1 by 0.1 by 1 passes.
        if (Vector3.LessThanAll(size, new Vector3(SmallestPiece))) yield return $"the piece {piece.Id} is smaller than {SmallestPiece}";
    }
}
