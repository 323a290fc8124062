/*
 * Fills a shop card from a table row and the server's state for it, and starts the purchase that
 * the row's cost calls for. Init picks the row and must run before InitData, which redraws the
 * card and is called again with new state after a purchase. OnClickBuy tells the ways of paying
 * apart, and the outcomes come back through the two events subscribed in OnCreated, where each
 * card picks out its own.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>One row of the props or mystery shop, bought with money or goods; a kit row leads to its kit.</summary>
public sealed class ShopItem : ShopCard
{
    private const int KitRow = 3;
    private const int Unlimited = -1;

    private readonly PurchasePause pause = new();
    private ShopConfig_ShopConfig? row;
    private ShopItemData data = new();

    /// <summary>
    /// Stock left or an unlimited cycle makes a row available, but a total of 0 overrules both:
    /// surplus 5 with total 0 is sold out.
    /// </summary>
    private bool IsAvailable => (data.surplusSum > 0 || data.cycleType == Unlimited) && data.totalSum != 0;

    /// <summary>A product alone, or a currency and an amount.</summary>
    private int[] Cost => Array.ConvertAll(row!.Cost.Split(','), IdList.Number);

    private GoodsItemData? Reward => Team(row!.Reward).FirstOrDefault();

    public void Init(ShopItemData data)
    {
        row = Tables.ShopConfig_ShopConfig.GetBeanById(data.id)!;
        Owner.Name = $"ShopItem{data.id}";
        InitData(data);
    }

    public void InitData(ShopItemData data)
    {
        this.data = data;
        ShowMarks(row!.RarityLevel, row.TagId);
        ShowAvailable(IsAvailable);
        if (row.Type == KitRow)
        {
            ShowKit(Title(), (Kit)row.IconId);
            ShowPrice(Texts.Get(TextId.StoreExchange));
            return;
        }

        ShowGoods(Title(), IconManager.Instance.GetSpriteByIconId(row.IconId), Reward?.Count ?? 1);
        ShowNote(Limit());
        // A cost of "2,300" gives currency 2 and amount 300. A lone "45" does not match and is
        // priced below as product 45.
        if (Cost is [var currency, var amount])
        {
            ShowPrice(Texts.Number(amount), (GoodsType)currency);
            return;
        }

        // Hides a currency icon left by an earlier fill before the label writes the money price.
        ShowPrice("");
        PriceLabel.Show(BuyText, (PayProductEnum)Cost[0]);
    }

    public void OnClickBuy()
    {
        // The click does nothing before Init, on an unavailable row, or while the pause begun by
        // the last purchase runs.
        if (row is null || !IsAvailable || pause.IsRunning) return;
        if (row.Type == KitRow) SecretDataManager.Instance.OpenKit(row.SecretShopId);
        else if (Cost is [var product]) Buy((PayProductEnum)product);
        else if (Cost is [(int)GoodsType.Diamond, var price])
            Ask(Texts.Get(TextId.StoreSpendDiamonds, price, Reward?.Count ?? 1, Title()), () => PayDiamonds(price));
        else Request();
    }

    protected override void OnCreated()
    {
        this.Listen(SecretDataManager.Instance.ShopBuyAnswered, OnBought);
        this.Listen(SecretDataManager.Instance.GiftBought, OnProductBought);
    }

    /// <summary>
    /// "12_34" puts text 34 into format 12, and "34" alone is text 34. Otherwise the first reward
    /// gives the name, or the title stays empty.
    /// </summary>
    private string Title() => Array.ConvertAll(row!.Name.Split('_'), IdList.Number) switch
    {
        [var format, var name] => Texts.Get(format, Texts.Get(name)),
        [> 0 and var name] => Texts.Get(name),
        _ => Reward?.GetName() ?? "",
    };

    private string Limit() => data.totalSum == 0 ? Texts.Get(TextId.StoreSoldOut) : data.cycleType switch
    {
        1 => Texts.Get(TextId.StoreLeftToday, $"{data.surplusSum}/{row!.CycleNumber}"),
        2 => Texts.Get(TextId.StoreLeftThisWeek, $"{data.surplusSum}/{row!.CycleNumber}"),
        3 => Texts.Labelled(TextId.StoreLeft, data.surplusSum),
        _ => "",
    };

    private void PayDiamonds(int price)
    {
        if (PlayerData.CanPay(GoodsType.Diamond, price)) Request();
        else OfferDiamonds(price);
    }

    private void Request() => SecretDataManager.Instance.RequestBuyShopData(row!.Id, Cost[0]);

    private void OnBought(RemoteCallBackState state, SelectShopResData? reply)
    {
        // The answer reaches each listening card, so all but the one with the matching row id drop
        // out here. That card takes over the returned state even when the code is not OK, and
        // celebrates only on OK.
        if (reply?.data?.itemList is not [var bought, ..] || bought.id != row?.Id) return;
        InitData(bought);
        if (reply.code == NetWorkErrorCode.OK) Celebrate();
    }

    private void OnProductBought(PayProductEnum product)
    {
        if (row is null || Cost is not [var own] || own != (int)product) return;
        // This event carries only the product and no new row state, so the card lowers its own
        // count, stopping at 0.
        data.surplusSum = Math.Max(data.surplusSum - 1, 0);
        InitData(data);
        Celebrate();
    }

    private void Celebrate()
    {
        pause.Start();
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.mystery_redeem, row!.Type, row.Reward, 1);
        PlaySound("buy");
        Fly(Team(row.Reward));
    }
}
