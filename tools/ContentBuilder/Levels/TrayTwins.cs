using System.Numerics;
using Brenvale.ContentBuilder.Models.Studio;
using Brenvale.ContentBuilder.Pictures;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>
/// Finds tray pictures that a player can hardly tell apart. Each fits its own slot only, so the player would have to guess. Pictures
/// that differ only in the colour of a few spots count as alike.
/// </summary>
internal static class TrayTwins
{
    private const float SameSize = 0.12f;
    private const float MostGrowth = 1.3f;
    private const float MostShade = 1.5f;

    /// <summary>Two pictures have the same light and dark places while no part differs by more, of 255.</summary>
    private const float SameLook = 12;

    /// <summary>The mean difference of a colour channel from which on a piece is known by its paint.</summary>
    private const float SamePaint = 11;

    private static readonly Vector2 TrayCell = new(120, 136);

    /// <exception cref="InvalidDataException">Two pictures look the same.</exception>
    public static void Check(IReadOnlyList<(Piece Piece, Photo Photo)> pictures)
    {
        var twins = pictures.SelectMany((a, index) => pictures.Skip(index + 1)
            .Where(b => b.Piece.Id[0] == a.Piece.Id[0] && AreAlike(a.Photo, b.Photo)).Select(b => $"{a.Piece.Id} and {b.Piece.Id}"))
            .ToList();
        if (twins.Count == 0) return;
        throw new InvalidDataException(
            $"the tray pictures {string.Join(", ", twins)} can't be told apart; give one another shape, or make them one piece");
    }

    /// <summary>The tray fits every picture into its cell, so that a roof and a smaller one may look the same there.</summary>
    public static float ScaleInTray(Photo photo)
    {
        var fit = TrayCell / SizeOf(photo);
        return MathF.Min(MostGrowth, MathF.Min(fit.X, fit.Y));
    }

    private static Vector2 SizeOf(Photo photo) => new Vector2(photo.Width, photo.Height) / ShotReader.Fineness;

    private static bool AreAlike(Photo a, Photo b)
    {
        var (sizeA, sizeB) = (SizeOf(a) * ScaleInTray(a), SizeOf(b) * ScaleInTray(b));
        if (!IsNear(sizeA.X, sizeB.X) || !IsNear(sizeA.Y, sizeB.Y)) return false;

        // Of two equal walls, the one on the shaded side is only a little darker.
        var (one, other) = (PictureCell.Divide(a), PictureCell.Divide(b));
        var light = Math.Clamp(one.Sum(cell => cell.Brightness) / other.Sum(cell => cell.Brightness), 1 / MostShade, MostShade);
        var pairs = one.Zip(other, (x, y) => (One: x, Other: y.Lit(light))).ToList();
        return pairs.TrueForAll(pair => pair.One.ShapeDifference(pair.Other) < SameLook)
            && pairs.Sum(pair => pair.One.PaintDifference(pair.Other)) < SamePaint * pairs.Sum(pair => pair.One.Opacity) / byte.MaxValue;
    }

    private static bool IsNear(float a, float b) => Math.Abs(a - b) <= SameSize * Math.Max(a, b);
}
