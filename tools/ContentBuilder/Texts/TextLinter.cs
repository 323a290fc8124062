/*
 * Compares each language file, row by row, with the English texts of the same folder, which are
 * read once per folder and looked up by id. TranslationAge then looks for outdated translations in
 * the same file. After the folders come the checks of notes, names and emblems, which concern the
 * folder "texts" alone. Faults of all these steps go into the one list that the caller passes in.
 */
using Brenvale.ContentBuilder.Tables;

namespace Brenvale.ContentBuilder.Texts;

/// <summary>Checks the files of texts: doubled numbers, every single text, and that each language fits the English one.</summary>
public static class TextLinter
{
    internal const string English = "en.csv";
    private const string Names = "names/TextId.csv";
    private const string Notes = "where.csv";
    /// <summary>
    /// TranslationAge.Mark walks the same folders, so a folder added here gets marks as well as
    /// checks.
    /// </summary>
    internal static readonly string[] Folders = ["texts", "texts/level-names", "texts/level-descriptions"];

    public static void Check(string contentFolder, ICollection<ContentProblem> problems)
    {
        // Null for content without fonts; the search for missing characters is then left out.
        var fonts = FontCharacters.Read(contentFolder);
        foreach (var folder in Folders.Where(folder => Directory.Exists(Path.Combine(contentFolder, folder))))
        {
            // A lookup bears doubled ids, where a dictionary would throw. Translations are
            // compared with the first English row of an id.
            var english = Read(contentFolder, $"{folder}/{English}").ToLookup(row => row.Cells[0], row => row.Cells[1]);
            foreach (var file in LanguagesIn(contentFolder, folder))
            {
                CheckLanguage(contentFolder, file, english, fonts, problems);
                TranslationAge.Check(contentFolder, folder, file, english, problems);
            }
        }

        CheckNotes(contentFolder, problems);
        CheckNames(contentFolder, problems);
        EmblemLinter.Check(contentFolder, problems);
    }

    /// <summary>
    /// Looks only at the folder itself, so the marks in its subfolder "translated" are not taken
    /// for a language. The English file stays in and is checked like the others; notes and emblems
    /// have other columns and are left out. Ordinal order keeps reports in the same order on every
    /// machine.
    /// </summary>
    private static IEnumerable<string> LanguagesIn(string contentFolder, string folder) =>
        Directory.EnumerateFiles(Path.Combine(contentFolder, folder), "*.csv")
            .Select(path => Path.GetFileName(path))
            .Where(name => name is not (Notes or EmblemLinter.FileName))
            .Order(StringComparer.Ordinal)
            .Select(name => $"{folder}/{name}");

    private static void CheckLanguage(string contentFolder, string file, ILookup<string, string> english, FontCharacters? fonts,
        ICollection<ContentProblem> problems)
    {
        // Any order is fine: merges put the rows of two authors one after the other.
        var seen = new HashSet<string>();
        foreach (var row in Read(contentFolder, file))
        {
            var (id, text) = (row.Cells[0], row.Cells[1]);
            if (!seen.Add(id)) Report("id", $"an earlier row has {id} too");
            foreach (var fault in TextFaults.In(text)) Report("text", fault);
            if (fonts?.Missing(text) is { Length: > 0 } missing) Report("text", $"no font has {missing}");
            // Without an English text there is nothing to compare, so only the id is reported.
            // Placeholders are compared as sets, which leaves order and repetition free: "{1}:
            // {0}" fits "{0} of {1}", but "{0}" alone does not.
            if (!english.Contains(id)) Report("id", $"there is no English text {id}");
            else if (!TextFaults.PlaceholdersIn(text).SetEquals(TextFaults.PlaceholdersIn(english[id].First())))
                Report("text", "the English text has other placeholders");

            void Report(string place, string message) => problems.Add(new ContentProblem(file, row.Line, place, message));
        }
    }

    /// <summary>Whoever builds a screen finds its texts by the notes, so each text needs one.</summary>
    private static void CheckNotes(string contentFolder, ICollection<ContentProblem> problems)
    {
        // Only the ids of the notes matter here, not what they say; EmblemLinter reads their
        // wording.
        var noted = Read(contentFolder, "texts/" + Notes, "id", "folder", "note").Select(row => row.Cells[0]).ToHashSet();
        var texts = Read(contentFolder, "texts/" + English);
        foreach (var row in texts.Where(row => !noted.Contains(row.Cells[0])))
        {
            problems.Add(
                new ContentProblem("texts/" + English, row.Line, "id", $"{Notes} does not tell where text {row.Cells[0]} is shown"));
        }
    }

    /// <summary>
    /// Goes the other way than CheckNotes: an entry without a text is the fault, while a text
    /// without a name passes.
    /// </summary>
    private static void CheckNames(string contentFolder, ICollection<ContentProblem> problems)
    {
        var ids = Read(contentFolder, "texts/" + English).Select(row => row.Cells[0]).ToHashSet();
        foreach (var row in Read(contentFolder, Names, "id", "name").Where(row => !ids.Contains(row.Cells[0])))
        {
            problems.Add(new ContentProblem(Names, row.Line, "id", $"there is no English text {row.Cells[0]}"));
        }
    }

    internal static IReadOnlyList<CsvRow> Read(string contentFolder, string file) => Read(contentFolder, file, "id", "text");

    /// <summary>The rows that can be read; the table builder, which reads the same files, reports the others.</summary>
    private static IReadOnlyList<CsvRow> Read(string contentFolder, string file, params string[] columns) =>
        CsvFile.Read(contentFolder, file, columns, []);
}
