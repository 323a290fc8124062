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

    private static T? LoadPackaged<T>(string name)
        where T : class
    {
        if (App.Current.Files.Content is not { } content || Bundle.Open(Path.Combine(content, "bundles", name)) is not { } bundle) return null;
        var asset = bundle.Load<T>(name);
        bundle.Close();
        return asset;
    }
}
