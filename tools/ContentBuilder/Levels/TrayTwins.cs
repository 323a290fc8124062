using Brenvale.ContentBuilder.Models.Studio;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Finds tray pictures that a player can't tell apart. Each fits its own slot only, so the player would have to guess.</summary>
internal static class TrayTwins
{
    private const int Grid = 24;
    private const float SameSize = 0.03f;

    /// <summary>The mean difference of a colour channel, 0 to 255, below which two pictures look the same.</summary>
    private const float SameLook = 5;

    /// <exception cref="InvalidDataException">Two pictures look the same.</exception>
    public static void Check(IReadOnlyList<(Piece Piece, Photo Photo)> pictures)
    {
        var twins = pictures.SelectMany((a, index) => pictures.Skip(index + 1)
            .Where(b => b.Piece.Id[0] == a.Piece.Id[0] && AreAlike(a.Photo, b.Photo)).Select(b => $"{a.Piece.Id} and {b.Piece.Id}"))
            .ToList();
        if (twins.Count == 0) return;
        throw new InvalidDataException($"the tray pictures {string.Join(", ", twins)} can't be told apart; change one or join them");
    }

    private static bool AreAlike(Photo a, Photo b)
    {
        if (!IsNear(a.Width, b.Width) || !IsNear(a.Height, b.Height)) return false;

        // Of two equal walls, the one on the shaded side is only darker.
        var (one, other) = (Thumbnail(a), Thumbnail(b));
        var light = one.Sum() / other.Sum();
        return one.Zip(other, (x, y) => MathF.Abs(x - y * light)).Average() < SameLook;
    }

    private static bool IsNear(int a, int b) => Math.Abs(a - b) <= SameSize * Math.Max(a, b);

    private static float[] Thumbnail(Photo photo)
    {
        var cells = new float[Grid * Grid * 4];
        var weight = (float)Grid * Grid / (photo.Width * photo.Height);
        for (var i = 0; i < photo.Pixels.Length; i++)
        {
            var (y, x) = Math.DivRem(i / 4, photo.Width);
            cells[(y * Grid / photo.Height * Grid + x * Grid / photo.Width) * 4 + i % 4] += photo.Pixels[i] * weight;
        }

        return cells;
    }
}
