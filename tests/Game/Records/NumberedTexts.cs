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

    /// <summary>The number of a text that a game shows in words, with the values in it; the words if it is none of the texts.</summary>
    public static string NumberOf(string shown)
    {
        if (TryFind(shown) is { } number) return number;
        var fitting = LocalModelManager.Instance.LanguageSplit_english.GetAllBeans()
            .Select(row => (row.Id, Parts: Placeholder().Split(LanguageManager.WithLines(row.English))))
            .Where(row => row.Parts.Any(Word().IsMatch) && shown.StartsWith(row.Parts[0]) && shown.EndsWith(row.Parts[^1]))
            .OrderByDescending(row => row.Parts.Sum(part => part.Length));
        foreach (var (id, parts) in fitting)
        {
            var match = Regex.Match(shown, $"^{string.Join("(.*)", parts.Select(Regex.Escape))}$", RegexOptions.Singleline);
            if (!match.Success) continue;
            Remember($"#{id}", string.Concat(parts));
            return $"#{id}({string.Join(' ', match.Groups.Values.Skip(1).Select(value => TryFind(value.Value) ?? value.Value))})";
        }

        // Some dialogs join two texts.
        return shown.Contains('\n') ? string.Join(' ', shown.Split('\n').Select(NumberOf)) : shown;
    }

    private static string? TryFind(string shown)
    {
        var rows = LocalModelManager.Instance.LanguageSplit_english.GetAllBeans();
        if (rows.Find(row => LanguageManager.WithLines(row.English) == shown) is not { } row) return null;
        Remember($"#{row.Id}", shown);
        return $"#{row.Id}";
    }

    /// <summary>Worked out once for all games.</summary>
    private static string Numbered(string number, string text) => numbered.GetOrAdd(number, Replace, text);

    private static string Replace(string number, string text)
    {
        Remember(number, text);
        var places = Placeholder().Matches(text).Select(place => place.Value).Distinct().Order(StringComparer.Ordinal).ToList();

        // A value may follow, such as a time.
        var end = text.EndsWith(Space, StringComparison.Ordinal) ? " " : "";
        return places.Count == 0 ? number + end : $"{number}({string.Join(' ', places)}){end}";
    }

    /// <summary>Keeps the first words for <see cref="Explain"/>.</summary>
    private static void Remember(string number, string text)
    {
        const int longest = 24;
        var said = Sign().Replace(text, " ").Trim();
        words[number] = said.Length > longest ? said[..longest].TrimEnd() + "…" : said;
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
