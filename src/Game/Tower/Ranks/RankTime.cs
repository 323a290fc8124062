using System.Globalization;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Tower;

/// <summary>Writes the time that a player took, in its two largest units.</summary>
internal static class RankTime
{
    /// <param name="milliseconds">As the server tells it; an empty text is no time.</param>
    public static string Format(string milliseconds)
    {
        _ = long.TryParse(milliseconds, CultureInfo.InvariantCulture, out var number);
        var time = TimeSpan.FromMilliseconds(number);
        if (time.Days > 0) return $"{time.Days:00}{Unit(TextId.Days)} {time.Hours:00}{Unit(TextId.Hours)}";
        if (time.Hours > 0) return $"{time.Hours:00}{Unit(TextId.Hours)} {Minutes($"{time.Minutes:00}")}";

        var seconds = Texts.Get(TextId.Seconds, $"{time.Seconds:00}").Replace(" ", "");
        return $"{Minutes(time.Minutes == 0 ? "0" : $"{time.Minutes:00}")} {seconds}";
    }

    private static string Unit(int text) => Texts.Get(text).Trim();

    private static string Minutes(string number) => Texts.Get(TextId.MinutesShort, number);
}
