/*
 * Covers the free pack and the discount pack that a player is offered after a long absence, and
 * the welcome through a link. StayAway makes the player a returning one; the tests then claim, buy
 * or let days pass. GiftManager answers which packs are on offer, and the goods are compared on
 * the client and the server.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

/// <summary>The two packs for players who come back after a long absence.</summary>
public sealed class ReturnPackTests : StoreTest
{
    [Fact]
    public void AReturningPlayerHasBothPacksAtOnceAndTheFreeOneOnlyOnce()
    {
        Assert.False(GiftManager.Instance.IsShowGiftIcon(ReturnGiftType.ReturnGiftPackage));
        // Without an absence the server refuses the claim, with the same code as it gives for a
        // repeated one below.
        Assert.Equal(57, Claim());
        StayAway();
        var packs = GiftManager.Instance;
        Assert.True(packs.IsShowGiftIcon(ReturnGiftType.ReturnGiftPackage) && packs.IsShowGiftIcon(ReturnGiftType.ReturnValueGiftPackage));

        var coins = Owned(GoodsType.Coin);
        // The claims run from left to right, so the first succeeds and the second is refused; 3000
        // coins must arrive, not 6000.
        Assert.Equal((0, 57), (Claim(), Claim()));
        Assert.Equal(coins + 3000, OnServer(GoodsType.Coin));
        // After a little more than three days the discount pack is gone, although the player still
        // counts as returning.
        Skip(3.1);
        Assert.Equal((true, false), (packs.IsReturnPlayer(), packs.IsShowGiftIcon(ReturnGiftType.ReturnValueGiftPackage)));
        StayAway();
        Assert.Equal(0, Claim());

        int Claim() => Ask<object>(NetMessageId.SYSTEM_RETURN_GIFT).Code;
    }

    [Fact]
    public void TheReturnPackIsGivenOnce()
    {
        StayAway();
        var coins = Owned(GoodsType.Coin);
        // The second round opens the panel and clicks through it again, which must not add another
        // 3000 coins.
        for (var i = 0; i < 2; i++)
        {
            Game.Open(GameState.ReturnGiftPackagePanel);
            Click("ReceiveBtn");
            Click(Yes);
        }

        Assert.Equal((coins + 3000, coins + 3000), (Owned(GoodsType.Coin), OnServer(GoodsType.Coin)));
    }

    [Fact]
    public void TheReturnPackArrivesThoughItsDialogHasClosed()
    {
        StayAway();
        var coins = Owned(GoodsType.Coin);
        // The request goes to the manager without a click in the dialog, so the coins must arrive
        // without the dialog's help.
        GiftManager.Instance.RequestReturnGiftResData();
        Settle();
        Assert.Equal((coins + 3000, coins + 3000), (Owned(GoodsType.Coin), OnServer(GoodsType.Coin)));
        Assert.True(GiftManager.Instance.IsGetReturnGiftPackage());
    }

    [Fact]
    public void APlayerWhoComesBackIsOfferedTheDiscountPackAfterSomeVisitsAndBuysItOnce()
    {
        const GameState Offer = GameState.ReturnValueGiftPackagePanel;
        StayAway();
        Assert.True(Ui.IsOpenPanel(GameState.ReturnGiftPackagePanel));
        // The limit of 20 steps keeps the loop from running on forever if the offer does not come;
        // the range check below then decides.
        for (var step = 0; step < 20 && !Ui.IsOpenPanel(Offer); step++) CloseOrVisitMyWorld();
        // The offer may come neither before the manager's number of visits nor after the tenth
        // one.
        Assert.InRange(Player.GetEnterMyWorldTimes(), GiftManager.ShowReturnGiftValueTimes, 10);
        var (diamonds, coins) = (OnServer(GoodsType.Diamond), OnServer(GoodsType.Coin));

        Click("ReturnValueGiftPanel/BuyBtn");
        Click("PaymentSheet/ConfirmBtn");
        Click(Yes);

        Assert.Equal((diamonds + 200, coins + 12000), (OnServer(GoodsType.Diamond), OnServer(GoodsType.Coin)));
        Assert.False(Ui.IsOpenPanel(Offer) || GiftManager.Instance.IsShowGiftIcon(ReturnGiftType.ReturnValueGiftPackage));

        // The next absence brings another one.
        StayAway();
        Assert.True(GiftManager.Instance.IsShowGiftIcon(ReturnGiftType.ReturnValueGiftPackage));

        void CloseOrVisitMyWorld()
        {
            // The home button can be touched only when nothing covers it. Otherwise this step goes
            // back once, and a later step tries the visit again.
            if (Game.Hand.Sight.CanTouch("mainPageBtn"))
            {
                HomeVisit.Begin();
                Click("mainPageBtn");
                Click("MyWorldBtn");
                return;
            }

            Game.Hand.Key(Key.Back);
            Settle();
        }
    }

    [Fact]
    public void APlayerWithBothPacksNoLongerCountsAsReturning()
    {
        StayAway();
        Buy(PayProductEnum.ReturnValueGiftPricePackageId);
        // The discount pack alone does not end the returning state; it is asked for again after
        // the free pack has been requested and another product bought.
        Assert.True(GiftManager.Instance.IsReturnPlayer());
        GiftManager.Instance.RequestReturnGiftResData();
        Settle();
        Buy(PayProductEnum.OneYuanGiftPricePackageId);
        Assert.False(GiftManager.Instance.IsReturnPlayer());
    }

    [Fact]
    public void ALinkWelcomesAPlayerOnceLikeALongAbsence()
    {
        // No welcome is due before the link arrives, so the link must be what brings the next one;
        // once shown, it is used up.
        Assert.False(GiftManager.Instance.TryShowReturnGift());
        DeepLinkManager.Instance.OnDeepLink("brenvale&1&kit&game");
        Assert.True(GiftManager.Instance.TryShowReturnGift());
        Settle();
        Assert.True(Ui.IsOpenPanel(GameState.ReturnGiftPackagePanel));
        Assert.False(GiftManager.Instance.TryShowReturnGift());
    }
}
