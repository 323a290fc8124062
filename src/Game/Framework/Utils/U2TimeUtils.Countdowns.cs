using System.Globalization;

namespace Brenvale.Game.Framework;

/// <summary>Formats a remaining time in its two largest units.</summary>
public static partial class U2TimeUtils
{
    /// <summary>The countdown of most screens; <paramref name="colon"/> asks for the short form that needs no translation.</summary>
    public static string CommonTimeFormat(long totalSeconds, bool colon = false)
    {
        var left = TimeSpan.FromSeconds(totalSeconds);
        var (day, hour, minute) = colon ? (" d ", " h ", " m") : (Word(TextId.Days), Word(TextId.Hours), Word(TextId.Minutes));
        if (left.Days >= 1) return $"{left.Days}{day}{left.Hours}{hour}".TrimEnd();
        if (left.Hours >= 1) return $"{left.Hours}{hour}{left.Minutes}{minute}";
        if (left.Minutes < 1 && left.Seconds < 0) return "";
        if (colon) return $"{left.Minutes:D2}:{left.Seconds:D2}";
        var seconds = string.Format(CultureInfo.InvariantCulture, Word(TextId.Seconds), left.Seconds);
        var gap = hour.EndsWith(' ') ? " " : "";
        return left.Minutes >= 1 ? $"{left.Minutes}{minute}{gap}{seconds}" : seconds;
    }

    /// <summary>"Time left: 2 d 5 h"; empty when it is over.</summary>
    public static string TimeLeft(TimeSpan left) =>
        left < TimeSpan.Zero ? "" : Texts.Get(TextId.TimeLeft) + CommonTimeFormat((long)left.TotalSeconds);

    /// <summary>Never shows negative minutes.</summary>
    public static string CommonTimeFormat2(long totalMinutes)
    {
        var left = TimeSpan.FromMinutes(totalMinutes);
        if (left.Days >= 1) return $"{left.Days}{Word(TextId.Days)}{left.Hours}{Word(TextId.Hours)}";
        var minutes = $"{Math.Max(left.Minutes, 0)}{Word(TextId.Minutes)}";
        if (left.Hours < 1) return minutes;
        return $"{left.Hours}{Word(TextId.Hours)}" + (left.Minutes < 1 ? "" : minutes);
    }

    /// <summary>An amount of time that stands still, without zero seconds: "25 m", "1 m 30 s".</summary>
    public static string Amount(int seconds) =>
        seconds >= 60 && seconds % 60 == 0 ? CommonTimeFormat2(seconds / 60).TrimEnd() : CommonTimeFormat(seconds);

    /// <summary>Time that the player gains: "+25 m".</summary>
    public static string ExtraTime(int seconds) => $"+{Amount(seconds)}";

    /// <summary>Like a clock, days aside: for a countdown of less than a day that shows its seconds.</summary>
    public static string Clock(long totalSeconds)
    {
        var left = TimeSpan.FromSeconds(totalSeconds);
        if (left.Days >= 1) return $"{left.Days} d {left.Hours} h";
        if (left.Minutes < 1 && left.Seconds < 0) return "";
        var hours = left.Hours >= 1 ? left.Hours.ToString(CultureInfo.InvariantCulture) : "00";
        return $"{hours}:{left.Minutes:D2}:{left.Seconds:D2}";
    }

    /// <summary>Units bring the spaces around them, as Japanese has none.</summary>
    private static string Word(int id) => Texts.Get(id);
}
