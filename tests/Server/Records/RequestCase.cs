using System.Globalization;

namespace Brenvale.Server.Tests.Records;

/// <summary>A request as a record names it: "gacha/buyItem {"id":2} after gacha/hunchItem {"type":1} on day 12".</summary>
/// <param name="Before">What the player has sent just before, or empty.</param>
/// <param name="Day">The days since the start of many events.</param>
internal sealed record RequestCase(string Path, string Json, string Before, int Day)
{
    private const string After = " after ", OnDay = " on day ";

    public static RequestCase Parse(string text)
    {
        var (rest, day) = Split(text, OnDay);
        var (request, before) = Split(rest, After);
        var (path, json) = Split(request, " {");
        return new(path, "{" + json, before, day == "" ? 0 : int.Parse(day, CultureInfo.InvariantCulture));
    }

    /// <summary>The earlier request as a case of its own; null without one.</summary>
    public RequestCase? First() => Before == "" ? null : Parse(Before);

    public override string ToString() => $"{Path} {Json}{(Before == "" ? "" : After + Before)}{(Day == 0 ? "" : $"{OnDay}{Day}")}";

    private static (string, string) Split(string text, string by) =>
        text.IndexOf(by, StringComparison.Ordinal) is >= 0 and var place ? (text[..place], text[(place + by.Length)..]) : (text, "");
}
