using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The subscription.</summary>
public sealed class SubscriptionDataManager : InnerSingleton<SubscriptionDataManager>
{
    [Pending("store")]
    public bool IsOpened() => false;
}
