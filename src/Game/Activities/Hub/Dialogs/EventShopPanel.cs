using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Trades an event's tokens.</summary>
/// <typeparam name="TShop">What the server says is on offer.</typeparam>
/// <typeparam name="TItem">One row of it.</typeparam>
public abstract class EventShopPanel<TShop, TItem> : DrawPanel<TShop>
    where TShop : class
{
    private readonly PurchasePause pause = new();

    public EventShopItem ShopItemObj = null!;

    protected abstract GoodsType Token { get; }

    protected override void OnStart()
    {
        Show(Data);
        NewDayReload.Add(this, Reload);
    }

    /// <summary>Asks the server what is on offer.</summary>
    protected abstract void Ask(Action<NetReply<TShop>> onReply);

    protected abstract List<TItem> ItemsOf(TShop shop);

    protected abstract EventShopEntry Describe(TItem item);

    protected abstract void Buy(TItem item);

    /// <summary>True when something was bought; otherwise the player is told.</summary>
    protected bool Accept(NetReply reply, int tooPoorCode)
    {
        if (reply.Code == NetWorkErrorCode.REACH_MAX_LIMITED) HomeUi.Tell(Texts.Get(TextId.StoreNotAvailable));
        else if (reply.Code == tooPoorCode) HomeUi.Tell(GoodItemsManager.Instance.TooFew(Token));
        else if (ActivityDialogs.Accept(reply)) return true;
        return false;
    }

    protected void Show(TShop shop) => ShopItemObj.ShowCopies(ItemsOf(shop), (card, item) => card.Show(Describe(item), () =>
    {
        if (!pause.IsRunning) Buy(item);
    }));

    protected void Celebrate(TItem item)
    {
        pause.Start();
        HomeUi.PlaySound("buy");
        EventFlights.Fly([Describe(item).Goods]);
    }

    private void Reload() => Ask(reply =>
    {
        if (this == null || !ActivityDialogs.Accept(reply)) return;

        Init(reply.Data);
        Show(Data);
    });

    /// <summary>The store is a screen, which this dialog would cover.</summary>
    private void GoToStore(GoodsType goods)
    {
        Close();
        PlayerDataManager.Instance.OnGoToShopStore(goods);
    }

    private void OnClickGoldAddCallBack() => GoToStore(GoodsType.Coin);

    private void OnClickDiamondAddCallBack() => GoToStore(GoodsType.Diamond);
}
