/*
 * Writes bundles into the bundles folder below the output folder and notes each path, so that a
 * builder can pass the list to BuildResult.Keep after its last bundle. AddSheet packs drawings
 * into a sheet in memory and hands it to Add. The list has no lock, so one writer serves one
 * thread.
 */
using Brenvale.ContentBuilder.Pictures;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Bundles;

/// <summary>Writes the bundles that come from one source.</summary>
internal sealed class BundleWriter(string outputFolder)
{
    private readonly List<string> files = [];

    /// <summary>All that were written.</summary>
    public IReadOnlyList<string> Files => files;

    public static string FolderOf(string outputFolder) => Path.Combine(outputFolder, "bundles");

    public void Add(string name, params ReadOnlySpan<(string Path, byte[] Bytes)> content)
    {
        var file = Path.Combine(Directory.CreateDirectory(FolderOf(outputFolder)).FullName, name);
        using var stream = File.Create(file);
        BundleFile.Write(stream, content.ToArray());
        // Noted after the write, so a bundle whose writing throws stays out of the list.
        files.Add(file);
    }

    /// <summary>A bundle that holds one sheet of pictures.</summary>
    public void AddSheet(string name, IEnumerable<Drawing> drawings)
    {
        var sheet = new MemoryStream();
        SheetWriter.Write(sheet, drawings);
        Add(name.ToLowerInvariant(), (name + ".sheet", sheet.ToArray()));
    }
}
