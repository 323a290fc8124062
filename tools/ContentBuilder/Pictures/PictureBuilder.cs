using System.Collections.Concurrent;
using Brenvale.ContentBuilder.Bundles;

namespace Brenvale.ContentBuilder.Pictures;

/// <summary>Makes one sheet of each folder of pictures: content/pictures/TextureUI/common is the sheet TextureUI/common.</summary>
public static class PictureBuilder
{
    private const string Extension = ".sheet";

    // A folder below this one is not installed with the game but downloaded, as the bundle of its name.
    private const string Bundled = "bundles/";

    /// <summary>Writes the sheets of folders in which something changed, and takes away those whose folder is gone.</summary>
    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var root = Path.Combine(contentFolder, "pictures");
        if (!Directory.Exists(root)) return;

        var workshop = new Lazy<SvgWorkshop>(() => new SvgWorkshop(contentFolder));
        var found = new ConcurrentQueue<ContentProblem>();
        var folders = Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories)
            .Where(DrawingReader.IsPicture).GroupBy(file => Path.GetDirectoryName(file)!).Where(folder => folder.Key != root);
        var sheets = folders.ToDictionary(folder => Path.GetRelativePath(root, folder.Key).Replace('\\', '/'), folder => folder.Order(StringComparer.Ordinal).ToList());
        Parallel.ForEach(sheets, sheet => BuildSheet(sheet.Key, sheet.Value, contentFolder, outputFolder, workshop, found));
        DeleteOthers(outputFolder, sheets.Keys);
        BundleStore.DeleteOthers(outputFolder, "pictures", sheets.Keys.Where(path => path.StartsWith(Bundled, StringComparison.Ordinal)).Select(path => path[Bundled.Length..]));
        foreach (var problem in found.OrderBy(problem => problem.File, StringComparer.Ordinal)) problems.Add(problem);
    }

    private static void BuildSheet(
        string path, List<string> files, string contentFolder, string outputFolder, Lazy<SvgWorkshop> workshop, ConcurrentQueue<ContentProblem> problems)
    {
        var output = Path.Combine(outputFolder, path + Extension);
        var bundle = path.StartsWith(Bundled, StringComparison.Ordinal) ? new BundleStore(outputFolder, "pictures/" + path[Bundled.Length..]) : null;
        var stamp = WorkFiles.Stamp(outputFolder, path + Extension, [.. files, Path.Combine(contentFolder, "pictures", SvgWorkshop.SharedFile)]);
        if (stamp.IsCurrent && (bundle?.IsComplete ?? File.Exists(output))) return;

        var isWhole = true;
        var drawings = new Dictionary<string, Drawing>();
        foreach (var file in files)
        {
            try
            {
                var drawing = new DrawingReader(workshop.Value).Read(file);
                if (!drawings.TryAdd(drawing.Name, drawing)) throw new InvalidDataException($"there are two pictures {drawing.Name} in this folder");
            }
            catch (Exception error) when (error is InvalidDataException or IOException)
            {
                isWhole = false;
                problems.Enqueue(new ContentProblem(Path.GetRelativePath(contentFolder, file).Replace('\\', '/'), 0, "", error.Message));
            }
        }

        if (bundle is null) WriteSheet(output, drawings.Values);
        else WriteBundle(bundle, path[Bundled.Length..], drawings.Values);
        if (isWhole) stamp.Save();
    }

    private static void WriteSheet(string file, IEnumerable<Drawing> drawings)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var sheet = File.Create(file);
        SheetWriter.Write(sheet, drawings);
    }

    private static void WriteBundle(BundleStore bundle, string name, IEnumerable<Drawing> drawings)
    {
        var sheet = new MemoryStream();
        SheetWriter.Write(sheet, drawings);
        bundle.Add(name.ToLowerInvariant(), (name + Extension, sheet.ToArray()));
        bundle.Finish();
    }

    private static void DeleteOthers(string outputFolder, ICollection<string> sheets)
    {
        foreach (var file in Directory.EnumerateFiles(outputFolder, "*" + Extension, SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(outputFolder, file).Replace('\\', '/')[..^Extension.Length];
            if (!sheets.Contains(path)) File.Delete(file);
        }
    }
}
