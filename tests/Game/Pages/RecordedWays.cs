using System.Text.RegularExpressions;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Pages;

/// <summary>The ways to recorded buttons, chosen by what these do.</summary>
internal static partial class RecordedWays
{
    /// <summary>The records of all panels.</summary>
    public static IEnumerable<RecordFile> Panels => Directory
        .EnumerateFiles(RecordFile.PathOf("Game/Records/Panels"), "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        .Where(file => Path.GetFileName(file) is not ("BackKey.txt" or "Newcomer.txt"))
        .Select(file => new RecordFile(file));

    /// <summary>The buttons of a page that send, gain or spend something.</summary>
    /// <param name="record">The record.</param>
    /// <param name="page">What stands before the names of the buttons.</param>
    public static IEnumerable<string[]> In(RecordFile record, string page) =>
        In(record, Sending()).Where(button => button.Page == page).Select(button => button.Way);

    /// <summary>The buttons with some kind of outcome.</summary>
    public static IEnumerable<(string Page, string[] Way, string Outcome)> In(RecordFile record, Regex outcome) =>
        from line in record.Read()
        where outcome.IsMatch(line.Value)
        let way = Way().Match(line.Key)
        where way.Success
        select (way.Groups[1].Value.TrimEnd(), way.Groups[2].Captures.Select(step => step.Value).ToArray(), line.Value);

    /// <summary>Whether an outcome gains or spends something.</summary>
    public static bool IsDeal(string outcome) => Deal().IsMatch(outcome);

    /// <summary>Other states of a button, such as "again", have their words at the end.</summary>
    [GeneratedRegex(@"^([^\[]*)(?:\[([^\]]+)\] ?)+(?<! )$")]
    private static partial Regex Way();

    [GeneratedRegex(@"(^|; )(asks (?!"")|[+-]\d)")]
    private static partial Regex Sending();

    [GeneratedRegex(@"(^|; )[+-]\d+ \w")]
    private static partial Regex Deal();
}
