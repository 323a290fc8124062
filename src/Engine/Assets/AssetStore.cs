namespace Brenvale.Engine;

/// <summary>The built content by path and type; each asset is read once and kept until nobody needs it.</summary>
public sealed class AssetStore : AppPart
{
    private readonly Dictionary<Type, IAssetLoader> loaders = [];
    private readonly Dictionary<(Type Type, string Path), object?> loaded = [];

    /// <summary>Raised with a path whose file changed while the game runs.</summary>
    public event Action<string>? Changed;

    public void Register<T>(IAssetLoader loader) => loaders[typeof(T)] = loader;

    public T? Load<T>(string path) where T : class
    {
        if (string.IsNullOrEmpty(path)) return null;
        if (loaded.TryGetValue((typeof(T), path), out var known) && known is not EngineObject { IsDestroyed: true }) return (T?)known;

        var asset = LoaderOf<T>()?.Load(this, path);
        loaded[(typeof(T), path)] = asset;
        return (T?)asset;
    }

    public IReadOnlyList<T> LoadAll<T>(string path) where T : class =>
        [.. LoaderOf<T>()?.LoadAll(this, path).Cast<T>() ?? []];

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

    /// <summary>Puts an asset in place of what the content has: for tests, and for assets that are made while the game runs.</summary>
    public void Put<T>(string path, T asset) where T : class => loaded[(typeof(T), path)] = asset;

    public void Forget(string path)
    {
        foreach (var key in loaded.Keys.Where(key => key.Path == path).ToArray()) loaded.Remove(key);
        Changed?.Invoke(path);
    }

    protected override void OnStart() => Register<byte[]>(new BytesLoader());

    private IAssetLoader? LoaderOf<T>()
    {
        if (loaders.TryGetValue(typeof(T), out var loader)) return loader;
        App.Log.Error($"No loader reads assets of the type {typeof(T).Name}.");
        return null;
    }
}
