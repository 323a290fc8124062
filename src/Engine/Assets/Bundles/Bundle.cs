using System.Collections;

namespace Brenvale.Engine;

/// <summary>
/// Content that comes as one file of its own, such as a level or its pictures. While it is open, its files are found at their
/// usual paths too, so that a scene in it loads like any other.
/// </summary>
public sealed class Bundle : EngineObject
{
    private readonly AssetStore store;
    private readonly Dictionary<string, ArraySegment<byte>> files;

    private Bundle(AssetStore store, string name, Dictionary<string, ArraySegment<byte>> files)
    {
        (this.store, this.files) = (store, files);
        Name = name;
        Paths = [.. files.Keys.Select(path => Path.ChangeExtension(path, null)).Distinct()];
        store.Add(this);
    }

    /// <summary>The paths of its files, without their extensions.</summary>
    public IReadOnlyList<string> Paths { get; }

    /// <summary>Null when the file is missing or is no bundle.</summary>
    public static Bundle? Open(string file)
    {
        try
        {
            return Open(File.ReadAllBytes(file), Path.GetFileName(file));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Null when the bytes are no bundle.</summary>
    public static Bundle? Open(byte[] bytes, string name) =>
        BundleFile.Read(bytes) is { } files ? new Bundle(App.Current.Get<AssetStore>(), name, files) : null;

    /// <summary>An asset by name, whatever its case.</summary>
    public T? Load<T>(string name) where T : class => (T?)Load(typeof(T), name);

    public object? Load(Type type, string name)
    {
        if (IsDestroyed) return null;
        var path = Paths.FirstOrDefault(path => IsNamed(path[(path.LastIndexOf('/') + 1)..], name) && store.Load(type, path) is not null);
        return path is not null
            ? store.Load(type, path)
            : LoadAll(type).FirstOrDefault(asset => IsNamed((asset as EngineObject)?.Name, name));
    }

    /// <summary>Loads an asset asynchronously; its pixels are decoded in the background.</summary>
    public BundleLoad LoadAsync(Type type, string name) => new(this, type, name);

    public BundleLoad LoadAsync<T>(string name) where T : class => LoadAsync(typeof(T), name);

    /// <summary>A routine that loads the bundle's models and unpacks them in the background, so that nobody waits for them later.</summary>
    public IEnumerator PreloadModels()
    {
        foreach (var path in Paths)
        {
            if (Find(path + ModelLoader.Extension) is null || store.Load<Model>(path) is not { } model) continue;
            yield return App.Current.Get<BackgroundWork>().Count(model.Prepare());
            if (IsDestroyed) yield break;
        }
    }

    /// <summary>All assets of a kind. The pixels of sprites are read in the background from now on, before they are first drawn.</summary>
    public IReadOnlyList<T> LoadAll<T>() where T : class
    {
        IReadOnlyList<T> assets = [.. LoadAll(typeof(T)).Cast<T>()];
        if (store.IsShown)
        {
            foreach (var page in assets.OfType<Sprite>().Select(sprite => sprite.Texture).OfType<SheetPage>().Distinct()) page.Prepare();
        }

        return assets;
    }

    /// <summary>Releases the file. An asset taken from it lives on for as long as somebody uses it.</summary>
    public void Close()
    {
        IsDestroyed = true;
        store.Remove(this);
    }

    internal ContentFile? Find(string path) => files.TryGetValue(path, out var bytes) ? new ContentFile(bytes) : null;

    private static bool IsNamed(string? asset, string name) => string.Equals(asset, name, StringComparison.OrdinalIgnoreCase);

    private IEnumerable<object> LoadAll(Type type) => IsDestroyed ? [] : Paths.SelectMany(path => store.LoadAll(type, path)).Distinct();
}
