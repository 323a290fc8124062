using Brenvale.ContentBuilder;
using Brenvale.Engine;
using Brenvale.Game.Shell;

namespace Brenvale.ContentChecker;

/// <summary>
/// Makes every template, scene and data file as the game would, and collects what is wrong with them: components, members,
/// references, methods, texts, and assets that nobody has.
/// </summary>
public sealed class TemplateLinter
{
    private const int FewestFiles = 100;
    private readonly string contentFolder;
    private readonly string outputFolder;
    private readonly HashSet<string> assets;
    private readonly TextIds? texts;

    /// <param name="contentFolder">The content as it is written.</param>
    /// <param name="outputFolder">The content as the game loads it; templates are read from here.</param>
    public TemplateLinter(string contentFolder, string outputFolder)
    {
        (this.contentFolder, this.outputFolder) = (contentFolder, outputFolder);
        assets = AssetPaths();
        var english = Path.Combine(contentFolder, "texts/en.csv");
        texts = File.Exists(english) ? new TextIds(english) : null;
    }

    /// <summary>Checks files of the content folder, and the theme with them.</summary>
    public IReadOnlyList<ContentProblem> Check(IEnumerable<string> files)
    {
        var checkedFiles = files.Where(file => file.EndsWith(".xml", StringComparison.Ordinal)).ToArray();
        var share = Math.Max(FewestFiles, checkedFiles.Length / Environment.ProcessorCount + 1);
        return [.. checkedFiles.Chunk(share).AsParallel().AsOrdered().SelectMany(CheckShare).Distinct()];
    }

    private List<ContentProblem> CheckShare(string[] files)
    {
        var problems = new List<ContentProblem>();
        using var app = new App(new AppOptions { ContentFolder = outputFolder });
        var templates = app.Get<Engine.Templates>();
        templates.Report = (place, problem) => problems.Add(new ContentProblem(FileOf(place), place.Line, "", problem));
        templates.KnowsAsset = KnowsAsset;
        if (texts is not null) app.Get<Translations>().Source = texts;

        templates.ForgetFiles();
        app.Get<Theme>().Reload();
        foreach (var file in files) problems.AddRange(FindSilentControls(Check(app, templates, file), file));
        return problems;
    }

    /// <summary>Gives what was made, if it was an object.</summary>
    private static SceneObject? Check(App app, Engine.Templates templates, string file)
    {
        var path = Path.ChangeExtension(ContentPaths.ToResource(file)!, null);
        var folder = file[..file.IndexOf('/')];
        if (folder is "templates" or "scenes") return templates.Build(path);
        if (folder == "data") app.Get<AssetStore>().Load(TypeOfData(templates, path), path);
        return null;
    }

    private IEnumerable<ContentProblem> FindSilentControls(SceneObject? root, string file)
    {
        var sounds = root?.GetAllBelow<Control>(withInactive: true).Select(control => control.Sound).Distinct() ?? [];
        return sounds.Where(sound => sound.Length > 0 && !assets.Contains(SoundManager.EffectFolder + sound))
            .Select(sound =>
            new ContentProblem(file, 0, "", $"a control makes the sound \"{sound}\", which is not in content/sounds/Effect"));
    }

    private static Type TypeOfData(Engine.Templates templates, string path) =>
        ComponentTypes.Find(templates.Open(path)?.Name ?? "").FirstOrDefault() ?? typeof(Material);

    // The engine names data files as the game asks for them.
    private string FileOf(MarkupPlace place) =>
        File.Exists(Path.Combine(contentFolder, "data", place.File)) ? $"data/{place.File}" : place.File;

    // Every picture has a grey twin.
    private bool KnowsAsset(Type type, string path)
    {
        const string Grey = "_gray";
        if (type == typeof(Sprite) && path.EndsWith(Grey, StringComparison.Ordinal)) path = path[..^Grey.Length];
        return assets.Contains(path);
    }

    /// <summary>
    /// The paths, with and without extension, of all that templates may name: files as written, and what is made from them.
    /// </summary>
    private HashSet<string> AssetPaths()
    {
        var written = Files(contentFolder).Select(ContentPaths.ToResource).OfType<string>();
        var paths = written.Concat(Files(outputFolder)).ToArray();
        return [.. paths, .. paths.Select(path => Path.ChangeExtension(path, null).Replace("@2x", ""))];

        static IEnumerable<string> Files(string folder) =>
            Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'));
    }
}
