using System.Text.RegularExpressions;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Pages;

/// <summary>The ways to buttons of which the records tell that they send, gain or spend something.</summary>
internal static partial class RecordedWays
{
    /// <param name="page">What stands before the names of the buttons.</param>
    public static IEnumerable<string[]> In(RecordFile record, string page) =>
        from line in record.Read()
        where Sending().IsMatch(line.Value)
        let way = Way().Match(line.Key)
        where way.Success && way.Groups[1].Value.TrimEnd() == page
        select way.Groups[2].Captures.Select(step => step.Value).ToArray();

    /// <summary>Other states of a button, such as "again", have their words at the end.</summary>
    [GeneratedRegex(@"^([^\[]*)(?:\[([^\]]+)\] ?)+(?<! )$")]
    private static partial Regex Way();

    [GeneratedRegex(@"(^|; )(asks (?!"")|[+-]\d)")]
    private static partial Regex Sending();
}
