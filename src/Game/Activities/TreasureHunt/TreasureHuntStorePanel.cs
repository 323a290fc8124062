/*
 * Sells goods for the hunt's coins on top of the shared event shop panel. Open asks for the offers
 * first and shows the screen with the reply as its input, so a refused request opens nothing. The
 * overrides tell the base class how to ask again, which items to list and how to describe them.
 * Buy sends the trade and puts the changed item back into the shown data.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>Trades the hunt's coins.</summary>
internal sealed class TreasureHuntStorePanel : EventShopPanel<SelectShopData, ShopItemData>
{
    protected override GoodsType Token => GoodsType.FCoin;

    private static TreasureHuntManager Hunt => TreasureHuntManager.Instance;

    /// <summary>Asks the server what is on offer, and shows it.</summary>
    public static void Open() => Hunt.AskShop(reply =>
    {
        if (ActivityDialogs.Accept(reply))
            UIManager.Instance.ShowUIWithInputData(GameState.TreasureHuntStorePanel, UIGroup.SECOND, reply.Data);
    });

    protected override void Ask(Action<NetReply<SelectShopData>> onReply) => Hunt.AskShop(onReply);

    /// <summary>A row that the table lacks is left out.</summary>
    protected override List<ShopItemData> ItemsOf(SelectShopData shop) => shop.itemList.FindAll(item => RowOf(item) is not null);

    protected override EventShopEntry Describe(ShopItemData item)
    {
        // Amount and price come from the first reward and the first cost alone; either is 0 when
        // its list is empty.
        var count = OfferUi.Team(RowOf(item)?.Reward ?? 0).FirstOrDefault()?.Count ?? 0;
        var price = item.costItemList.FirstOrDefault()?.itemNum ?? 0;
        return new(new() { itemId = item.goodsId, itemNum = count }, price, item.cycleType, item.surplusSum, item.totalSum);
    }

    protected override void Buy(ShopItemData item) => Hunt.Trade(item.id, reply =>
    {
        if (this == null) return;

        // The changed row is taken over before the reply is judged, so a refusal that carries a
        // row still updates the stock on screen. The row is matched by its id.
        if (reply.Data?.itemList is [var changed, ..])
        {
            Data.itemList[Data.itemList.FindIndex(each => each.id == changed.id)] = changed;
            Show(Data);
        }

        if (!Accept(reply, NetWorkErrorCode.USER_RESOURCE_NOTENOUGH)) return;

        TreasureHuntReports.Traded(reply.Data!.itemList[0]);
        Celebrate(item);
    });

    private static TreasureHuntCommon_TreasuerHuntShopConfig? RowOf(ShopItemData item) =>
        LocalModelManager.Instance.TreasureHuntCommon_TreasuerHuntShopConfig.GetBeanById(item.id);
}
