/*
 * Builds in two steps: ReadAndCheck gathers the content and its problems, then Build writes one
 * .bytes file per sheet if there are no problems other than gaps. Files with the same bytes stay
 * untouched, and files in ExcelData that belong to no sheet are deleted.
 */
using Brenvale.TableGenerator.Schema;

namespace Brenvale.ContentBuilder.Tables;

/// <summary>Writes the binary config tables from the sheets under content/tables and the texts under content/texts.</summary>
public static class TableBuilder
{
    public const string SchemaFile = "tables/schema.txt";

    /// <summary>Checks every table and, when nothing is wrong, writes those that have changed to ExcelData/ of the output folder.</summary>
    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        // A list of its own, so that problems the caller has already collected do not stop the
        // writing.
        List<ContentProblem> found = [];
        var content = ReadAndCheck(contentFolder, found);
        foreach (var problem in found) problems.Add(problem);
        if (content is null || found.Any(problem => !problem.IsGap)) return;

        var output = Directory.CreateDirectory(Path.Combine(outputFolder, "ExcelData")).FullName;
        var tables = content.Sheets.Values.ToDictionary(sheet => Path.Combine(output, sheet.Table.Name + ".bytes"));
        foreach (var (file, sheet) in tables) WriteIfChanged(file, TableWriter.Write(sheet));
        foreach (var gone in Directory.GetFiles(output).Where(file => !tables.ContainsKey(file))) File.Delete(gone);
    }

    private static TableContent? ReadAndCheck(string contentFolder, List<ContentProblem> problems)
    {
        try
        {
            var schema = TableSchema.Parse(File.ReadAllText(Path.Combine(contentFolder, SchemaFile)));
            var content = TableContent.Read(contentFolder, schema, problems);
            TableLinter.Check(schema, content, problems);
            // Gaps come last: the checks before must have recorded which texts the cells use.
            content.UsedTexts.ReadFiles(contentFolder);
            content.Texts.ReportGaps(content.UsedTexts);
            return content;
        }
        catch (SchemaException error)
        {
            // Without a schema nothing can be checked, so null ends the build. Other errors, such
            // as a missing schema file, reach the caller.
            problems.Add(new ContentProblem(SchemaFile, error.Line, "", error.Message));
            return null;
        }
    }

    private static void WriteIfChanged(string file, byte[] bytes)
    {
        if (!File.Exists(file) || !File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes)) File.WriteAllBytes(file, bytes);
    }
}
