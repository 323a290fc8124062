/*
 * Shows the adventure shop and trades its entries through AdventureManager. Open asks for the shop
 * first and shows the panel only with an accepted reply, whose data OnStart then puts on the
 * cards. A click on a card comes back to Buy, and a successful trade ends in OnBought, which
 * redraws the cards from the shop in the reply.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Board;

/// <summary>Trades the tokens of the adventure board.</summary>
internal sealed class AdventureStorePanel : DrawPanel<AdventureShopData>
{
    private const int Trade = 4;

    public AdventureShopItem ShopItemObj = null!;

    private static AdventureManager Board => AdventureManager.Instance;

    /// <summary>Asks the server what is on offer, and shows it.</summary>
    public static void Open() => Board.AskShop(reply =>
    {
        if (ActivityDialogs.Accept(reply))
            UIManager.Instance.ShowUIWithInputData(GameState.AdventureStorePanel, UIGroup.SECOND, reply.Data);
    });

    /// <summary>
    /// The first cards come from the data passed in by Open, so no second request is sent.
    /// </summary>
    protected override void OnStart() => Show(Data);

    private static void GoToStore(GoodsType goods) => PlayerDataManager.Instance.OnGoToShopStore(goods, GameState.NONE, UIGroup.SECOND);

    private void OnClickGoldAddCallBack() => GoToStore(GoodsType.Coin);

    private void OnClickDiamondAddCallBack() => GoToStore(GoodsType.Diamond);

    /// <summary>
    /// Used for the first filling and after each purchase; each card receives Buy as its click
    /// action.
    /// </summary>
    private void Show(AdventureShopData shop) => ShopItemObj.ShowCopies(shop.itemList, (card, item) => card.Show(item, Buy));

    private void Buy(AdventureShopItemData item) => Board.Trade(item.id, reply =>
    {
        // The panel may have been destroyed while the request was under way, and then there are no
        // cards left to update.
        if (this == null) return;

        // These two refusals get their own messages, so they are tested before Accept handles the
        // remaining replies.
        if (reply.Code == NetWorkErrorCode.REACH_MAX_LIMITED) HomeUi.Tell(Texts.Get(TextId.StoreNotAvailable));
        else if (reply.Code == NetWorkErrorCode.ADVENTURE_TOKEN_NOTENOUGH)
            HomeUi.Tell(Texts.Get(TextId.StoreNeedMore, GoodItemsManager.Instance.GetIconName(GoodsType.Adventure_Token)));
        else if (ActivityDialogs.Accept(reply)) OnBought(item, reply);
    });

    private void OnBought(AdventureShopItemData item, NetReply<AdventureShopData> reply)
    {
        HomeUi.PlaySound("buy");
        // Only a purchase of ordinary dice is reported, with the amount of its first cost item.
        if (item.goodsId == (int)GoodsType.Adventure_Dice)
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_adventure_dice, Trade, Board.ActivityId, item.costItemList[0].itemNum, 0);
        EventFlights.Fly([new() { itemId = item.goodsId, itemNum = item.rewardNum }]);
        // The reply carries the shop after the trade, so the amounts left and the buttons follow
        // it.
        Show(reply.Data!);
    }
}
