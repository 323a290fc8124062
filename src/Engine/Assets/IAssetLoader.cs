namespace Brenvale.Engine;

/// <summary>Knows how assets of one type are read from the built content.</summary>
public interface IAssetLoader
{
    /// <summary>The asset at a path without extension, or null when there is none.</summary>
    object? Load(AssetStore store, string path);

    /// <summary>All assets of the type at a path: a sheet's sprites, a folder's files.</summary>
    IEnumerable<object> LoadAll(AssetStore store, string path);
}
