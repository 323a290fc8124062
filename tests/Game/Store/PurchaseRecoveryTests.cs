/*
 * Disturbs paid purchases in different ways, by a withheld result, a lost reply or a stopped
 * server, and checks that the goods arrive later and once. The disturbance is set up before the
 * sheet is confirmed; then a restart, a click on Yes or the passing of time starts the recovery.
 * Balances are compared before and after, in the harder cases on both client and server.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

/// <summary>Paid purchases whose goods come later.</summary>
public sealed class PurchaseRecoveryTests : StoreTest
{
    [Fact]
    public void AWithheldResultIsDeliveredAtTheNextStartOnly()
    {
        var diamonds = Owned(GoodsType.Diamond);
        Store.WithholdsResult = true;
        OpenSheet(PayProductEnum.Diamond_210);
        Click("PaymentSheet/ConfirmBtn");
        Assert.Equal(diamonds, Owned(GoodsType.Diamond));

        Restart();
        Assert.Equal((diamonds + 210, Texts.Get(TextId.PurchaseDelivered)), (Owned(GoodsType.Diamond), DialogText));
        // The first start has used up the result, so this one adds nothing and opens no dialog.
        Restart();
        Assert.Equal((diamonds + 210, null), (Owned(GoodsType.Diamond), DialogText));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APurchaseWhoseAnswerWasLostArrivesOnce(bool isBoughtAgain)
    {
        var diamonds = Owned(GoodsType.Diamond);
        // The server books the receipt, but its reply does not reach the game, which therefore
        // cannot give the goods yet. Buying again and answering Yes must both end at 60 diamonds,
        // not 120.
        NetWorkManager.Instance.LostReplyId = NetMessageId.RECEIPT_BOOK;
        OpenSheet(PayProductEnum.Diamond_60);
        Click("PaymentSheet/ConfirmBtn");
        Assert.Equal(diamonds, Owned(GoodsType.Diamond));

        if (isBoughtAgain) OpenSheet(PayProductEnum.Diamond_60);
        Click(isBoughtAgain ? "PaymentSheet/ConfirmBtn" : Yes);
        Click(Yes);
        Settle();
        Assert.Equal((diamonds + 60, diamonds + 60), (Owned(GoodsType.Diamond), OnServer(GoodsType.Diamond)));
    }

    [Fact]
    public void APurchaseThatIsMadeAgainWhileItIsRecoveredArrivesOnce()
    {
        Game.App.Get<Lockstep>().Latency = 5;
        // The different waits let the repeated purchase meet the recovery at different stages.
        foreach (var framesLater in new[] { 0, 9, 18, 27 })
        {
            var diamonds = Owned(GoodsType.Diamond);
            foreach (var product in new[] { PayProductEnum.Diamond_60, PayProductEnum.Diamond_210 })
            {
                NetWorkManager.Instance.LostReplyId = NetMessageId.RECEIPT_BOOK;
                OpenSheet(product);
                Click("PaymentSheet/ConfirmBtn");
            }

            Game.Hand.Click(Yes);
            Game.App.Frames(framesLater);
            // Purchase and confirmation are called directly, with no Settle between, so the
            // recovery is still under way. The two lost purchases give 60 + 210 = 270, and the
            // repeated one adds nothing.
            Pay.ConfirmBuyProduct(PayProductEnum.Diamond_210, PurchaseEnterType.Store_Purchase);
            Game.App.World.FindComponent<PaymentSheet>()!.Call("OnConfirm");
            Settle();
            Click(Yes);
            Game.App.Run(2);
            Assert.Equal((diamonds + 270, diamonds + 270), (Owned(GoodsType.Diamond), OnServer(GoodsType.Diamond)));
        }
    }

    [Fact]
    public void APurchaseThatTheServerBooksAfterTheGameGaveUpStillArrives()
    {
        var diamonds = Owned(GoodsType.Diamond);
        var server = Game.App.Get<LocalServer>();
        OpenSheet(PayProductEnum.Diamond_60);
        // With the server down at the confirmation nothing is booked, so the diamonds stay as they
        // were even after it is back.
        server.Stop();
        Click("PaymentSheet/ConfirmBtn");
        server.Start();
        Click(Yes);
        Game.App.Run(6);
        Assert.Equal(diamonds, Owned(GoodsType.Diamond));

        // Books the receipt by hand, as if the request had reached the server late; the running
        // game has to find it without a restart.
        CodeOf(NetMessageId.RECEIPT_BOOK, new ReceiptData("late", (int)PayProductEnum.Diamond_60));
        Game.App.Run(6);
        Assert.Equal((diamonds + 60, Texts.Get(TextId.PurchaseDelivered)), (Owned(GoodsType.Diamond), DialogText));
    }

    [Theory]
    [InlineData(-50, 0)]
    [InlineData(30, 0)]
    [InlineData(0, 7)]
    public void WhatChangesWhileASettlementWaitsForItsRetryStays(int change, int addedByScreen)
    {
        Give(GoodsType.Diamond, 100);
        var (diamonds, coins) = (Owned(GoodsType.Diamond) + 60 + change, Owned(GoodsType.Coin) + addedByScreen);
        var server = Game.App.Get<LocalServer>();
        // Stopping the server when the goods are granted leaves the settlement to a retry. What
        // changes meanwhile must not be overwritten by it: with -50 the diamonds end at 60 - 50 =
        // 10 above the start, on both sides.
        Pay.Success.Granted.Add(server.Stop);
        // The coins change at a different point, when the success dialog closes.
        Count(Pay.SuccessDialogClosed, () => Player.SetGoods(GoodsType.Coin, coins));
        OpenSheet(PayProductEnum.Diamond_60);
        Click("PaymentSheet/ConfirmBtn");
        server.Start();
        Click(Yes);

        if (change < 0) Player.CostGoods(GoodsType.Diamond, -change, _ => { });
        if (change > 0) Player.AddGoods(GoodsType.Diamond, change);
        Game.App.Run(6);
        Assert.Equal((diamonds, coins), (OnServer(GoodsType.Diamond), OnServer(GoodsType.Coin)));
        Assert.Equal((diamonds, coins), (Owned(GoodsType.Diamond), Owned(GoodsType.Coin)));
    }

    [Fact]
    public void APurchaseWaitsForAServerThatStaysAway()
    {
        var diamonds = Owned(GoodsType.Diamond);
        NetWorkManager.Instance.LostReplyId = NetMessageId.RECEIPT_BOOK;
        OpenSheet(PayProductEnum.Diamond_60);
        Click("PaymentSheet/ConfirmBtn");
        var server = Game.App.Get<LocalServer>();
        server.Stop();
        Click(Yes);
        // Long waiting without a server must neither give the goods nor drop the purchase; once it
        // is back, time alone brings the delivery.
        Game.Settle(20);
        Assert.Equal(diamonds, Owned(GoodsType.Diamond));
        server.Start();
        Game.Settle(30);
        Assert.Equal((diamonds + 60, Texts.Get(TextId.PurchaseDelivered)), (OnServer(GoodsType.Diamond), DialogText));
    }
}
