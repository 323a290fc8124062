/*
 * Answers as if no offer were ever pushed: the query is false for every gift type and the other
 * methods change nothing.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Offers that come by themselves.</summary>
public sealed class PushGiftManager : InnerSingleton<PushGiftManager>
{
    [Pending("store")]
    public bool IsPushSkyDropGift(GiftType type) => false;

    [Pending("store")]
    public void Init()
    {
    }

    [Pending("store")]
    public void ResetDataFromServer()
    {
    }

    [Pending("store")]
    public void AddSkyDropSuperGiftFinishModelCount()
    {
    }
}
