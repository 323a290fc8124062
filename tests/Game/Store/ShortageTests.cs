/*
 * Checks which pack of coins or diamonds is offered to a player who cannot pay a price. A test
 * sets the purse, calls one entry of the offers table with the price, and lets Offered read the
 * dialogs that open. Offered also clicks on from the coin dialog to the diamond dialog when the
 * diamonds do not cover the coins, so reading the offers changes what is on screen.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Lottery;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Arena;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Store;

/// <summary>What is offered to a player who owns a part of a price, and then to one who lacks the diamonds for that.</summary>
public sealed class ShortageTests : IDisposable
{
    /// <summary>
    /// The first two entries work out the missing coins themselves; the others hand over the full
    /// price, except the jigsaw, which ignores it. With one coin missing, "gift" offers 20,000
    /// coins, while "goods", with smallest at 0, goes down to 6,000.
    /// </summary>
    private static readonly Dictionary<string, Action<int>> offers = new()
    {
        ["gift"] = price => CoinShortage.Offer(price - Owned(GoodsType.Coin)),
        ["goods"] = price => CoinShortage.Offer(price - Owned(GoodsType.Coin), smallest: 0),
        ["workshop"] = price => WorkShopPayment.OfferCoins(price, () => { }),
        ["arena"] = price => ArenaShortage.Offer(GoodsType.Coin, price, () => { }),
        ["arena, for diamonds"] = price => ArenaShortage.Offer(GoodsType.Diamond, price, () => { }),
        ["store, for diamonds"] = OfferUi.OfferDiamonds,
        ["event, for diamonds"] = price => DiamondPayment.Offer(price),
        ["lottery, for diamonds"] = LotteryPayment.OfferDiamonds,
        ["workshop, for diamonds"] = price => WorkShopPayment.OfferDiamonds(price, () => { }),
        ["tower ride, for diamonds"] = price => new FortunePayment().OfferDiamonds(price),
        ["jigsaw"] = _ => PuzzleModelShortage.OfferCoins(),
    };

    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Packs are the smallest that cover the gap: 30,000 missing coins lead to 50,000 for 250, and
    /// a player with 249 diamonds then lacks 1 and sees 210. The workshop sells the exact amount at
    /// 200 coins a diamond, rounded up: 150,000 cost 750, and 1 coin costs 1. The jigsaw goes by
    /// the diamonds owned: 99 still bring the pack for 30, 100 the one for 100.
    /// </summary>
    [Theory]
    [InlineData("gift", 30_000, 0, 0, "×50,000 for 250, then ×380")]
    [InlineData("gift", 30_000, 0, 249, "×50,000 for 250, then ×210")]
    [InlineData("gift", 30_000, 29_999, 0, "×20,000 for 100, then ×210")]
    [InlineData("gift", 90_000, 0, 0, "×120,000 for 600, then ×760")]
    [InlineData("gift", 90_000, 0, 300, "×120,000 for 600, then ×380")]
    [InlineData("gift", 90_000, 45_000, 300, "×50,000 for 250")]
    [InlineData("goods", 30_000, 0, 249, "×50,000 for 250, then ×210")]
    [InlineData("goods", 30_000, 15_000, 0, "×20,000 for 100, then ×210")]
    [InlineData("goods", 30_000, 29_999, 0, "×6,000 for 30, then ×210")]
    [InlineData("workshop", 600, 599, 0, "×1 for 1, then ×210")]
    [InlineData("workshop", 200_000, 50_000, 0, "×150,000 for 750, then ×760")]
    [InlineData("workshop", 200_000, 50_000, 500, "×150,000 for 750, then ×380")]
    [InlineData("arena", 1000, 500, 0, "×6,000 for 30, then ×210")]
    [InlineData("arena, for diamonds", 700, 0, 0, "×760")]
    [InlineData("arena, for diamonds", 700, 0, 350, "×380")]
    [InlineData("store, for diamonds", 700, 0, 350, "×380")]
    [InlineData("event, for diamonds", 700, 0, 350, "×380")]
    [InlineData("lottery, for diamonds", 700, 0, 350, "×380")]
    [InlineData("workshop, for diamonds", 700, 0, 350, "×380")]
    [InlineData("tower ride, for diamonds", 700, 0, 350, "×380")]
    [InlineData("jigsaw", 0, 0, 29, "×6,000 for 30, then ×60")]
    [InlineData("jigsaw", 0, 0, 99, "×6,000 for 30")]
    [InlineData("jigsaw", 0, 0, 100, "×20,000 for 100")]
    public void WhatIsOfferedFitsWhatIsMissing(string shop, int price, int coins, int diamonds, string expected)
    {
        // The purse has to be set first, because the offer is worked out from it at the moment of
        // the call.
        PlayerDataManager.Instance.SetGoods(GoodsType.Coin, coins);
        PlayerDataManager.Instance.SetGoods(GoodsType.Diamond, diamonds);
        offers[shop](price);
        Assert.Equal(expected, string.Join(", then ", Offered()));
    }

    [Theory]
    [InlineData("workshop", PayProductEnum.Diamond_210)]
    [InlineData("jigsaw", PayProductEnum.Diamond_60)]
    public void WhoHasBoughtTheDiamondsIsOfferedTheCoinsAgain(string shop, PayProductEnum diamonds)
    {
        PlayerDataManager.Instance.SetGoods(GoodsType.Coin, 0);
        PlayerDataManager.Instance.SetGoods(GoodsType.Diamond, 0);
        offers[shop](600);
        // Counting runs the iterator, and that is what clicks on to the diamond dialog and closes
        // the coin dialog.
        Assert.Equal(2, Offered().Count());
        Assert.False(stage.Panels.IsOpenPanel(GameState.BuyCoinDialog));

        // No payment is made here; the event alone has to bring the coin dialog back.
        PayMgr.Instance.PurchaseSucceeded.Raise(OfferUi.IdOf(diamonds));
        Assert.True(stage.Panels.IsOpenPanel(GameState.BuyCoinDialog));
    }

    private static int Owned(GoodsType goods) => PlayerDataManager.Instance.GetGoods(goods);

    /// <summary>
    /// Runs lazily and clicks as it goes, so walk through the result only once for an offer.
    /// </summary>
    private IEnumerable<string> Offered()
    {
        stage.App.Run(0.5f);
        if (stage.Panels.IsOpenPanel(GameState.BuyCoinDialog))
        {
            var price = stage.Read(GameState.BuyCoinDialog, "Price");
            yield return $"{stage.Read(GameState.BuyCoinDialog, "Info")} for {price}";
            // With enough diamonds the click below would buy the coins instead of leading to a
            // second offer, so reading stops here.
            if (Owned(GoodsType.Diamond) >= int.Parse(price, CultureInfo.InvariantCulture)) yield break;

            stage.Hand.Click("ExchangeBtn");
            stage.App.Run(0.5f);
        }

        yield return stage.Read(GameState.BuyDiamondDialog, "Info");
    }
}
