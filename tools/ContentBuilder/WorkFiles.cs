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

    /// <summary>The stamp of a step, or of one result, by its name.</summary>
    public static InputStamp Stamp(string outputFolder, string name, string code, IEnumerable<string> inputs, string choice = "") =>
        new(PathOf(outputFolder, name + ".stamp"), code, inputs, choice);

    /// <summary>Waits for other builds of the same folder, which would write the same files.</summary>
    public static IDisposable Lock(string outputFolder) => FileLock.Take(PathOf(outputFolder, "lock"));
}
