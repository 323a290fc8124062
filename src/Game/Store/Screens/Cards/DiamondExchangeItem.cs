/*
 * Sells the fixed offer that Index picks. A tap asks for confirmation, Pay checks the balance and
 * starts the exchange, and OnPaid reports the sale and thanks the player. The balance is checked
 * at different moments: coins ask first and check in Pay, while the other packs check both before
 * the question and in Pay.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>A card that sells coins, tips or extra time for diamonds.</summary>
public sealed class DiamondExchangeItem : Component
{
    /// <summary>The four coin offers come first.</summary>
    private static readonly Offer[] Offers =
    [
        Coins(30, 5), Coins(100, 6), Coins(250, 7), Coins(600, 8),
        Pack(DiamondExchange.SmallTips, 6, 1, 5), Pack(DiamondExchange.LargeTips, 6, 2, 5),
        Pack(DiamondExchange.SmallTime, 8, 10, 1), Pack(DiamondExchange.LargeTime, 8, 11, 1),
    ];

    /// <summary>
    /// Position in Offers, from 0 to 7, where 0 to 3 are coins. Another value throws as soon as the
    /// card is created.
    /// </summary>
    public int Index;
    public Text Count = null!;
    public Text Price = null!;

    private Offer Own => Offers[Index];

    public void OnClickBuy()
    {
        if (Own.Goods == GoodsType.Coin) Ask(Texts.Get(TextId.StoreExchangeQuestion, Own.Diamonds, Own.Count), Pay);
        else if (PlayerData.CanPay(GoodsType.Diamond, Own.Diamonds))
            Ask(Texts.Get(TextId.StoreSpendDiamonds, Own.Diamonds, Own.Count, NameOf(Own.Goods)), Pay);
        else ShowShortage();
    }

    protected override void OnCreated()
    {
        Count.Text = Texts.Times(Own.Count);
        Price.Text = Texts.Number(Own.Diamonds);
    }

    /// <summary>
    /// The count follows from the price: 30 diamonds buy 30 times CoinsPerDiamond.
    /// </summary>
    private static Offer Coins(int diamonds, int reportScene) =>
        new(GoodsType.Coin, diamonds * DiamondExchange.CoinsPerDiamond, diamonds, 7, reportScene, 1);

    private static Offer Pack(DiamondPack pack, int businessType, int reportScene, int goodsScene) =>
        new((GoodsType)pack.Goods, pack.Count, pack.Diamonds, businessType, reportScene, goodsScene);

    private static void ShowShortage()
    {
        // With payment switched off the player only gets a message, as the dialog's way to the
        // diamond shop would lead to nothing they could buy.
        if (!IsPaymentEnabled) Tell(Texts.Get(TextId.GoodsTooFewDiamonds));
        else Panels.ShowCommonDialog(CommonDialogEnum.DiamondTip,
            () => PlayerData.OnGoToShopStore(GoodsType.Diamond));
    }

    private void Pay()
    {
        // For coins this is the first check; for the other goods it repeats the one before the
        // question, since the balance may have changed while that was open.
        if (!PlayerData.CanPay(GoodsType.Diamond, Own.Diamonds)) ShowShortage();
        else Exchange(Own.Diamonds, Own.BusinessType, new GoodsItemData(Own.Goods, Own.Count), OnPaid, goodsScene: Own.GoodsScene);
    }

    private void OnPaid()
    {
        OstrelMgr.Instance.SendGamesCurrencyReport(Own.ReportScene, 1, Own.Diamonds);
        if (Own.Goods == GoodsType.Coin)
        {
            // Because coins lead the table, Index is also the number of the coin offer. Reordering
            // Offers would change what is reported.
            PlayerData.SetAfDataBuyCoin(Index);
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_diamond_exchange_coin, 3, Own.Diamonds);
        }

        PlaySound("buy");
        TellSuccess();
    }

    private sealed record Offer(GoodsType Goods, int Count, int Diamonds, int BusinessType, int ReportScene, int GoodsScene);
}
