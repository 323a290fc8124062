/*
 * Drives purchases to their end and checks what the player, the server and the listeners are left
 * with. A test either opens the payment sheet and clicks its confirm button or uses the Buy
 * helper, and Store.NextStatus sets the status with which the store answers. Goods are counted
 * before the purchase and compared afterwards, through Owned, through OnServer or through both.
 * The last test goes without the sheet and sends receipt messages straight to the server.
 */
using Brenvale.Engine;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

public sealed class PurchaseTests : StoreTest
{
    [Theory]
    [InlineData(PayProductEnum.Diamond_760, GoodsType.Diamond, 760)]
    [InlineData(PayProductEnum.ChangAnPropsGiftPackage25, GoodsType.Delay, 25)]
    [InlineData(PayProductEnum.Charactor_UpStar_Material0, GoodsType.Charactor_UpStar, 30)]
    [InlineData(PayProductEnum.GiftPackage_Id, GoodsType.Coin, 20_000)]
    [InlineData(PayProductEnum.CoinPackage2, GoodsType.Coin, 43_000)]
    [InlineData(PayProductEnum.Charactor_UpLevel_Material2, GoodsType.Charactor_UpLevel, 600)]
    [InlineData(PayProductEnum.LevelUpPackage1, GoodsType.Charactor_UpLevel, 400)]
    [InlineData(PayProductEnum.ValueGiftSourcePricePackageId_SavileStreet, GoodsType.Diamond, 100)]
    public void WhatWasBoughtIsGrantedOnceAndStays(PayProductEnum product, GoodsType goods, int amount)
    {
        // The player may own some of the goods already, so the expected count builds on the
        // present one: 760 diamonds must raise it by exactly 760.
        var expected = Owned(goods) + amount;
        OpenSheet(product);
        Click("PaymentSheet/ConfirmBtn");
        Assert.Equal(Texts.Get(TextId.PurchaseReady), DialogText);
        Assert.Equal(expected, Owned(goods));

        // The restart shows that the grant is kept and not repeated: a receipt that was settled
        // again on start would raise the count of goods or the success count of 1.
        Restart();
        Assert.Equal(expected, Owned(goods));
        Assert.Equal(1, PlayerPurchaseData.Instance.GetBuyGoodsSuccessCount());
    }

    /// <summary>
    /// A text of 0 means that no dialog may open. LastSuccess must thus grant its 60 diamonds
    /// silently, while Remedied also tells of the delivery.
    /// </summary>
    [Theory]
    [InlineData(PayStatus.Remedied, TextId.PurchaseDelivered)]
    [InlineData(PayStatus.LastSuccess, 0)]
    public void EachKindOfSuccessGivesTheGoods(int status, int text)
    {
        var diamonds = Owned(GoodsType.Diamond);
        Store.NextStatus = status;
        OpenSheet(PayProductEnum.Diamond_60);
        Click("PaymentSheet/ConfirmBtn");
        Assert.Equal((diamonds + 60, text == 0 ? null : Texts.Get(text)), (OnServer(GoodsType.Diamond), DialogText));
    }

    [Fact]
    public void EveryEndingWithoutSuccessFreesTheScreenAndGivesNothing()
    {
        var (diamonds, failures, expected) = (Owned(GoodsType.Diamond), 0, 0);
        Pay.PurchaseFailed.Add(() => failures++);
        foreach (var (status, text) in new[]
        {
            (201, TextId.PurchaseFailed), (293, TextId.PurchaseFailed), (205, TextId.PurchaseRestoring), (292, 0), (900, 0), (901, 0),
            (910, TextId.PurchaseStoreError), (910, TextId.PurchaseStoreError), // It is told each time.
        })
        {
            Store.NextStatus = status;
            OpenSheet(PayProductEnum.Diamond_60);
            Click("PaymentSheet/ConfirmBtn");
            // The counter goes up once in each round, so an ending that raised PurchaseFailed
            // twice or not at all fails at once. After the eight statuses it stands at 8.
            Assert.Equal((++expected, text == 0 ? null : Texts.Get(text)), (failures, DialogText));
            Assert.False(Ui.IsOpenPanel(GameState.Loading));
            // The dialog is confirmed so that it does not cover the sheet of the next round; a
            // status with text 0 has opened none.
            if (text != 0) Click(Yes);
        }

        OpenSheet(PayProductEnum.Diamond_60);
        // Leaving the sheet with the back key is the ninth ending. It raises the event like the
        // others but opens no dialog.
        Game.Hand.Key(Key.Back);
        Settle();
        Assert.Equal((++expected, null), (failures, DialogText));

        // Something that the store does not sell.
        Pay.BuyProduct(default, default, isNeedConfirm: false, isCheckAntiAddiction: false);
        Pay.ConfirmBuyProduct(default, default);
        // BuyProduct and ConfirmBuyProduct must each report the unknown product once, which makes
        // eleven failures in all.
        Assert.Equal(expected + 2, failures);
        Assert.Equal((diamonds, diamonds), (Owned(GoodsType.Diamond), OnServer(GoodsType.Diamond)));
    }

    [Theory]
    [InlineData(PayProductEnum.coinkitLimitedJordan, Kit.Jordan)]
    [InlineData(PayProductEnum.ValueGiftSourcePricePackageId_SavileStreet, Kit.SavileStreet)]
    public void AProductUnlocksItsOwnKit(PayProductEnum product, Kit kit)
    {
        // The kit has to be locked at first, or the last assertion would say nothing about the
        // purchase.
        Assert.False(Player.IsAllLevelUnlockedInKit(kit));
        Buy(product);
        Restart();
        Assert.True(Player.IsAllLevelUnlockedInKit(kit));
    }

    [Theory]
    [InlineData(GameState.MyWorld, true)]
    [InlineData(GameState.MainUI, false)]
    public void TheKitOfTheValuePackIsShownAtOnceOnlyInMyWorld(GameState screen, bool isShown)
    {
        // The other panels are hidden first, so that the given screen decides whether the reward
        // panel opens.
        Ui.HideAllUI();
        Ui.ShowUI(screen);
        Settle();
        Buy(PayProductEnum.ValueGiftSourcePricePackageId_SavileStreet);
        Assert.Equal(isShown, Ui.IsOpenPanel(GameState.ValueGiftRewardPanel));
    }

    [Fact]
    public void ADoubleTapBuysOnce()
    {
        var diamonds = Owned(GoodsType.Diamond);
        OpenSheet(PayProductEnum.Diamond_60);
        // The sheet for this product is already open when Buy asks for it again. A gain of 60
        // rather than 120, and no sheet left over, show that both requests ended in one purchase.
        Buy(PayProductEnum.Diamond_60);
        Assert.Null(Game.App.World.FindComponent<PaymentSheet>());
        Assert.Equal(diamonds + 60, OnServer(GoodsType.Diamond));
    }

    [Fact]
    public void ALevelThatOpensBehindTheSheetLeavesThePurchaseOpen()
    {
        var diamonds = Owned(GoodsType.Diamond);
        OpenSheet(PayProductEnum.Diamond_60);
        // The puzzle starts while the sheet still waits for its answer. The click comes only after
        // the battle has been entered, so the confirm button must have outlived the change of
        // screen.
        PuzzleManager.Instance.StartPuzzle(PuzzleName.Windmill);
        Game.App.RunUntil(() => PuzzleManager.Instance.IsEnterBattle);
        Settle();

        Click("PaymentSheet/ConfirmBtn");

        Assert.Equal(diamonds + 60, Owned(GoodsType.Diamond));
    }

    [Fact]
    public void AScreenMaySpendOrAddGoodsWhenTheDialogCloses()
    {
        var (diamonds, coins) = (Owned(GoodsType.Diamond), Owned(GoodsType.Coin));
        // The listener changes goods while the purchase is being finished. Of the 60 new diamonds
        // it spends 50, which leaves 10 more than before; a lost grant would show as 50 fewer and
        // a lost expense as 60 more.
        Count(Pay.SuccessDialogClosed, () =>
        {
            Player.CostGoods(GoodsType.Diamond, 50, _ => { });
            Player.SetGoods(GoodsType.Coin, coins + 7);
        });
        Buy(PayProductEnum.Diamond_60);
        Assert.Equal((diamonds + 10, coins + 7), (OnServer(GoodsType.Diamond), OnServer(GoodsType.Coin)));
    }

    [Fact]
    public void ASuccessDialogThatIsReplacedStillCountsAsClosed()
    {
        // Count returns a function that tells how often the event has been raised so far.
        var closings = Count(Pay.SuccessDialogClosed);
        OpenSheet(PayProductEnum.Diamond_60);
        Click("PaymentSheet/ConfirmBtn");
        Assert.True(Pay.IsPurchaseSuccessDialogShown());

        // The new dialog takes the place of the success dialog before that was confirmed, so the
        // click on Yes answers the new one. The event must still have been raised exactly once.
        Ui.ShowDialog(new("Something else"));
        Settle();
        Click(Yes);
        Assert.Equal((false, 1), (Pay.IsPurchaseSuccessDialogShown(), closings()));
    }

    [Theory]
    [InlineData(PayProductEnum.Diamond_60, "Diamonds")]
    [InlineData(PayProductEnum.MonthCard_Id, "MonthCard")]
    [InlineData(PayProductEnum.RemoveAd_Id, "RemoveAds")]
    [InlineData(PayProductEnum.CoinPackage2, "Gift")]
    public void ThePaymentSheetShowsWhatIsSoldAndItsPrice(PayProductEnum product, string picture)
    {
        OpenSheet(product);
        var sheet = Game.App.World.FindComponent<PaymentSheet>()!;
        // Single throws when no picture or more than one is active, so this also checks that the
        // sheet shows just one.
        Assert.Equal((picture, Pay.GetPrice(product)), (sheet.Pictures.Children.Single(each => each.ActiveSelf).Name, sheet.Price.Text));
    }

    [Fact]
    public void WithoutANetworkNothingIsSoldAndThePlayerIsTold()
    {
        var failures = 0;
        Pay.PurchaseFailed.Add(() => failures++);
        Game.App.Get<Device>().IsCutOff = true;
        Pay.BuyProduct(PayProductEnum.Diamond_60, default, isNeedConfirm: false, isCheckAntiAddiction: false);
        Game.App.Run(0.5f);
        Assert.Equal((1, Texts.Get(TextId.NoNetwork)), (failures, DialogText));
        Assert.Null(Game.App.World.FindComponent<PaymentSheet>());
    }

    [Fact]
    public void TheServerTakesGainsOnlyForOwnReceiptsAndTwiceAtMost()
    {
        // Both helpers return the server's code, where 0 means accepted. Book registers an order
        // for a product, and Report settles one round of it with a count of goods of type 1, which
        // the last assertion reads as diamonds.
        int Book(string order, int product) => CodeOf(NetMessageId.RECEIPT_BOOK, new ReceiptData(order, product));
        int Report(string order, int round, int count) => Ask<object>(
            NetMessageId.RECEIPT_SETTLE, new ReceiptSettlement(order, round, [new() { type = 1, values = count }])).Code;

        // No order is booked yet, so the report is refused along with the three products and the
        // empty order.
        Assert.All(new[] { Book("a", 14), Book("a", 10), Book("a", 1001), Book("", 1), Report("a", 1, 500) },
            code => Assert.NotEqual(0, code));
        // Booking the same order for the same product again is accepted but adds nothing: one
        // receipt stays open.
        Assert.Equal((0, 0), (Book("a", 1), Book("a", 1)));
        Assert.Single(Ask<ReceiptListData>(NetMessageId.RECEIPT_LIST).Data!.open);
        // Once order a belongs to product 1, the server must refuse another product, a negative
        // count, an excessive count and a third round.
        Assert.All(new[] { Book("a", 2), Report("a", 1, -1), Report("a", 1, int.MaxValue), Report("a", 3, 9) },
            code => Assert.NotEqual(0, code));

        var diamonds = OnServer(GoodsType.Diamond);
        // Each round pays only the first time. Round 1 brings 5000 and its repeat nothing, round 2
        // brings 1000 and its repeat nothing, hence 6000 instead of 24000.
        foreach (var (round, count) in new[] { (1, 5000), (1, 9000), (2, 1000), (2, 9000) }) Report("a", round, count);
        Assert.Equal(diamonds + 6000, OnServer(GoodsType.Diamond));
    }
}
