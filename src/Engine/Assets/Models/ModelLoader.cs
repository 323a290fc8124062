/*
 * Turns the bytes of a model file into a Model, or gives null when the file is missing or
 * unreadable, the latter with a logged error.
 */
namespace Brenvale.Engine;

/// <summary>Reads built models. In a window their meshes are unpacked in the background, else on their first use.</summary>
internal sealed class ModelLoader : IAssetLoader
{
    public const string Extension = ".model";

    public object? Load(AssetStore store, string path)
    {
        if (store.ReadFile(path + Extension) is not { } bytes || Read(bytes, path) is not { } file) return null;
        var model = new Model(path, file);
        if (store.IsShown) model.Prepare();
        return model;
    }

    public IEnumerable<object> LoadAll(AssetStore store, string path) =>
        store.FilesIn(path, Extension).Select(store.Load<Model>).OfType<Model>();

    private static ModelFile? Read(byte[] bytes, string path)
    {
        // Fetched up front because Report may be called later and on another thread, when the
        // meshes are unpacked.
        var log = App.Current.Log;
        try
        {
            // A damaged count can ask for an array of negative or huge length, hence the overflow
            // and memory errors caught below.
            return ModelFile.Read(bytes, Report);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or OverflowException or OutOfMemoryException)
        {
            Report(error.Message);
            return null;
        }

        void Report(string failure) => log.Error($"The model {path}{Extension} can't be read: {failure}");
    }
}
