using Brenvale.ContentBuilder.Tables;

namespace Brenvale.ContentBuilder.Texts;

/// <summary>Checks the emblems of dialogs: each text that is noted as a dialog's has one, and each emblem has a look.</summary>
internal static class EmblemLinter
{
    public const string FileName = "emblems.csv";

    private const string Emblems = "texts/" + FileName;
    private const string Notes = "texts/where.csv";
    private const string Looks = "templates/Parts/DialogEmblem.xml";

    public static void Check(string contentFolder, ICollection<ContentProblem> problems)
    {
        var notes = CsvFile.Read(contentFolder, Notes, ["id", "folder", "note"], []);
        var emblems = CsvFile.Read(contentFolder, Emblems, ["id", "emblem"], problems);
        var (texts, missing) = (IdsOf(notes), IdsOf(notes.Where(row => IsOfDialog(row.Cells[2]))));
        var looks = Read(Path.Combine(contentFolder, Looks));
        foreach (var row in emblems)
        {
            var (id, emblem) = (row.Cells[0], row.Cells[1]);
            missing.Remove(id);
            if (!texts.Remove(id)) Report(Emblems, row, "id", $"there is no text {id}, or an earlier row has it");
            if (!looks.Contains($"<look name=\"{emblem}\"", StringComparison.Ordinal))
                Report(Emblems, row, "emblem", $"{Looks} has no look '{emblem}'");
        }

        foreach (var row in notes.Where(row => missing.Contains(row.Cells[0])))
            Report(Notes, row, "note", $"the text of a dialog needs an emblem in {Emblems}");

        void Report(string file, CsvRow row, string place, string message) =>
            problems.Add(new ContentProblem(file, row.Line, place, message));
    }

    private static HashSet<string> IdsOf(IEnumerable<CsvRow> rows) => [.. rows.Select(row => row.Cells[0])];

    private static string Read(string file) => File.Exists(file) ? File.ReadAllText(file) : "";

    /// <summary>As in "dialog: no network" and "garden: dialog: no network"; "unlock dialog: ..." has a look of its own.</summary>
    private static bool IsOfDialog(string note) => $": {note}".Contains(": dialog: ", StringComparison.Ordinal);
}
