namespace Brenvale.Engine;

/// <summary>Reads built models.</summary>
internal sealed class ModelLoader : IAssetLoader
{
    public const string Extension = ".model";

    /// <summary>Null for a damaged file. May be called from any thread.</summary>
    public static ModelFile? TryDecode(byte[] bytes, out string failure)
    {
        failure = "";
        try
        {
            return ModelFile.Read(bytes);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or OverflowException or OutOfMemoryException)
        {
            failure = error.Message;
            return null;
        }
    }

    public object? Load(AssetStore store, string path)
    {
        if (store.ReadFile(path + Extension) is not { } bytes) return null;
        if (TryDecode(bytes, out var failure) is { } file) return new Model(path, file);
        Log.Error($"The model {path}{Extension} can't be read: {failure}");
        return null;
    }

    public IEnumerable<object> LoadAll(AssetStore store, string path) =>
        store.FilesIn(path, Extension).Select(store.Load<Model>).OfType<Model>();
}
