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
        HashSet<string> known = [];
        var looks = Read(Path.Combine(contentFolder, Looks));
        foreach (var row in CsvFile.Read(contentFolder, Emblems, ["id", "emblem"], problems))
        {
            var (id, emblem) = (row.Cells[0], row.Cells[1]);
            if (!known.Add(id)) problems.Add(new ContentProblem(Emblems, row.Line, "id", $"an earlier row has {id} too"));
            if (!looks.Contains($"<look name=\"{emblem}\"", StringComparison.Ordinal))
                problems.Add(new ContentProblem(Emblems, row.Line, "emblem", $"{Looks} has no look '{emblem}'"));
        }

        foreach (var row in CsvFile.Read(contentFolder, Notes, ["id", "folder", "note"], []))
        {
            if (IsOfDialog(row.Cells[2]) && !known.Contains(row.Cells[0]))
                problems.Add(new ContentProblem(Notes, row.Line, "note", $"the text of a dialog needs an emblem in {Emblems}"));
        }
    }

    private static string Read(string file) => File.Exists(file) ? File.ReadAllText(file) : "";

    /// <summary>As in "dialog: no network" and "garden: dialog: no network"; "unlock dialog: ..." has a look of its own.</summary>
    private static bool IsOfDialog(string note) => $": {note}".Contains(": dialog: ", StringComparison.Ordinal);
}
