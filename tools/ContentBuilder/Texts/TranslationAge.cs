using System.Security.Cryptography;
using System.Text;
using Brenvale.ContentBuilder.Tables;

namespace Brenvale.ContentBuilder.Texts;

/// <summary>
/// Finds translations that are older than their English text. For each language, a file in the folder "translated" keeps a short mark
/// of the English text that each translation was made from; <see cref="Mark"/> writes it.
/// </summary>
public static class TranslationAge
{
    private const string Folder = "translated";
    private const int Shown = 20;
    private static readonly string[] columns = ["id", "english"];

    /// <summary>Notes that all texts of a language, such as "de", fit the present English ones.</summary>
    public static int Mark(string contentFolder, string language)
    {
        foreach (var folder in TextLinter.Folders)
        {
            var own = TextLinter.Read(contentFolder, $"{folder}/{language}.csv").Select(row => row.Cells[0]).ToHashSet();
            if (own.Count == 0) continue;
            var marks = TextLinter.Read(contentFolder, $"{folder}/{TextLinter.English}").Where(row => own.Contains(row.Cells[0]))
                .Select(row => $"{row.Cells[0]},{MarkOf(row.Cells[1])}");
            Directory.CreateDirectory(Path.Combine(contentFolder, folder, Folder));
            File.WriteAllLines(Path.Combine(contentFolder, folder, Folder, language + ".csv"), marks.Prepend(string.Join(',', columns)));
        }

        return 0;
    }

    internal static void Check(string contentFolder, string folder, string file, ILookup<string, string> english,
        ICollection<ContentProblem> problems)
    {
        var old = CsvFile.Read(contentFolder, $"{folder}/{Folder}/{Path.GetFileName(file)}", columns, problems)
            .Where(row => english.Contains(row.Cells[0]) && MarkOf(english[row.Cells[0]].First()) != row.Cells[1])
            .Select(row => row.Cells[0]).ToArray();
        if (old.Length == 0) return;

        var some = string.Join(", ", old.Take(Shown)) + (old.Length > Shown ? ", ..." : "");
        problems.Add(new ContentProblem(file, 0, "", $"{old.Length} texts are older than their English ones: {some}", IsGap: true));
    }

    private static string MarkOf(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)), 0, 3);
}
