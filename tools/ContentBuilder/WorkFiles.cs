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

    /// <summary>The stamp of a picture, model, level or sound, by the result's path.</summary>
    public static InputStamp ArtStamp(string outputFolder, string result, IEnumerable<string> inputs, string choice = "") =>
        new(PathOf(outputFolder, result + ".stamp"), inputs.Where(File.Exists), choice, BuildCache.ArtVersion);

    /// <summary>The stamp of one result, by the result's path.</summary>
    public static InputStamp Stamp(string outputFolder, string result, IEnumerable<string> inputs, string choice = "") =>
        new(PathOf(outputFolder, result + ".stamp"), inputs.Where(File.Exists), choice);
}
