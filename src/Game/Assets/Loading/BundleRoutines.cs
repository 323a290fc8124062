using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Assets;

/// <summary>The coroutines behind <see cref="BrenAssetBundleManager"/>. Every routine answers exactly once, in a later frame.</summary>
internal static class BundleRoutines
{
    private const float SecondsBetweenReports = 0.1f;
    private const float LeastRise = 0.03f;

    /// <summary>Takes one use of a bundle and notes in the catalogue whether it is on the device.</summary>
    public static IEnumerator Open(string name, Action<Bundle?> callback)
    {
        var operation = AssetBundleManager.Instance.LoadAssetBundle(name);
        yield return null;
        if (!operation.IsDone) yield return operation;

        var provider = AssetProvider.Instance;
        if (operation.Bundle is null) provider.SetLevelNoDownload(name);
        else if (!AssetProvider.IsLevelDownloaded(name)) provider.SetLevelDownLoaded(name);
        callback(operation.Bundle);
    }

    /// <summary>Opens the bundle of a scene and decodes its models in the background, so that entering it costs a frame little.</summary>
    public static IEnumerator OpenScene(string name, Action<Bundle?> callback)
    {
        Bundle? opened = null;
        yield return Open(name, bundle => opened = bundle);
        if (opened is not null) yield return opened.PreloadModels();
        callback(opened);
    }

    public static IEnumerator LoadAsset<T>(string bundleName, string assetName, Action<T?> callback)
        where T : class
    {
        BundleLoad? load = null;
        yield return Open(bundleName, bundle => load = bundle?.LoadAsync<T>(assetName));
        if (load is not null) yield return load;
        if (load?.Asset is null) Log.Warning($"[{bundleName}]: asset {assetName} == null");
        callback(load?.Asset as T);
    }

    /// <summary>Holds a bundle while its models are decoded and the callback runs.</summary>
    public static IEnumerator PreloadModels(string name, Action callback)
    {
        yield return null;
        var bundle = AssetBundleManager.Instance.LoadAssetBundleFromLocalFile(name);
        if (bundle is not null) yield return bundle.PreloadModels();
        callback();
        if (bundle is not null) AssetBundleManager.Instance.UnloadAssetBundle(name, force: false);
    }

    /// <summary>Brings a bundle into the cache.</summary>
    public static IEnumerator Download(string name, Action<bool>? finish, Action<float>? progress)
    {
        var operation = AssetBundleManager.Instance.Download(name);
        var reported = 0f;
        do
        {
            var pause = Wait.RealSeconds(SecondsBetweenReports);
            yield return Wait.Until(() => operation.IsDone || pause.IsDone);
            if (operation.IsDone || operation.AdvanceProgress() is var now && now <= reported + LeastRise) continue;
            reported = now;
            progress?.Invoke(now);
        }
        while (!operation.IsDone);

        var isFound = operation.Error is null;
        if (isFound) progress?.Invoke(1);
        finish?.Invoke(isFound);
    }
}
