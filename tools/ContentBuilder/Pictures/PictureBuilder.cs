using System.Collections.Concurrent;
using Brenvale.ContentBuilder.Bundles;
using Brenvale.ContentBuilder.Models.Files;

namespace Brenvale.ContentBuilder.Pictures;

/// <summary>Makes one sheet of each folder of pictures: content/pictures/TextureUI/common is the sheet TextureUI/common.</summary>
public sealed class PictureBuilder
{
    private const string Folder = "pictures";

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
        var root = Path.Combine(contentFolder, Folder);
        if (!Directory.Exists(root)) return;
        var sheets = Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories).Where(DrawingReader.IsPicture)
            .GroupBy(file => Path.GetRelativePath(root, Path.GetDirectoryName(file)!).Replace('\\', '/')).Where(folder => folder.Key != ".")
            .ToDictionary(folder => folder.Key, folder => folder.Order(StringComparer.Ordinal).ToList());

        BuildResult.DeleteOthers(outputFolder, Folder, sheets.Keys);

        // Pictures of models take longest, so sheets with many of them go first and one by one.
        var longestFirst = sheets.OrderByDescending(sheet => sheet.Value.Count(ShotReader.IsShot));
        var oneByOne = Partitioner.Create(longestFirst, EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(oneByOne, sheet => problems.Try(sheet.Value[0], () => BuildSheet(sheet.Key, sheet.Value)));
    }

    private void BuildSheet(string path, List<string> files)
    {
        var result = new BuildResult(outputFolder, $"{Folder}/{path}", MakerCode.Pictures, InputsOf(files));
        if (result.TryReuse()) return;

        var drawings = new Dictionary<string, Drawing>();
        var good = files.Count(file => problems.Try(file, () => Add(drawings, reader.Value.Read(file))));
        var isBundled = path.StartsWith(Bundled, StringComparison.Ordinal);
        var made = isBundled ? WriteBundles(path[Bundled.Length..], drawings.Values) : WriteSheet(path, drawings.Values);
        if (good == files.Count) result.Keep(made);
    }

    private IEnumerable<string> InputsOf(List<string> files) =>
        files.Where(ShotReader.IsShot)
            .SelectMany(file => RecipeFiles.InputsOf(contentFolder, file))
            .Concat(files).Append(Path.Combine(contentFolder, Folder, SvgRenderer.SharedFile)).Distinct();

    private static void Add(Dictionary<string, Drawing> drawings, Drawing drawing)
    {
        if (drawings.TryAdd(drawing.Name, drawing)) return;

        // Files come in the order of their names: a .shot before the .svg that is its backdrop.
        if (drawings[drawing.Name] is { Foot: not null } shot && !drawing.IsPhoto) drawings[drawing.Name] = shot.Over(drawing);
        else throw new InvalidDataException($"there are two pictures {drawing.Name} in this folder");
    }

    private IReadOnlyList<string> WriteSheet(string path, IEnumerable<Drawing> drawings)
    {
        var file = Path.Combine(outputFolder, path + ".sheet");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var sheet = File.Create(file);
        SheetWriter.Write(sheet, drawings);
        return [file];
    }

    // Grey twins are a bundle of their own, as those of levels are.
    private IReadOnlyList<string> WriteBundles(string name, ICollection<Drawing> drawings)
    {
        var bundles = new BundleWriter(outputFolder);
        bundles.AddSheet(name, drawings.Select(drawing => drawing with { HasGray = false }));
        var twins = drawings.Where(drawing => drawing.HasGray).Select(drawing => drawing.ToGray()).ToList();
        if (twins.Count > 0) bundles.AddSheet(name + "_gray", twins);
        return bundles.Files;
    }
}
