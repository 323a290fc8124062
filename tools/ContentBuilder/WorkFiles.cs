namespace Brenvale.ContentBuilder;

/// <summary>What the build keeps for itself between two runs, beside the folder that the game reads.</summary>
internal static class WorkFiles
{
    /// <summary>Where a file of the build's own lies; its folder exists afterwards.</summary>
    public static string PathOf(string outputFolder, string name)
    {
        var file = Path.Combine(Path.TrimEndingDirectorySeparator(outputFolder) + "-work", name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        return file;
    }

    /// <summary>The stamp of one result, by the result's path.</summary>
    public static InputStamp Stamp(string outputFolder, string result, string code, IEnumerable<string> inputs, string choice = "") =>
        new(PathOf(outputFolder, result + ".stamp"), code, inputs.Where(File.Exists), choice);
}
