/*
 * Wraps stored sounds in clips named after the last part of their path; a missing file gives null
 * silently, an unreadable one null and a logged error.
 */
namespace Brenvale.Engine;

/// <summary>Reads sounds of the built content.</summary>
internal sealed class AudioClipLoader : IAssetLoader
{
    public object? Load(AssetStore store, string path)
    {
        if (store.Find(path + SoundFile.Extension) is not { } file) return null;
        try
        {
            return new AudioClip { Name = path[(path.LastIndexOf('/') + 1)..], Sound = StoredSound.Read(file.ReadShared()) };
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error($"The sound {path}{SoundFile.Extension} can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// The path itself comes first, as it may name a sound as well as a folder; whatever gives no
    /// clip is dropped.
    /// </summary>
    public IEnumerable<object> LoadAll(AssetStore store, string path) =>
        store.FilesIn(path, SoundFile.Extension).Prepend(path).Select(store.Load<AudioClip>).OfType<AudioClip>();
}
