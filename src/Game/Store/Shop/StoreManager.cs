/*
 * Handles what the store sells for videos, ad tickets or a listed price: each request goes through
 * StoreRequest.Send, and its answer is passed to a signal. The ad shop's rows and the latest
 * ticket count are kept between calls. RequestStoreAdGlobalData must have filled the ad shop
 * before a claim can update its rows or find the goods behind a shop id; until then claims are
 * still sent, but with scene 0.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Store;

/// <summary>What is paid with videos, ad tickets or a listed price. Listeners get refusals as SUCCESS, and read the code.</summary>
public sealed partial class StoreManager : InnerSingleton<StoreManager>
{
    /// <summary>The store's red dots may have changed.</summary>
    public Signal RedPointChanged { get; } = new();

    public Signal<RemoteCallBackState, StoreAdGlobalResData?> AdShopAnswered { get; } = new();
    public Signal<RemoteCallBackState, StoreAdReceiveResData?> AdGiftAnswered { get; } = new();
    public Signal<RemoteCallBackState, StoreAdRewardGoodsResData?> AdGoodsAnswered { get; } = new();
    public Signal<RemoteCallBackState, CostAdTicketResData?> TicketSpendAnswered { get; } = new();
    public Signal<RemoteCallBackState, BuyAdTicketResData?> TicketBuyAnswered { get; } = new();
    public Signal<RemoteCallBackState, BuyItemRes?> ItemBuyAnswered { get; } = new();
    private readonly AccountLocal<StoreAdGlobalData?> adShop = new();
    private int buyAdTicketsNum = 1;

    /// <summary>In diamonds.</summary>
    public int GetAdTicketPrice() => StoreTerms.AdTicketPrice;

    /// <summary>The count of the latest request to buy ad tickets.</summary>
    public int GetBuyAdTicketNum() => buyAdTicketsNum;

    public StoreAdGlobalData? GetStoreAdGlobalData() => adShop.Value;

    public void RequestStoreAdGlobalData(bool isShowLoading, Action<RemoteCallBackState, StoreAdGlobalResData?>? callback = null) =>
        StoreRequest.Send<StoreAdGlobalResData, StoreAdGlobalData>(
            NetMessageId.STORE_AD_GLOABLE_MESSAGE, null, new() { ShowLoading = isShowLoading, AlertOnFailure = false }, reply =>
            {
                var isOk = reply?.code == NetWorkErrorCode.OK;
                // Only an OK answer replaces the held shop; after a refusal or a lost answer the
                // earlier rows stay in use.
                if (isOk) adShop.Value = reply!.data;
                // A refusal is FAILED here, unlike in the answers that go through Announce, yet
                // the reply with its code is still passed along. The signal is raised before the
                // callback runs.
                var state = isOk ? RemoteCallBackState.SUCCESS : RemoteCallBackState.FAILED;
                AdShopAnswered.Raise(state, reply);
                callback?.Invoke(state, reply);
            });

    /// <summary>
    /// The scene is settled when sending, from the goods of the held row with this shopId.
    /// </summary>
    public void RequestStoreAdReceiveGoodsData(int shopId, int type, bool isCostAds) =>
        StoreRequest.Send<StoreAdReceiveResData, StoreAdGlobalData>(
            NetMessageId.STORE_AD_RECEIVE_MESSAGE,
            new StoreAdReceiveReqData { shopId = shopId, type = type, costAds = isCostAds ? 1 : 0 },
            StoreRequest.Chosen with { Scenes = StoreScenes.AdShop(ClaimedBy(shopId)) },
            reply =>
            {
                // Updates the held rows first, so that listeners of AdGiftAnswered read the new
                // counts.
                if (reply is not null) OnAdShopClaim(reply);
                AdGiftAnswered.Announce(reply);
            });

    public void RequestStoreAdRewardGoodsData(int configId) =>
        StoreRequest.Send<StoreAdRewardGoodsResData, StoreAdRewardGoodsData>(
            NetMessageId.STORE_AD_REWARD_GOODS,
            new StoreAdRewardGoodsReqData { id = configId },
            StoreRequest.Chosen with { Scenes = StoreScenes.VideoCoins },
            AdGoodsAnswered.Announce);

    public void RequestCostAdTicketData(int type, int scene, int num) =>
        StoreRequest.Send<CostAdTicketResData, CostAdTicketData>(
            NetMessageId.COST_ADS_ITEM,
            new CostAdTicketReqData { type = type, scene = scene, num = num },
            StoreRequest.Chosen with { AlertWithoutNetwork = true },
            TicketSpendAnswered.Announce);

    public void RequestBuyAdTicketResData(int num)
    {
        // Noted before sending, so a listener of TicketBuyAnswered can ask how many were wanted; a
        // refused or failed request leaves it set too.
        buyAdTicketsNum = num;
        var options = StoreRequest.Chosen with { AlertWithoutNetwork = true, Scenes = StoreScenes.AdTickets };
        StoreRequest.Send<BuyAdTicketResData, BuyAdTicketData>(
            NetMessageId.BUY_ADS_ITEM, new BuyAdTicketReqData { num = num }, options, TicketBuyAnswered.Announce);
    }

    public void RequestBuyCommonItemData(int itemId, int itemNum, BuyPropItemType buyPropItemType = BuyPropItemType.None) =>
        StoreRequest.Send<BuyItemRes, BuyItemResData>(
            NetMessageId.SHOP_BUY_ITEM,
            new BuyItemReq { itemId = itemId, itemNum = itemNum },
            StoreRequest.Chosen with { AlertWithoutNetwork = true, Scenes = StoreScenes.Item(itemId, buyPropItemType) },
            ItemBuyAnswered.Announce);

    /// <summary>Replaces the rows that sell the same goods; an empty shop takes all rows.</summary>
    public void UpdateStoreAdGlobalDataWithItemList(List<StoreAdItem> items)
    {
        if (adShop.Value is null) return;
        // The added rows are then matched with themselves below, which changes them only where the
        // items name the same goods twice.
        if (adShop.Value.itemList.Count == 0) adShop.Value.itemList.AddRange(items);
        foreach (var held in adShop.Value.itemList)
        {
            // The last item with the same goodsId wins: a sum of 3 and then 5 for the same goods
            // leaves 5. Held rows without a match keep their values, and a shop that already has
            // rows takes no new ones.
            if (items.FindLast(item => item.goodsId == held.goodsId) is not { } item) continue;
            held.sum = item.sum;
            held.surplusSum = item.surplusSum;
            held.totalSum = item.totalSum;
            held.needDiamond = item.needDiamond;
        }
    }

    /// <summary>
    /// Gives 0 when no shop is held or no row has this id.
    /// </summary>
    private GoodsType ClaimedBy(int shopId) => (GoodsType)(adShop.Value?.itemList.Find(row => row.id == shopId)?.goodsId ?? 0);

    private void OnAdShopClaim(StoreAdReceiveResData reply)
    {
        // The daily task counts only claims that succeeded, while the rows are also updated from a
        // refusal if it carries data.
        if (reply.code == NetWorkErrorCode.OK) DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.JoinStoreWatchAd);
        if (reply.data is { } data) UpdateStoreAdGlobalDataWithItemList(data.itemList);
    }
}
