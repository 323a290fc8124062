using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The purchase kit of the channel.</summary>
[Pending("store")]
public sealed class PELLIXPurchaseManager : InnerSingleton<PELLIXPurchaseManager>
{
    public void gameExit()
    {
    }
}
