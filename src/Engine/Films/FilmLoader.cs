namespace Brenvale.Engine;

/// <summary>Finds films in the built content; the sound of a film has the same name.</summary>
internal sealed class FilmLoader : IAssetLoader
{
    private const string Extension = ".webp";

    public object? Load(AssetStore store, string path) => store.ReadFile(path + Extension) is { } picture
        ? new Film(picture) { Name = path[(path.LastIndexOf('/') + 1)..], Sound = store.Load<AudioClip>(path) }
        : null;

    public IEnumerable<object> LoadAll(AssetStore store, string path) =>
        store.FilesIn(path, Extension).Select(store.Load<Film>).OfType<Film>();
}
