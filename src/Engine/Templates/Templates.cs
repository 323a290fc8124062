using System.Xml;

namespace Brenvale.Engine;

/// <summary>
/// Reads templates, scenes and other files that the game's content is written in, and says what is wrong with them.
/// </summary>
public sealed class Templates : AppPart
{
    private readonly Dictionary<string, Markup?> files = [];
    private Dictionary<string, Markup> readAhead = [];

    /// <summary>Receives content errors with their location; logs them unless a tool replaces it.</summary>
    public Action<MarkupPlace, string> Report { get; set; } = (place, problem) => Log.Error($"{place}: {problem}");

    /// <summary>Set by tools that check files without loading what they name: is there an asset of that type and path?</summary>
    public Func<Type, string, bool>? KnowsAsset { get; set; }

    public ValueReader Reader { get; private set; } = null!;

    internal Translations Translations { get; private set; } = null!;

    private AssetStore Assets => App.Get<AssetStore>();

    /// <summary>
    /// The outermost element of a file by its resource path without extension, read once; null when it is missing or broken.
    /// </summary>
    public Markup? Open(string path)
    {
        if (files.TryGetValue(path, out var known)) return known;
        if (Assets.Find(path + ".xml") is not { } file) return files[path] = null;
        if (!file.IsPacked && readAhead.Remove(path, out var read)) return files[path] = read;
        return files[path] = Read(file, ContentPaths.ToSource(path + ".xml"));
    }

    /// <summary>Reads all files again when they are next asked for.</summary>
    public void ForgetFiles()
    {
        files.Clear();
        readAhead.Clear();
    }

    /// <summary>Looks for the file again when it is next asked for: it came or went with a bundle.</summary>
    internal void Forget(string path) => files.Remove(path);

    /// <summary>Makes the template of that path, which copies are taken from; null when there is no such file.</summary>
    public SceneObject? Build(string path)
    {
        Action<SceneObject>? announce = KnowsAsset is null ? made => Assets.Put(path, made) : null;
        return BuildInSteps(path, announce).LastOrDefault();
    }

    /// <summary>The same bit by bit: gives null after every step but the last one.</summary>
    internal IEnumerable<SceneObject?> BuildInSteps(string path, Action<SceneObject>? known = null)
    {
        if (Open(path) is not { } file || new PartAssembler(this).Assemble(file) is not { } whole) return [];
        return new TemplateBuilder(this, isPart: file.Name == "part").Build(whole, path[(path.LastIndexOf('/') + 1)..], known);
    }

    /// <summary>Takes files of the built content, by resource path, that were read in the background.</summary>
    internal void Take(Dictionary<string, Markup> read) => readAhead = read;

    protected override void OnStart()
    {
        Translations = App.Get<Translations>();
        Reader = App.Get<Theme>().Reader;
    }

    internal Markup Dress(Markup element) => App.Get<Theme>().Dress(element);

    /// <summary>True when there is a template, or a model, of that path.</summary>
    internal bool HasObject(string path) => KnowsAsset?.Invoke(typeof(SceneObject), path) ?? Assets.Load<SceneObject>(path) is not null;

    internal bool IsAsset(Type type) => Assets.CanLoad(type);

    /// <summary>The asset that a value names by path or by a name of the theme; false, with a message, when there is none.</summary>
    internal bool TryLoad(Type type, MarkupValue value, out object? asset)
    {
        asset = null;
        if (value.Text.Length == 0) return true;
        var path = App.Get<Theme>().Assets.GetValueOrDefault(value.Text, value.Text);
        if (KnowsAsset is null) asset = Assets.Load(type, path);
        if (asset is not null || KnowsAsset?.Invoke(type, path) == true) return true;
        Report(value.Place, $"{value} should be the path of a {type.Name}");
        return false;
    }

    private Markup? Read(ContentFile file, string source)
    {
        try
        {
            using var stream = file.Open();
            return MarkupReader.Read(stream, source);
        }
        catch (XmlException error)
        {
            Report(new MarkupPlace(source, error.LineNumber), error.Message);
            return null;
        }
    }
}
