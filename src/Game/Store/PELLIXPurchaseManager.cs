using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The purchase kit of the channel.</summary>
public sealed class PELLIXPurchaseManager : InnerSingleton<PELLIXPurchaseManager>
{
    [Pending("store")]
    public void gameExit()
    {
    }
}
