using System.Globalization;
using System.Text.RegularExpressions;

namespace Brenvale.Game.Tests.Records;

/// <summary>A step on the way to a button: "GoodsList +2" moves that list two windows further, "GoodsList -1" one back.</summary>
internal sealed partial record ListStep(string List, int Windows)
{
    /// <summary>Null when the step is the press of a button.</summary>
    public static ListStep? Parse(string step) => Form().Match(step) is { Success: true } match
        ? new(match.Groups[1].Value, int.Parse(match.Groups[2].Value, CultureInfo.InvariantCulture))
        : null;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{List} {Windows:+0;-0}");

    [GeneratedRegex(@"^(.+) ([+-]\d+)$")]
    private static partial Regex Form();
}
