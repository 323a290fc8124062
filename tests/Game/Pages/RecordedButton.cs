using System.Text.RegularExpressions;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Tests.Records;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Pages;

/// <summary>A button whose outcome is recorded.</summary>
/// <param name="Page">The panel; the records of event pages don't name it.</param>
/// <param name="Way">The steps on the page. The last one is the button.</param>
/// <param name="Outcome">What a press does.</param>
internal sealed partial record RecordedButton(string Page, string[] Way, string Outcome)
{
    private static readonly Lazy<ILookup<string, RecordedButton>> ofPanels = new(() => Directory
        .EnumerateFiles(RecordFile.PathOf("Game/Records/Panels"), "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        .Where(file => Path.GetFileName(file) is not ("BackKey.txt" or "Newcomer.txt" or "OtherChannel.txt"))
        .SelectMany(file => In(new(file))).ToLookup(button => button.Page));

    /// <summary>Those of all panels, by the names of these.</summary>
    public static ILookup<string, RecordedButton> OfPanels => ofPanels.Value;

    /// <summary>Whether it sends, gains or spends something.</summary>
    public bool IsSending => Sending().IsMatch(Outcome);

    /// <summary>Whether it gains or spends something.</summary>
    public bool IsDeal => Deal().IsMatch(Outcome);

    /// <summary>Whether it shows only when a list is moved.</summary>
    public bool MovesList => Way.Any(step => ListStep.Parse(step) is not null);

    /// <summary>The dialogs that it opens, each with the first button there that sells or gives something.</summary>
    public IEnumerable<RecordedButton> Offers =>
        from opened in Opening().Matches(Outcome)
        let panel = opened.Groups[1].Value
        where PanelTable.Of(Enum.Parse<GameState>(panel))?.Traits.HasFlag(PanelTraits.Screen) == false
        from button in OfPanels[panel].Where(button => button.IsDeal || Payment().IsMatch(button.Outcome)).Take(1)
        select button;

    public static IEnumerable<RecordedButton> OfEvent(OverallActivityType kind) => In(new($"Game/Records/EventPages/{kind}.txt"));

    public bool Closes(GameState panel) => Outcome.Contains($"closes {panel}", StringComparison.Ordinal);

    private static IEnumerable<RecordedButton> In(RecordFile record) =>
        from line in record.Read()
        let place = Place().Match(line.Key)
        where place.Success
        select new RecordedButton(
            place.Groups[1].Value.TrimEnd(), [.. place.Groups[2].Captures.Select(step => step.Value)], line.Value);

    /// <summary>Other states of a button, such as "again", have their words at the end.</summary>
    [GeneratedRegex(@"^([^\[]*)(?:\[([^\]]+)\] ?)+(?<! )$")]
    private static partial Regex Place();

    [GeneratedRegex(@"(^|; )(asks (?!"")|[+-]\d)")]
    private static partial Regex Sending();

    [GeneratedRegex(@"(^|; )[+-]\d+ \w")]
    private static partial Regex Deal();

    [GeneratedRegex("(^|; )asks to pay")]
    private static partial Regex Payment();

    [GeneratedRegex(@"(?:^|; )opens ([A-Za-z]\w+) ")]
    private static partial Regex Opening();
}
