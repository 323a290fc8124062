using System.Globalization;

namespace Brenvale.ContentBuilder.Tables;

/// <summary>
/// Reads the files of texts: one a language, with the columns id and text. What a language lacks it takes from English;
/// Traditional Chinese is converted from Simplified.
/// </summary>
internal sealed class TextFiles(string contentFolder, ICollection<ContentProblem> problems)
{
    private const string English = "en";
    private const string Simplified = "zh-Hans";
    private const string Traditional = "zh-Hant";
    private readonly Dictionary<string, SortedDictionary<int, string>> texts = [];
    private readonly Lazy<TraditionalChinese> converter = new(() => TraditionalChinese.Read(contentFolder));

    /// <summary>A row for every id from 1 to the highest one, because the game takes their number for the highest id.</summary>
    public IReadOnlyList<CsvRow> Rows(string folder, string language)
    {
        var (own, english) = (Read(folder, language), Read(folder, English));
        var last = Math.Max(own.Keys.LastOrDefault(), english.Keys.LastOrDefault());
        return [.. Enumerable.Range(1, last).Select(id => new CsvRow(id, [id.ToString(CultureInfo.InvariantCulture), TextOf(id)]))];

        string TextOf(int id) => own.GetValueOrDefault(id, "") is { Length: > 0 } text ? text : english.GetValueOrDefault(id, "");
    }

    /// <summary>Lists for each language the texts that the game shows in English.</summary>
    public void ReportGaps(UsedTexts used)
    {
        foreach (var (file, own) in texts.Where(text => text.Value.Count > 0 && !text.Key.EndsWith($"/{Traditional}.csv")).ToList())
        {
            var folder = file[..file.LastIndexOf('/')];
            var missing = Read(folder, English)
                .Where(text => text.Value.Length > 0 && own.GetValueOrDefault(text.Key, "").Length == 0 && used.Contains(folder, text.Key))
                .Select(text => text.Key).ToArray();
            if (missing.Length == 0) continue;

            var some = string.Join(", ", missing.Take(20)) + (missing.Length > 20 ? ", ..." : "");
            problems.Add(new ContentProblem(file, 0, "", $"{missing.Length} texts are not translated: {some}", IsGap: true));
        }
    }

    private SortedDictionary<int, string> Read(string folder, string language)
    {
        var file = $"{folder}/{language}.csv";
        if (texts.TryGetValue(file, out var known)) return known;

        SortedDictionary<int, string> read = [];
        texts[file] = read;
        foreach (var row in CsvFile.Read(contentFolder, file, ["id", "text"], problems))
        {
            if (!int.TryParse(row.Cells[0], NumberStyles.None, CultureInfo.InvariantCulture, out var id) || id == 0
                || !read.TryAdd(id, row.Cells[1]))
            {
                problems.Add(new ContentProblem(file, row.Line, "id", $"'{row.Cells[0]}' is no id from 1 on, or stands here twice"));
            }
        }

        if (language == Traditional) AddConverted(Read(folder, Simplified), read);
        return read;
    }

    private void AddConverted(SortedDictionary<int, string> simplified, SortedDictionary<int, string> traditional)
    {
        foreach (var (id, text) in simplified) traditional.TryAdd(id, converter.Value.Convert(text));
    }
}
