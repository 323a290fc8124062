using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Assets;

/// <summary>Brings assets out of bundles, which may have to be downloaded first.</summary>
[Pending("assets")]
public static class BrenAssetBundleManager
{
    /// <summary>Answers inside this call or in a later frame; with null when there is no such asset.</summary>
    public static void GetAsset<T>(string name, Action<T?> callback)
        where T : class => callback(Resources.Load<T>(name));
}
