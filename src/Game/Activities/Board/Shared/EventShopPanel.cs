/*
 * Shows a shop's rows as copies of one card, and leaves to the subclass what a row is, how it
 * looks and how it is bought. A tap on a card reaches Buy, whose reply the subclass can pass to
 * Accept and, if that returns true, follow with Celebrate. Celebrate starts the pause that Show's
 * cards check.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Network;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Board;

/// <summary>Trades an event's tokens.</summary>
/// <typeparam name="TShop">What the server says is on offer.</typeparam>
/// <typeparam name="TItem">One row of it.</typeparam>
public abstract class EventShopPanel<TShop, TItem> : DrawPanel<TShop>
    where TShop : class
{
    private readonly PurchasePause pause = new();

    public EventShopItem ShopItemObj = null!;

    protected abstract GoodsType Token { get; }

    protected override void OnStart() => Show(Data);

    protected abstract List<TItem> ItemsOf(TShop shop);

    protected abstract EventShopEntry Describe(TItem item);

    protected abstract void Buy(TItem item);

    /// <summary>True when something was bought; otherwise the player is told.</summary>
    protected bool Accept(NetReply reply, int tooPoorCode)
    {
        // The two refusals with a text of their own come first; other replies are left to
        // ActivityDialogs.Accept.
        if (reply.Code == NetWorkErrorCode.REACH_MAX_LIMITED) HomeUi.Tell(Texts.Get(TextId.StoreNotAvailable));
        else if (reply.Code == tooPoorCode)
            HomeUi.Tell(Texts.Get(TextId.StoreNeedMore, GoodItemsManager.Instance.GetIconName(Token)));
        else if (ActivityDialogs.Accept(reply)) return true;
        return false;
    }

    protected void Show(TShop shop) => ShopItemObj.ShowCopies(ItemsOf(shop), (card, item) => card.Show(Describe(item), () =>
    {
        // Asked at each tap, not when the cards are made, so cards already on show stop buying
        // while the pause runs.
        if (!pause.IsRunning) Buy(item);
    }));

    protected void Celebrate(TItem item)
    {
        pause.Start();
        HomeUi.PlaySound("buy");
        EventFlights.Fly([Describe(item).Goods]);
    }

    private static void GoToStore(GoodsType goods) => PlayerDataManager.Instance.OnGoToShopStore(goods, GameState.NONE, UIGroup.SECOND);

    private void OnClickGoldAddCallBack() => GoToStore(GoodsType.Coin);

    private void OnClickDiamondAddCallBack() => GoToStore(GoodsType.Diamond);
}
