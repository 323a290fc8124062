/*
 * Reads whole files through the store, which searches open bundles before the disk; a miss gives
 * null or an empty list.
 */
namespace Brenvale.Engine;

/// <summary>Plain binary files, extension .bytes.</summary>
internal sealed class BytesLoader : IAssetLoader
{
    public object? Load(AssetStore store, string path) => store.ReadFile(path + ".bytes");

    public IEnumerable<object> LoadAll(AssetStore store, string path) => Load(store, path) is { } bytes ? [bytes] : [];
}
