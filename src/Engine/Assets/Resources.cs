namespace Brenvale.Engine;

/// <summary>The packaged assets of the running application, by path without extension. What is missing gives null, silently.</summary>
public static class Resources
{
    public static T? Load<T>(string path) where T : class => App.Current.Get<AssetStore>().Load<T>(path);

    /// <summary>All assets of a type at a path: the sprites of a sheet, the files of a folder.</summary>
    public static IReadOnlyList<T> LoadAll<T>(string path) where T : class => App.Current.Get<AssetStore>().LoadAll<T>(path);

    /// <summary>Releases all assets that are unused. What is still shown somewhere stays as it is.</summary>
    public static void UnloadUnused() => App.Current.Get<AssetStore>().UnloadUnused();

    /// <summary>Releases one asset; existing references stay valid.</summary>
    public static void Unload(object asset) => App.Current.Get<AssetStore>().Unload(asset);

    public static byte[]? Bytes(string path) => Load<byte[]>(path);
}
