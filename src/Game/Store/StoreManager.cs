using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Protocol;

namespace Brenvale.Game.Store;

/// <summary>Buys at the game server.</summary>
public sealed class StoreManager : InnerSingleton<StoreManager>
{
    /// <summary>Raised for every answer to a purchase of common items.</summary>
    [Pending("store")]
    public Action<RemoteCallBackState, BuyItemRes?>? OnBuyCommonItemResDataAction;

    /// <param name="isRetry">Retries with the same uuid, so the server books it only once.</param>
    [Pending("store")]
    public void RequestBuyCommonItemData(int itemId, int itemNum, bool isRetry, BuyPropItemType buyPropItemType = BuyPropItemType.None)
    {
    }

    [Pending("store")]
    public void Init()
    {
    }

    [Pending("store")]
    public void LoadLimitedRemoveAdDataFromServer()
    {
    }

    [Pending("store")]
    public bool IsLimitedRemoveAdAcitived() => false;
}
