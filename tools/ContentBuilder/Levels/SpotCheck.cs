using System.Globalization;
using System.Numerics;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Models.Studio;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>
/// Tells whoever writes levels how far a player gets who never looks: each piece is dropped at the same five spots from the front, in the
/// middle of its stage and half-way to the corners.
/// </summary>
internal static class SpotCheck
{
    private const float MostDrops = 1 / 3f;

    /// <summary>A piece that goes in at so many spots is named, since it needs no thought.</summary>
    private const int Easy = 3;

    private static readonly Vector2[] Spots = [new(0, 0), new(-0.5f, -0.5f), new(0.5f, -0.5f), new(-0.5f, 0.5f), new(0.5f, 0.5f)];

    public static int Run(string[] recipes)
    {
        var lines = new string[recipes.Length];
        Parallel.For(0, recipes.Length, i => lines[i] = Describe(Path.GetFullPath(recipes[i])));
        foreach (var line in lines) Console.WriteLine(line);
        return 0;
    }

    private static string Describe(string recipe)
    {
        try
        {
            var level = LevelReader.Read(ContentFolder.Above(recipe), recipe);
            Sides.Choose(level, new LevelTree(level));
            return Describe(level, [.. level.Stages.SelectMany(stage => Drop(level, stage))]);
        }
        catch (RecipeException error)
        {
            return error.ToProblem().ToString();
        }
    }

    private static string Describe(Level level, List<(string Id, int Hits)> pieces)
    {
        var share = pieces.Average(piece => piece.Hits) / Spots.Length;
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{level.Name}: {share * 100:0} % of the drops hit{(share > MostDrops ? ", too many" : "")}; "
                + $"{pieces.Count(piece => piece.Hits > 0)} of {pieces.Count} pieces go in somewhere; "
                + $"easiest: {string.Join(' ', pieces.Where(piece => piece.Hits >= Easy).Select(piece => piece.Id))}");
    }

    /// <summary>At how many of the spots each piece of a stage goes in.</summary>
    private static IEnumerable<(string Id, int Hits)> Drop(Level level, Stage stage)
    {
        var (view, first) = (View.From(stage.CameraAngles.X, 0, 1), LevelFootprint.FirstOf(stage));
        var corners = LevelLight.Merge(stage.Pieces).Corners.ConvertAll(corner => view.Project(corner.Position));
        var min = new Vector2(corners.Min(corner => corner.X), corners.Min(corner => corner.Y));
        var max = new Vector2(corners.Max(corner => corner.X), corners.Max(corner => corner.Y));
        var spots = Spots.Select(spot => (min + max) / 2 + spot * (max - min) / 2).ToList();
        return stage.Pieces.Select(piece =>
        {
            var (size, isOpen) = (SlotSize.Of(level, piece, first), (piece.From | piece.OpenFrom).HasFlag(Side.Front));
            return (piece.Id, isOpen ? spots.Count(spot => IsHit(piece.Middle, size, spot, view)) : 0);
        });
    }

    /// <summary>Whether the line of sight through a spot of the picture meets the box.</summary>
    private static bool IsHit(Vector3 middle, Vector3 size, Vector2 spot, in View view)
    {
        var start = Vector3.Transform(new Vector3(spot.X, -spot.Y, 0), view.Rotation) - middle;
        var (near, far) = (float.MinValue, float.MaxValue);
        for (var axis = 0; axis < 3; axis++)
        {
            var (way, half) = (-view.Back[axis], size[axis] / 2);
            if (MathF.Abs(way) < 1e-6f)
            {
                if (MathF.Abs(start[axis]) > half) return false;
                continue;
            }

            var (a, b) = ((-half - start[axis]) / way, (half - start[axis]) / way);
            (near, far) = (MathF.Max(near, MathF.Min(a, b)), MathF.Min(far, MathF.Max(a, b)));
        }

        return near <= far;
    }
}
