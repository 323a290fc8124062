namespace Brenvale.Engine;

/// <summary>The built content by path and type; each asset is read once and kept until nobody needs it.</summary>
public sealed class AssetStore : AppPart
{
    private readonly Dictionary<Type, IAssetLoader> loaders = [];
    private readonly Dictionary<(Type Type, string Path), object?> loaded = [];

    /// <summary>Raised with a path whose file changed while the game runs.</summary>
    public event Action<string>? Changed;

    public void Register<T>(IAssetLoader loader) => loaders[typeof(T)] = loader;

    public bool CanLoad(Type type) => loaders.ContainsKey(type);

    public T? Load<T>(string path) where T : class => (T?)Load(typeof(T), path);

    public object? Load(Type type, string path)
    {
        if (string.IsNullOrEmpty(path)) return null;
        if (loaded.TryGetValue((type, path), out var known) && known is not EngineObject { IsDestroyed: true }) return known;

        var asset = LoaderOf(type)?.Load(this, path);
        loaded[(type, path)] = asset;
        return asset;
    }

    public IReadOnlyList<T> LoadAll<T>(string path) where T : class =>
        [.. LoaderOf(typeof(T))?.LoadAll(this, path).Cast<T>() ?? []];

    /// <summary>The assets of a type that are in memory now.</summary>
    public IEnumerable<T> Loaded<T>() where T : class => loaded.Values.OfType<T>();

    /// <summary>The bytes of a file of the built content; the path has its extension.</summary>
    public byte[]? ReadFile(string path)
    {
        var file = FileOf(path);
        return file is null ? null : File.ReadAllBytes(file);
    }

    /// <summary>Where a file of the built content lies on the disk, or null.</summary>
    public string? FileOf(string path)
    {
        if (App.Files.Content is null || path.Contains("..")) return null;
        var file = Path.Combine(App.Files.Content, path);
        return File.Exists(file) ? file : null;
    }

    /// <summary>The paths, without extension, of all files of a kind in a folder and the folders below it, in the order of their names.</summary>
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
    public void Put<T>(string path, T asset) where T : class => loaded[(typeof(T), path)] = asset;

    /// <summary>Forgets all assets of a type, to load them again, and gives them with their paths.</summary>
    internal List<(string Path, T Asset)> TakeOut<T>() where T : class
    {
        var found = loaded.Where(entry => entry.Key.Type == typeof(T)).ToList();
        foreach (var entry in found) loaded.Remove(entry.Key);
        return [.. found.Where(entry => entry.Value is not null).Select(entry => (entry.Key.Path, (T)entry.Value!))];
    }

    /// <summary>Reads the asset anew when it is next asked for, and tells everybody that it changed.</summary>
    public void Forget(string path)
    {
        foreach (var key in loaded.Keys.Where(key => key.Path == path).ToArray()) loaded.Remove(key);
        Changed?.Invoke(path);
    }

    protected override void OnStart()
    {
        Register<byte[]>(new BytesLoader());
        Register<SceneObject>(new TemplateLoader());
    }

    private IAssetLoader? LoaderOf(Type type)
    {
        if (loaders.TryGetValue(type, out var loader)) return loader;
        App.Log.Error($"No loader reads assets of the type {type.Name}.");
        return null;
    }
}
