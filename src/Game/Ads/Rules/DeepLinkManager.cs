using Brenvale.Game.Framework;

namespace Brenvale.Game.Ads;

/// <summary>The link by which the game was opened.</summary>
public sealed class DeepLinkManager : InnerSingleton<DeepLinkManager>
{
    [Pending("ads")]
    public bool IsDeepLink(DeepLinkNames name) => false;

    [Pending("ads")]
    public void SetFinishedForDeepLinkNames(DeepLinkNames name)
    {
    }
}
