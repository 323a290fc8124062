using Brenvale.Engine;

namespace Brenvale.Game.Assets;

/// <summary>Caches assets of the installed game by path: for good, or until their tag is released.</summary>
public static class ResourcesManager
{
    private static readonly AppLocal<Dictionary<string, object?>> kept = new(() => []);
    private static readonly AppLocal<Dictionary<string, ResourceLoadItem>> tagged = new(() => []);

    /// <summary>
    /// An asset or, with <paramref name="isMulti"/>, the array of all at the path. The first request settles form and tag.
    /// </summary>
    public static object? LoadImmediately<T>(
        string path, bool isMulti, ResourcePriority priority = ResourcePriority.COMMON,
            ResourceTag tag = ResourceTag.RELEASE_ON_SWITCH_SCENE)
        where T : class
    {
        if (tagged.Value.TryGetValue(path, out var item)) return item.Obj;
        object? loaded = isMulti ? Resources.LoadAll<T>(path).ToArray() : Resources.Load<T>(path);
        tagged.Value[path] = new ResourceLoadItem(loaded, tag);
        return loaded;
    }

    /// <summary>A sprite of a sheet, which stays cached until the scene changes.</summary>
    public static Sprite? FindSprite(string sheetPath, string name)
    {
        foreach (var sprite in LoadImmediately<Sprite>(sheetPath, isMulti: true) as Sprite[] ?? [])
        {
            if (sprite.Name == name) return sprite;
        }

        return null;
    }

    /// <summary>An asset that stays cached as long as the game runs.</summary>
    public static T? Load<T>(string path)
        where T : class
    {
        var asset = kept.Value.GetValueOrDefault(path);
        if (asset is null or EngineObject { IsDestroyed: true }) kept.Value[path] = asset = Resources.Load<T>(path);
        return asset as T;
    }

    public static void UnloadResourceByTag(ResourceTag tag)
    {
        foreach (var (path, item) in tagged.Value.Where(entry => entry.Value.Tag == tag).ToArray())
        {
            item.Unload();
            tagged.Value.Remove(path);
        }
    }
}
