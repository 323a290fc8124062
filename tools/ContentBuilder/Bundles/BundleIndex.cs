using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Bundles;

/// <summary>Lists all bundles with their sizes and check sums, for the server that offers them and the game that fetches them.</summary>
internal static class BundleIndex
{
    private const string FileName = BundleList.FileName;

    public static void Write(string outputFolder)
    {
        var folder = BundleStore.FolderOf(outputFolder);
        if (!Directory.Exists(folder)) return;
        var files = new DirectoryInfo(folder).GetFiles().OrderBy(file => file.Name, StringComparer.Ordinal).ToList();
        var stamp = WorkFiles.Stamp(outputFolder, FileName, files.Select(file => file.FullName));
        if (stamp.IsCurrent && File.Exists(Path.Combine(outputFolder, FileName))) return;

        var entries = files.AsParallel().AsOrdered().Select(ToEntry);
        File.WriteAllText(Path.Combine(outputFolder, FileName), Json.Write(new BundleList { Items = [.. entries] }));
        stamp.Save();
    }

    private static BundleList.Item ToEntry(FileInfo file)
    {
        // A version that follows from the bytes is the same in every checkout, where a counter would start again at 1.
        var crc = Crc32.Of(File.ReadAllBytes(file.FullName));
        return new() { name = file.Name, size = file.Length, crc = crc, version = (int)(crc >> 1) };
    }
}
