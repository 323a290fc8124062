namespace Brenvale.Engine;

/// <summary>Loads and caches the built content by path and type; an asset stays cached while it is referenced.</summary>
public sealed class AssetStore : AppPart
{
    private readonly Dictionary<Type, List<IAssetLoader>> loaders = [];
    private readonly Dictionary<(Type Type, string Path), AssetSlot> loaded = [];
    private readonly List<Bundle> bundles = [];

    /// <summary>Raised with a path whose file changed while the game runs.</summary>
    public Signal<string> Changed { get; } = new();

    /// <summary>True while a window shows the game: pictures and models are then prepared as soon as somebody asks for them.</summary>
    public bool IsShown { get; set; }

    /// <summary>Leaves the pictures of what is loaded now until they are drawn.</summary>
    internal bool DefersPictures { get; set; }

    /// <summary>Adds a loader for a type of asset; the first one that finds something wins.</summary>
    public void Register<T>(IAssetLoader loader)
    {
        if (!loaders.TryGetValue(typeof(T), out var known)) loaders[typeof(T)] = known = [];
        known.Add(loader);
    }

    public bool CanLoad(Type type) => loaders.ContainsKey(type) || DataLoader.Reads(type);

    public T? Load<T>(string path) where T : class => (T?)Load(typeof(T), path);

    public object? Load(Type type, string path)
    {
        if (path.Length == 0) return null;
        if (loaded.TryGetValue((type, path), out var slot) && slot.TryHold(out var known)) return known;

        var asset = LoadersOf(type).Select(loader => loader.Load(this, path)).FirstOrDefault(found => found is not null);
        loaded[(type, path)] = new AssetSlot(asset);
        return asset;
    }

    public IReadOnlyList<T> LoadAll<T>(string path) where T : class => [.. LoadAll(typeof(T), path).Cast<T>()];

    public IEnumerable<object> LoadAll(Type type, string path) => LoadersOf(type).SelectMany(loader => loader.LoadAll(this, path));

    /// <summary>The assets of a type that are in memory now.</summary>
    public IEnumerable<T> Loaded<T>() where T : class => Entries<T>().Select(entry => entry.Asset);

    /// <summary>A file of an open bundle or of the built content; the path has its extension.</summary>
    public ContentFile? Find(string path)
    {
        for (var i = bundles.Count - 1; i >= 0; i--)
        {
            if (bundles[i].Find(path) is { } packed) return packed;
        }

        return FileOf(path) is { } file ? new ContentFile(file) : null;
    }

    /// <summary>The bytes of a file; the path has its extension.</summary>
    public byte[]? ReadFile(string path) => Find(path)?.ReadAll();

    /// <summary>Where a file of the built content is on the disk, or null.</summary>
    public string? FileOf(string path)
    {
        if (App.Files.Content is null || path.Contains("..")) return null;
        var file = Path.Combine(App.Files.Content, path);
        return File.Exists(file) ? file : null;
    }

    /// <summary>
    /// The paths, without extension, of all files of a kind in a folder and the folders below it, in the order of their names.
    /// </summary>
    public IEnumerable<string> FilesIn(string folder, string extension)
    {
        if (App.Files.Content is not { } root || folder.Contains("..")) return [];
        var place = new DirectoryInfo(Path.Combine(root, folder));
        if (!place.Exists) return [];
        return place.EnumerateFiles("*" + extension, SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(root, file.FullName).Replace('\\', '/')[..^extension.Length])
            .Order(StringComparer.Ordinal);
    }

    /// <summary>Puts an asset in place of what the content has: for tests, and for assets that are made while the game runs.</summary>
    public void Put<T>(string path, T asset) where T : class => loaded[(typeof(T), path)] = new AssetSlot(asset);

    /// <summary>Releases unused assets; those that are still referenced stay valid.</summary>
    public void UnloadUnused()
    {
        foreach (var slot in loaded.Values) slot.Weaken();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
    }

    /// <summary>Reads this asset again when it is next asked for; existing references stay valid.</summary>
    public void Unload(object asset)
    {
        foreach (var (key, slot) in loaded)
        {
            if (ReferenceEquals(slot.Asset, asset)) loaded.Remove(key);
        }
    }

    /// <summary>Forgets all assets of a type, to load them again, and gives them with their paths.</summary>
    internal List<(string Path, T Asset)> TakeOut<T>() where T : class
    {
        var found = Entries<T>().ToList();
        foreach (var key in loaded.Keys.Where(key => key.Type == typeof(T)).ToArray()) loaded.Remove(key);
        return found;
    }

    /// <summary>Reads the asset again when it is next asked for, and tells everybody that it changed.</summary>
    public void Forget(string path)
    {
        ForgetAssets(path);
        Changed.Raise(path);
    }

    internal bool IsLoaded<T>(string path) => loaded.GetValueOrDefault((typeof(T), path))?.Asset is not null;

    internal void Add(Bundle bundle)
    {
        bundles.Add(bundle);
        ForgetAssetsOf(bundle);
    }

    internal void Remove(Bundle bundle)
    {
        if (bundles.Remove(bundle)) ForgetAssetsOf(bundle);
    }

    protected override void OnStart()
    {
        Register<byte[]>(new BytesLoader());
        Register<SceneObject>(new TemplateLoader());
        Register<SceneObject>(new ModelObjectLoader());
        Register<Model>(new ModelLoader());
        Register<Mesh>(new MeshLoader());
        Register<Material>(new MaterialLoader());
        Register<SpriteSheet>(new SheetLoader(App));
        Register<Sprite>(new SpriteLoader());
        Register<Texture>(new TextureLoader());
        Register<Film>(new FilmLoader());
        Register<AudioClip>(new AudioClipLoader());
    }

    // Removing a sheet also removes its sprites.
    private void ForgetAssets(string path)
    {
        var below = path + "/";
        foreach (var key in loaded.Keys)
        {
            if (key.Path == path || key.Path.StartsWith(below, StringComparison.Ordinal)) loaded.Remove(key);
        }
    }

    // Clears cached misses, since a newly opened bundle may have those assets.
    private void ForgetAssetsOf(Bundle bundle)
    {
        foreach (var path in bundle.Paths)
        {
            App.Get<Templates>().Forget(path);
            ForgetAssets(path);
        }
    }

    private IEnumerable<(string Path, T Asset)> Entries<T>() where T : class
    {
        foreach (var (key, slot) in loaded)
        {
            if (slot.Asset is T asset) yield return (key.Path, asset);
        }
    }

    private List<IAssetLoader> LoadersOf(Type type)
    {
        if (loaders.TryGetValue(type, out var known)) return known;
        if (DataLoader.Reads(type)) return loaders[type] = [new DataLoader(type)];
        App.Log.Error($"No loader reads assets of the type {type.Name}.");
        return [];
    }
}
