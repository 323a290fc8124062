using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Assets;

/// <summary>Brings assets out of bundles, which may have to be downloaded first.</summary>
[Pending("assets")]
public static class BrenAssetBundleManager
{
    /// <summary>Answers inside this call or in a later frame; with null when there is no such asset.</summary>
    public static void GetAsset<T>(string name, Action<T?> callback)
        where T : class => callback(Resources.Load<T>(name) ?? LoadPackaged<T>(name));

    /// <summary>Gives a film to a player, and tells whether there is one.</summary>
    public static void LoadAssetVideo(string path, FilmPlayer? video, string extraPath, Action<bool> ResultCallBack)
    {
        if (video == null || path == "") return;
        var name = path.ToLowerInvariant();
        var film = Bundle.Open(Path.Combine(App.Current.Files.Content ?? "", "bundles", name))?.Load<Film>(name);
        video.Clip = film;
        if (film is null) Log.Warning($"加载本地视频失败  video:{video}    clipVidio:{film}");
        ResultCallBack(film is not null);
    }

    /// <summary>Lets go of a bundle that was opened for a panel.</summary>
    public static void UnloadAssetBundle(string assetBundleName, bool force)
    {
    }

    private static T? LoadPackaged<T>(string name)
        where T : class
    {
        if (App.Current.Files.Content is not { } content || Bundle.Open(Path.Combine(content, "bundles", name)) is not { } bundle) return null;
        var asset = bundle.Load<T>(name);
        bundle.Close();
        return asset;
    }
}
