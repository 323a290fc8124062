namespace Brenvale.Game.Ui;

/// <summary>Small tables of <c>content</c> that are part of the program.</summary>
internal static class EmbeddedTable
{
    /// <summary>The cells of all rows but the first, which names the columns.</summary>
    public static IEnumerable<string[]> Rows(string file)
    {
        using var lines = new StreamReader(typeof(EmbeddedTable).Assembly.GetManifestResourceStream(file)!);
        lines.ReadLine();
        while (lines.ReadLine() is { } line) yield return line.Split(',');
    }
}
