using System.Collections.Concurrent;
using Brenvale.ContentBuilder.Bundles;
using Brenvale.ContentBuilder.Models.Files;

namespace Brenvale.ContentBuilder.Pictures;

/// <summary>Makes one sheet of each folder of pictures: content/pictures/TextureUI/common is the sheet TextureUI/common.</summary>
public sealed class PictureBuilder
{
    private const string Extension = ".sheet";

    // A folder below this one is not installed with the game but downloaded, as the bundle of its name.
    private const string Bundled = "bundles/";
    private readonly string contentFolder;
    private readonly string outputFolder;
    private readonly ProblemList problems;
    private readonly Lazy<DrawingReader> reader;

    private PictureBuilder(string contentFolder, string outputFolder)
    {
        (this.contentFolder, this.outputFolder, problems) = (contentFolder, outputFolder, new ProblemList(contentFolder));
        reader = new Lazy<DrawingReader>(() => new DrawingReader(contentFolder, new SvgRenderer(contentFolder)));
    }

    /// <summary>Writes the sheets of folders in which something changed, and takes away those whose folder is gone.</summary>
    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var builder = new PictureBuilder(contentFolder, outputFolder);
        builder.BuildAll();
        builder.problems.AddTo(problems);
    }

    private void BuildAll()
    {
        var root = Path.Combine(contentFolder, "pictures");
        if (!Directory.Exists(root)) return;
        var sheets = Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories).Where(DrawingReader.IsPicture)
            .GroupBy(file => Path.GetRelativePath(root, Path.GetDirectoryName(file)!).Replace('\\', '/')).Where(folder => folder.Key != ".")
            .ToDictionary(folder => folder.Key, folder => folder.Order(StringComparer.Ordinal).ToList());

        DeleteOthers(sheets.Keys);
        var bundles = sheets.Keys.Where(path => path.StartsWith(Bundled, StringComparison.Ordinal)).Select(path => path[Bundled.Length..]);
        BundleStore.DeleteOthers(outputFolder, "pictures", bundles);

        // Pictures of models take longest, so sheets with many of them go first and one by one.
        var longestFirst = sheets.OrderByDescending(sheet => sheet.Value.Count(ShotReader.IsShot));
        var oneByOne = Partitioner.Create(longestFirst, EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(oneByOne, sheet => BuildSheet(sheet.Key, sheet.Value));
    }

    private void BuildSheet(string path, List<string> files)
    {
        var output = Path.Combine(outputFolder, path + Extension);
        var bundle = path.StartsWith(Bundled, StringComparison.Ordinal) ? new BundleStore(outputFolder,
            "pictures/" + path[Bundled.Length..]) : null;
        var stamp = WorkFiles.Stamp(outputFolder, path + Extension, MakerCode.Pictures, InputsOf(files));
        if (stamp.IsCurrent && (bundle?.IsComplete ?? File.Exists(output))) return;
        if (BuildCache.Take(stamp, outputFolder)) return;

        var drawings = new Dictionary<string, Drawing>();
        var good = files.Count(file => problems.Try(file, () => Add(drawings, reader.Value.Read(file))));
        if (bundle is null) WriteSheet(output, drawings.Values);
        else WriteBundle(bundle, path[Bundled.Length..], drawings.Values);
        if (good == files.Count) BuildCache.Put(stamp, outputFolder, bundle?.Files ?? [output]);
    }

    private IEnumerable<string> InputsOf(List<string> files) =>
        files.Where(ShotReader.IsShot)
            .SelectMany(file => RecipeFiles.InputsOf(contentFolder, file))
            .Concat(files).Append(Path.Combine(contentFolder, "pictures", SvgRenderer.SharedFile)).Distinct();

    private static void Add(Dictionary<string, Drawing> drawings, Drawing drawing)
    {
        if (drawings.TryAdd(drawing.Name, drawing)) return;

        // Files come in the order of their names: a .shot before the .svg that is its backdrop.
        if (drawings[drawing.Name] is { Foot: not null } shot && !drawing.IsPhoto) drawings[drawing.Name] = shot.Over(drawing);
        else throw new InvalidDataException($"there are two pictures {drawing.Name} in this folder");
    }

    private static void WriteSheet(string file, IEnumerable<Drawing> drawings)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var sheet = File.Create(file);
        SheetWriter.Write(sheet, drawings);
    }

    // Grey twins are a bundle of their own, as those of levels are.
    private static void WriteBundle(BundleStore bundle, string name, ICollection<Drawing> drawings)
    {
        bundle.AddSheet(name, drawings.Select(drawing => drawing with { HasGray = false }));
        var twins = drawings.Where(drawing => drawing.HasGray).Select(drawing => drawing.ToGray()).ToList();
        if (twins.Count > 0) bundle.AddSheet(name + "_gray", twins);
        bundle.Finish();
    }

    private void DeleteOthers(ICollection<string> sheets)
    {
        foreach (var file in Directory.EnumerateFiles(outputFolder, "*" + Extension, SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(outputFolder, file).Replace('\\', '/')[..^Extension.Length];
            if (!sheets.Contains(path)) File.Delete(file);
        }
    }
}
