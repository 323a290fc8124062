namespace Brenvale.Engine;

/// <summary>Finds sounds in the built content.</summary>
internal sealed class AudioClipLoader : IAssetLoader
{
    private const string Extension = ".wav";

    public object? Load(AssetStore store, string path) =>
        store.Find(path + Extension) is null ? null : new AudioClip { Name = path[(path.LastIndexOf('/') + 1)..] };

    public IEnumerable<object> LoadAll(AssetStore store, string path) =>
        store.FilesIn(path, Extension).Select(store.Load<AudioClip>).OfType<AudioClip>();
}
