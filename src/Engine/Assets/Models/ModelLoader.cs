namespace Brenvale.Engine;

/// <summary>Reads built models.</summary>
internal sealed class ModelLoader : IAssetLoader
{
    public const string Extension = ".model";

    public object? Load(AssetStore store, string path)
    {
        if (store.ReadFile(path + Extension) is not { } bytes) return null;
        try
        {
            return new Model(path, ModelFile.Read(bytes));
        }
        catch (Exception error) when (error is IOException or InvalidDataException or OverflowException or OutOfMemoryException)
        {
            Log.Error($"The model {path}{Extension} can't be read: {error.Message}");
            return null;
        }
    }

    public IEnumerable<object> LoadAll(AssetStore store, string path) =>
        store.FilesIn(path, Extension).Select(store.Load<Model>).OfType<Model>();
}
