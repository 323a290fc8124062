using System.Globalization;

namespace Brenvale.Protocol;

/// <summary>An activity whose kit and character earn tokens.</summary>
/// <param name="chaId">0 for none.</param>
public sealed record LimitedCollectActivityData(int type, int kitId, int chaId)
{
    /// <summary>Reads "type,kit,character" joined by "|"; a field that is missing or no number is 0.</summary>
    public static List<LimitedCollectActivityData> Parse(string? text) => string.IsNullOrEmpty(text)
        ? []
        : [.. text.Split('|').Select(entry => entry.Split(','))
        .Select(at => new LimitedCollectActivityData(Number(at, 0), Number(at, 1), Number(at, 2)))];

    private static int Number(string[] fields, int index) =>
        int.TryParse(fields.ElementAtOrDefault(index), CultureInfo.InvariantCulture, out var number) ? number : 0;
}
