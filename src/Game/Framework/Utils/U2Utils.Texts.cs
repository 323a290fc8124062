using System.Collections;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Brenvale.Game.Framework;

/// <summary>String helpers for display and for saves.</summary>
public static partial class U2Utils
{
    private const char NoBreakSpace = '\u00A0';
    private const char WideSpace = '\u3000';
    private const int WideFormOffset = 0xFEE0;

    public static string Join(IEnumerable arr, string join) => string.Join(join, arr.Cast<object?>());

    /// <summary>The path of a URL: "/a/b".</summary>
    public static string GetUrlPath(string url) =>
        string.Concat(url.Split('/', StringSplitOptions.RemoveEmptyEntries).Skip(2).Select(part => "/" + part));

    /// <summary>Replaces spaces by no-break spaces.</summary>
    public static string ReplaceSpace(string info) => info.Replace(' ', NoBreakSpace);

    /// <summary>Converts full-width characters to half-width.</summary>
    public static string ToDBC(string input) => string.Create(input.Length, input, static (text, input) =>
    {
        for (var i = 0; i < text.Length; i++)
        {
            text[i] = input[i] switch
            {
                WideSpace => ' ',
                >= '\uFF01' and <= '\uFF5E' and var wide => (char)(wide - WideFormOffset),
                var other => other,
            };
        }
    });

    /// <summary>Takes out emoji, dingbats and characters that no font has.</summary>
    public static string FilterEmoji(string str) => Emoji().Replace(str, "");

    public static bool IsFilterEmoji(string str) => Emoji().IsMatch(str);

    /// <summary>Hours, minutes and seconds as a clock shows them; a dash for what is no time.</summary>
    public static string HumanTime(float secs, bool showMilliseconds, bool showZeroHours)
    {
        if (!(secs > TimeSpan.MinValue.TotalSeconds && secs < TimeSpan.MaxValue.TotalSeconds)) return "-";

        var time = TimeSpan.FromMilliseconds(Math.Round(secs * 1000.0, MidpointRounding.AwayFromZero));
        var hours = (int)time.TotalHours;
        return (hours > 0 || showZeroHours ? $"{hours:D2}:" : "")
            + $"{time.Minutes:D2}:{time.Seconds:D2}"
            + (showMilliseconds ? $".{time.Milliseconds / 10:D2}" : "");
    }

    public static string FileSizeString(long length)
    {
        const double step = 1024;
        if (length < step) return $"{length} Bytes";
        var (size, unit) = length switch
        {
            >= 1 << 30 => (length / step / step / step, "GB"),
            >= 1 << 20 => (length / step / step, "MB"),
            _ => (length / step, "KB"),
        };
        return string.Create(CultureInfo.InvariantCulture, $"{Math.Round(size, 2)} {unit}");
    }

    /// <summary>The first number in a price such as "US$1,234.50"; 0 when there is none.</summary>
    public static float GetPriceFilterStr(string priceStr) => float.TryParse(
        Price().Match(priceStr).Value, NumberStyles.AllowDecimalPoint | NumberStyles.AllowThousands,
            CultureInfo.InvariantCulture, out var price) ? price : 0;

    /// <summary>The form in which saves keep a map: "3_x,7_y".</summary>
    public static string DicToString(Dictionary<int, string> dic) => string.Join(',', dic.Select(entry => $"{entry.Key}_{entry.Value}"));

    /// <summary>Reads what <see cref="DicToString"/> wrote of values that have two parts, and skips all others.</summary>
    public static Dictionary<int, string> StringToDic(string str) =>
        ReadPairs(str).Where(parts => parts.Length == 3).ToDictionary(KeyOf, parts => $"{parts[1]}_{parts[2]}");

    /// <summary>Reads what <see cref="DicToString"/> wrote, and of each value its first part.</summary>
    public static Dictionary<int, string> StringToDictWithStr(string str) =>
        ReadPairs(str).Where(parts => parts.Length >= 2).ToDictionary(KeyOf, parts => parts[1]);

    private static IEnumerable<string[]> ReadPairs(string text) => text.Split(',').Select(item => item.Split('_'));

    private static int KeyOf(string[] parts) => int.Parse(parts[0], CultureInfo.InvariantCulture);

    [GeneratedRegex(@"[\p{Cs}\p{Co}\p{Cn}\u2702-\u27B0]")]
    private static partial Regex Emoji();

    [GeneratedRegex(@"[\d,.]+")]
    private static partial Regex Price();
}
