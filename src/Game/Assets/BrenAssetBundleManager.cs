using System.Collections;
using System.Runtime.CompilerServices;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Assets;

/// <summary>
/// Takes assets out of bundles, downloading these when needed. Callbacks come inside the call or in a later frame, with null or
/// false on any failure. Every load holds one use of its bundle until <see cref="UnloadAssetBundle"/>. No extraPath has a meaning.
/// </summary>
public static class BrenAssetBundleManager
{
    private static readonly AppLocal<ConditionalWeakTable<Image, string>> newestSprites = new(() => []);
    private static readonly AppLocal<Bundle?> sceneBundle = new();

    /// <summary>
    /// Shows a sprite in an image. An image that was meanwhile asked to show another one, like a reused cell, keeps that.
    /// </summary>
    public static void LoadAssetSprite(
        string assetBundleName, string assetName, Image? img, string extraPath = "", Action<bool>? ResultCallBack = null)
    {
        if (img == null || assetBundleName == "" || assetName == "") return;
        var (requests, wanted) = (newestSprites.Value, $"{assetBundleName}/{assetName}");
        requests.AddOrUpdate(img, wanted);
        GetAsset<Sprite>(assetBundleName, assetName, sprite =>
        {
            if (requests.TryGetValue(img, out var newest) && newest != wanted) return;
            Give(img, sprite, () => img.Sprite = sprite, ResultCallBack);
        });
    }

    public static void LoadAssetVideo(string path, FilmPlayer? video, string extraPath = "", Action<bool>? ResultCallBack = null)
    {
        if (video == null || path == "") return;
        GetAsset<Film>(path, film =>
        {
            if (film == null) Log.Warning($"加载本地视频失败  video:{video}    clipVidio:{film}");
            Give(video, film, () => video.Clip = film, ResultCallBack);
        });
    }

    /// <summary>The asset that has its bundle's name.</summary>
    public static void GetAsset<T>(string name, Action<T?> callback)
        where T : class => GetAsset(name, name, callback);

    /// <summary>Answers inside the call when the bundle is on the device.</summary>
    public static void GetAsset<T>(string bundleName, string assetName, Action<T?> callback)
        where T : class
    {
        (bundleName, assetName) = (BundleNames.Normalize(bundleName), assetName.Replace('ı', 'i'));
        if (AssetBundleManager.Instance.LoadAssetBundleFromLocalFile(bundleName) is { } bundle) callback(bundle.Load<T>(assetName));
        else if (CanGet(bundleName)) Start(BundleRoutines.LoadAsset(bundleName, assetName, callback));
        else callback(null);
    }

    /// <summary>For a caller that never unloads: the bundle stays open only while it is among the recent ones.</summary>
    public static void GetCachedAsset<T>(string name, Action<T?> callback)
        where T : class => GetAsset<T>(name, asset =>
    {
        if (asset is not null) AssetBundleManager.Instance.KeepRecent(BundleNames.Normalize(name));
        callback(asset);
    });

    /// <summary>Hands a value of the caller's back with the asset.</summary>
    public static void GetAsset<T, TMessage>(string name, Action<T?, TMessage> callback, TMessage message)
        where T : class => GetAsset<T>(name, asset => callback(asset, message));

    public static void GetAsset<T, TMessage>(PuzzleName puzzle, string assetName, Action<T?, TMessage> callback, TMessage message)
        where T : class
    {
        if (puzzle != PuzzleName.None) GetAsset<T>(BundleNames.Model(puzzle), assetName, asset => callback(asset, message));
    }

    /// <summary>The whole open bundle, in a later frame.</summary>
    public static void GetAssetBundle(string name, Action<Bundle?> callBack) =>
        Start(BundleRoutines.Open(BundleNames.Normalize(name), WarnIfMissing(name, callBack)));

    /// <summary>The whole open bundle of a scene that is about to be entered.</summary>
    public static void GetSceneBundle(string name, Action<Bundle?> callBack) =>
        Start(BundleRoutines.OpenScene(BundleNames.Normalize(name), WarnIfMissing(name, callBack)));

    /// <summary>Calls back in a later frame, in which the models of a bundle on the device are decoded and quick to load.</summary>
    public static void PreloadModels(string name, Action callback) =>
        Start(BundleRoutines.PreloadModels(BundleNames.Normalize(name), callback));

    public static BundleOperation LoadLevelAsync(PuzzleName puzzle, string bundleName, Action? onFailed = null) =>
        LoadLevelAsync("Level" + puzzle, bundleName, onFailed);

    /// <summary>Opens a bundle and hands its scene to the scene loader, unless the game has turned to another scene meanwhile.</summary>
    /// <param name="onFailed">Runs when the bundle can't be had; the caller then has to take the loading panel away.</param>
    public static BundleOperation LoadLevelAsync(string levelName, string bundleName, Action? onFailed = null)
    {
        var (handle, scenes) = (new BundleOperation(), App.Current.Get<Scenes>());
        var (switches, load) = (scenes.SwitchCount, SceneLoadManager.Instance.NewestLoad);
        GetSceneBundle(bundleName, bundle =>
        {
            handle.IsDone = bundle is null;
            var isStale = scenes.SwitchCount != switches || SceneLoadManager.Instance.NewestLoad != load;
            if (bundle is not null) HoldScene(bundle, isStale);
            if (isStale) return;
            if (handle.IsDone) onFailed?.Invoke();
            else GameManager.Instance.OrNone()?.SwitchScene(levelName, "");
        });
        return handle;
    }

    /// <summary>Brings a bundle into the cache, and tells in a later frame whether it is there.</summary>
    public static void DownloadAssetBundle(string name, Action<bool>? finish, Action<float>? progress = null) =>
        Start(BundleRoutines.Download(BundleNames.Normalize(name), finish, progress));

    /// <summary>Gives back one use of a bundle, whatever <paramref name="force"/> says. Assets that are still shown stay.</summary>
    public static void UnloadAssetBundle(string assetBundleName, bool force = false) =>
        AssetBundleManager.Instance.UnloadAssetBundle(BundleNames.Normalize(assetBundleName), force: false);

    /// <summary>The bundle is on the device, or can be downloaded now.</summary>
    internal static bool CanGet(string name) =>
        AssetProvider.IsExistBundle(name) && (AssetProvider.IsLevelDownloaded(name) || App.Current.Get<Device>().IsOnline);

    /// <summary>Only the bundle of the scene that was shown last stays open.</summary>
    private static void HoldScene(Bundle bundle, bool isStale)
    {
        // A bundle that was closed by force has no use left to give back.
        if ((isStale ? bundle : sceneBundle.Value) is { IsDestroyed: false } unused) UnloadAssetBundle(unused.Name);
        if (!isStale) sceneBundle.Value = bundle;
    }

    private static Action<Bundle?> WarnIfMissing(string name, Action<Bundle?> callBack) => bundle =>
    {
        if (bundle is null) Log.Warning($"The bundle {name} is not there.");
        callBack(bundle);
    };

    private static void Start(IEnumerator routine) => AssetProvider.Instance.StartRoutine(routine);

    private static void Give(Component target, object? asset, Action assign, Action<bool>? result)
    {
        var isGiven = target != null && asset is not null;
        if (isGiven) assign();
        result?.Invoke(isGiven);
    }
}
