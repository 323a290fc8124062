using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Tests.Records;

/// <summary>Lets the game show the number of each text in place of its words, so that a record survives another wording.</summary>
internal static partial class NumberedTexts
{
    /// <summary>As the tables write it at the end of a text.</summary>
    private const string Space = @"\u0020";

    /// <summary>Patterns, which no player reads as words.</summary>
    private static readonly int[] kept = [TextId.DayFormat, TextId.ListSeparator, TextId.Percentage, TextId.LabelledValue];

    private static readonly ConcurrentDictionary<string, string> words = new(), numbered = new();

    /// <summary>Adds to each number the first words that players read.</summary>
    public static string Explain(string text) =>
        Number().Replace(text, number => words.TryGetValue(number.Value, out var said) ? $"{number.Value}‹{said}›" : number.Value);

    /// <summary>Puts the number of a text in place of quoted words, best of one that is on the screen.</summary>
    public static string Find(string said)
    {
        if (said is not ['"', .. var text, '"']) return said;
        var numbers = words.Where(word => word.Value == text).Select(word => word.Key).ToHashSet();
        var shown = App.Current.Get<ScreenOrder>().Items.ToArray().Select(item => item.Source).OfType<Text>();
        var number = shown.FirstOrDefault(shown => numbers.Contains(shown.Text))?.Text ?? numbers.Min(StringComparer.Ordinal);
        return number is null ? said : $"\"{number}\"";
    }

    /// <summary>For an application that has not started yet.</summary>
    public static void Use(App app)
    {
        // Numbers take other room than words.
        app.Get<GameWatch>().Allow("is cut in its box");
        app.Get<GameWatch>().Allow("runs over its box");

        var tables = LocalModelManager.Instance;
        foreach (var row in tables.LanguageSplit_english.GetAllBeans())
        {
            if (!kept.Contains(row.Id) && Word().IsMatch(row.English)) row.English = Numbered($"#{row.Id}", row.English);
        }

        foreach (var row in tables.LGLevelNameSplit_english.GetAllBeans()) row.English = Numbered($"level#{row.Id}", row.English);
        foreach (var row in tables.LGLevelDesSplit_english.GetAllBeans()) row.English = Numbered($"about#{row.Id}", row.English);
    }

    /// <summary>Worked out once for all games.</summary>
    private static string Numbered(string number, string text) => numbered.GetOrAdd(number, Replace, text);

    private static string Replace(string number, string text)
    {
        const int longest = 24;
        var said = Sign().Replace(text, " ").Trim();
        words[number] = said.Length > longest ? said[..longest].TrimEnd() + "…" : said;
        var places = Placeholder().Matches(text).Select(place => place.Value).Distinct().Order(StringComparer.Ordinal).ToList();

        // A value may follow, such as a time.
        var end = text.EndsWith(Space, StringComparison.Ordinal) ? " " : "";
        return places.Count == 0 ? number + end : $"{number}({string.Join(' ', places)}){end}";
    }

    [GeneratedRegex(@"\{\d+[^}]*\}")]
    private static partial Regex Placeholder();

    /// <summary>Units such as "h" stay.</summary>
    [GeneratedRegex(@"\p{L}{2}")]
    private static partial Regex Word();

    /// <summary>But no checksum, which follows a count.</summary>
    [GeneratedRegex(@"(?<!\+\d+ )(level|about)?#\d+")]
    private static partial Regex Number();

    [GeneratedRegex(@"(<[^>]*>|[\s‹›]|\\n|\\u0020)+")]
    private static partial Regex Sign();
}
