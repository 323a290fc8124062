using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The subscription.</summary>
[Pending("store")]
public sealed class SubscriptionDataManager : InnerSingleton<SubscriptionDataManager>
{
    public bool IsOpened() => false;
}
