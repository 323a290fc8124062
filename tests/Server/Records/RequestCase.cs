using System.Globalization;

namespace Brenvale.Server.Tests.Records;

/// <summary>A request as a record names it: "gacha/buyItem {"id":2} after gacha/hunchItem {"type":1} on day 12".</summary>
/// <param name="Before">What the player has sent before, the latest first, or empty.</param>
/// <param name="Day">The days since the start of many events.</param>
internal sealed record RequestCase(string Path, string Json, string Before, int Day)
{
    private const string After = " after ", OnDay = " on day ";

    /// <summary>What the player has sent before, in its order.</summary>
    public IEnumerable<RequestCase> Earlier =>
        Before == "" ? [] : Before.Split(After).Reverse().Select(text => Parse(text) with { Day = Day });

    public string Route => RequestRoutes.RouteOf(Path);

    public static RequestCase Parse(string text)
    {
        var (rest, day) = Split(text, OnDay);
        var (request, before) = Split(rest, After);
        var (path, json) = Split(request, " {");
        return new(path, "{" + json, before, day == "" ? 0 : int.Parse(day, CultureInfo.InvariantCulture));
    }

    public RequestCase AfterAll(IEnumerable<RequestCase> earlier) =>
        this with { Before = string.Join(After, earlier.Reverse().Select(request => $"{request.Path} {request.Json}")) };

    public override string ToString() => $"{Path} {Json}{(Before == "" ? "" : After + Before)}{(Day == 0 ? "" : $"{OnDay}{Day}")}";

    private static (string, string) Split(string text, string by) =>
        text.IndexOf(by, StringComparison.Ordinal) is >= 0 and var place ? (text[..place], text[(place + by.Length)..]) : (text, "");
}
