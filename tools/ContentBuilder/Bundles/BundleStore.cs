using Brenvale.ContentBuilder.Pictures;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Bundles;

/// <summary>Writes the bundles that come from one source, and takes away those that it no longer makes.</summary>
/// <param name="source">Names the source, such as "levels/Windmill": what it wrote is remembered under this name.</param>
internal sealed class BundleStore(string outputFolder, string source)
{
    private const string ListExtension = ".bundles";
    private readonly string list = WorkFiles.PathOf(outputFolder, source + ListExtension);
    private readonly List<string> written = [];

    /// <summary>True when everything that the source made last time is still there.</summary>
    public bool IsComplete => File.Exists(list) && File.ReadAllLines(list).All(name => File.Exists(FileOf(name)));

    /// <summary>All that the source wrote, with the note of it.</summary>
    public IEnumerable<string> Files => written.Select(FileOf).Append(list);

    public static string FolderOf(string outputFolder) => Path.Combine(outputFolder, "bundles");

    /// <summary>Takes away the bundles of all sources in a folder but those named.</summary>
    public static void DeleteOthers(string outputFolder, string folder, IEnumerable<string> sources)
    {
        var lists = Directory.GetFiles(Path.GetDirectoryName(WorkFiles.PathOf(outputFolder, folder + "/any"))!, "*" + ListExtension);
        foreach (var gone in lists.Select(Path.GetFileNameWithoutExtension).Except(sources))
        {
            new BundleStore(outputFolder, $"{folder}/{gone}").Delete();
        }
    }

    public void Add(string name, params ReadOnlySpan<(string Path, byte[] Bytes)> files)
    {
        Directory.CreateDirectory(FolderOf(outputFolder));
        using var file = File.Create(FileOf(name));
        BundleFile.Write(file, files.ToArray());
        written.Add(name);
    }

    /// <summary>A bundle that holds one sheet of pictures.</summary>
    public void AddSheet(string name, IEnumerable<Drawing> drawings)
    {
        var sheet = new MemoryStream();
        SheetWriter.Write(sheet, drawings);
        Add(name.ToLowerInvariant(), (name + ".sheet", sheet.ToArray()));
    }

    public void Finish()
    {
        var before = File.Exists(list) ? File.ReadAllLines(list) : [];
        foreach (var gone in before.Except(written)) File.Delete(FileOf(gone));
        File.WriteAllLines(list, written);
    }

    private void Delete()
    {
        Finish();
        File.Delete(list);
    }

    private string FileOf(string name) => Path.Combine(FolderOf(outputFolder), name);
}
