/*
 * Fills the shared event shop with the adventure board's goods. Open asks the server first and
 * shows the panel only with the data of an accepted reply. The overrides tell the base class which
 * token pays, how to ask for the shop, which items it holds and how each is described. A trade
 * sends only the item's id, and the shop in its accepted reply is what the panel shows next.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>Trades the tokens of the adventure board.</summary>
internal sealed class AdventureStorePanel : EventShopPanel<AdventureShopData, AdventureShopItemData>
{
    private const int Trade = 4;

    protected override GoodsType Token => GoodsType.Adventure_Token;

    private static AdventureManager Board => AdventureManager.Instance;

    /// <summary>Asks the server what is on offer, and shows it.</summary>
    public static void Open() => Board.AskShop(reply =>
    {
        if (ActivityDialogs.Accept(reply))
            UIManager.Instance.ShowUIWithInputData(GameState.AdventureStorePanel, UIGroup.SECOND, reply.Data);
    });

    protected override void Ask(Action<NetReply<AdventureShopData>> onReply) => Board.AskShop(onReply);

    protected override List<AdventureShopItemData> ItemsOf(AdventureShopData shop) => shop.itemList;

    protected override EventShopEntry Describe(AdventureShopItemData item) => new(
        new() { itemId = item.goodsId, itemNum = item.rewardNum }, PriceOf(item), item.cycleType, item.surplusSum, item.totalSum);

    protected override void Buy(AdventureShopItemData item) => Board.Trade(item.id, reply =>
    {
        // The reply can come after the panel is destroyed, so that is checked before anything is
        // shown.
        if (this == null || !Accept(reply, NetWorkErrorCode.ADVENTURE_TOKEN_NOTENOUGH)) return;

        // Only a purchase of dice is reported here.
        if (item.goodsId == (int)GoodsType.Adventure_Dice)
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_adventure_dice, Trade, Board.ActivityId, PriceOf(item), 0);
        Celebrate(item);
        Show(reply.Data!);
    });

    /// <summary>
    /// The first cost entry sets the price; an empty list gives 0.
    /// </summary>
    private static int PriceOf(AdventureShopItemData item) => item.costItemList.FirstOrDefault()?.itemNum ?? 0;
}
