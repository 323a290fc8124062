using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Bundles;

/// <summary>Lists all bundles with their sizes and check sums, for the server that offers them and the game that fetches them.</summary>
internal static class BundleIndex
{
    public static void Write(string outputFolder)
    {
        var folder = BundleWriter.FolderOf(outputFolder);
        if (!Directory.Exists(folder)) return;
        var files = new DirectoryInfo(folder).GetFiles().OrderBy(file => file.Name, StringComparer.Ordinal).ToList();
        var list = Json.Write(new BundleList { Items = [.. files.AsParallel().AsOrdered().Select(ToEntry)] });
        var output = Path.Combine(outputFolder, BundleList.FileName);
        if (!File.Exists(output) || File.ReadAllText(output) != list) File.WriteAllText(output, list);
    }

    private static BundleList.Item ToEntry(FileInfo file)
    {
        // A version that follows from the bytes is the same in every checkout, where a counter would start again at 1.
        var crc = Crc32.Of(File.ReadAllBytes(file.FullName));
        return new() { name = file.Name, size = file.Length, crc = crc, version = (int)(crc >> 1) };
    }
}
