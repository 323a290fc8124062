/*
 * Covers what surrounds the draws of the gacha: the ticket shop, the daily offer, the track of
 * gifts, the pet pack and the red dot that the festival hub listens to. Tests buy or claim by
 * clicking, then compare the player's goods with what State or the panel says. Goods given by Own
 * are chosen to match prices exactly, so a wrong or repeated charge shows in the sums. Some tests
 * stop the server or raise a purchase of another product midway, and the screen must come through
 * that unchanged.
 */
using System.Numerics;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class GachaShopAndGiftTests : GachaTest
{
    /// <summary>
    /// Outside Chinese the figure is the part saved: 85 percent paid gives 100 - 85 = 15. In
    /// Chinese it is the part paid in tenths: 85 gives 8.5 and 80 gives 8, without a trailing zero.
    /// A value below ten counts as tenths already, so 8 stays 8.
    /// </summary>
    [Theory]
    [InlineData(85, false, "15")]
    [InlineData(85, true, "8.5")]
    [InlineData(80, true, "8")]
    [InlineData(10, true, "1")]
    [InlineData(8, true, "8")]
    public void DiscountsAreWrittenAsTheLanguageDoes(int percentPaid, bool isChinese, string figure) =>
        Assert.Equal(figure, DrawShopItem.DiscountOf(percentPaid, isChinese));

    [Fact]
    public void AShopThatClosedUnderTheStoreStaysClosed()
    {
        Enter();
        Click("ShopBtn");
        Player.OnGoToShopStore(GoodsType.Coin);
        Settle();
        // The shop is hidden while the store lies over it. Going back from the store must not
        // bring it up again.
        Ui.HideUI(GameState.GachaStorePanel);

        Click("StorePanel/BackBtn");
        Assert.False(Ui.IsOpenPanel(GameState.GachaStorePanel) || Ui.IsOpenPanel(GameState.StorePanel));
    }

    /// <param name="isShown">1 while the shop is open.</param>
    /// <param name="left">The milliseconds until it closes.</param>
    /// <param name="isOpen">Whether the player can buy something.</param>
    [Theory]
    [InlineData(1, 1000, true)]
    [InlineData(1, 0, false)]
    [InlineData(0, 1000, false)]
    public void AShopWhoseTimeIsOverSaysSoAndCloses(int isShown, int left, bool isOpen)
    {
        Enter();
        // The canned reply is in force while the shop is clicked. Both conditions have to hold for
        // the shop to open: the flag is 1 and there is time left.
        Answer(NetMessageId.GACHA_HUNCH_SHOPLIST, new GachaShopData { isShowShop = isShown, resTimes = left }, () => Click("ShopBtn"));
        Assert.Equal(!isOpen, Ui.IsOpenPanel(GameState.CommonDialog));
        if (isOpen) return;

        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
        Click(Yes);
        Assert.False(Ui.IsOpenPanel(GameState.GachaStorePanel));
    }

    [Fact]
    public void OnlyALowerPriceHasABadge()
    {
        Enter();
        Click("ShopBtn");
        BuySomethingElse();
        var row = Game.Hand.Sight.Find("Offer1").Get<DrawShopItem>()!;
        // The percentage paid comes in langId. The edges are tried: 1 and 99 are real reductions,
        // while 100 is the full price and 0 stands for no reduction.
        foreach (var percentPaid in new[] { 0, 1, 99, 100 })
        {
            row.Show(new() { id = 1, langId = percentPaid }, Ticket, () => { });
            Assert.Equal(percentPaid is 1 or 99, row.DiscountObj.ActiveSelf);
        }
    }

    [Fact]
    public void TheShopTakesTheLastDiamondsAndLeadsToWhatIsMissing()
    {
        // The 160 diamonds are exactly the price of Offer3, so the purchase must succeed with
        // nothing left over. The 10 coins are too few for Offer2, which makes it lead to the coin
        // dialog.
        Own(GoodsType.Diamond, 160);
        Own(GoodsType.Coin, 10);
        Enter();
        Click("ShopBtn", "Offer3/BuyBtn", Yes);
        Settle(3);
        Assert.Equal((10, 0), (Player.GetGoods(Ticket), Player.GetGoods(GoodsType.Diamond)));
        // One of five purchases is used up, and some text of the shop has to say so.
        Assert.Contains(Ui.GetObjByGameState(GameState.GachaStorePanel)!.GetAllBelow<Text>(), text => text.Text.EndsWith(" 4/5"));

        Click("Offer2/BuyBtn", Yes);
        Assert.True(Ui.IsOpenPanel(GameState.BuyCoinDialog));

        Click("BuyCoinDialog/CloseBtn", "Offer4/BuyBtn", "GotoBtn");
        Assert.True(Ui.IsOpenPanel(GameState.VipBannerPopPanel));
    }

    [Fact]
    public void TheWayToUniversalPiecesOpensTheGiftsOfTheDraw()
    {
        Enter();
        // The dialog is opened from home, so the jump has to open the gacha's gifts without the
        // gacha being on screen.
        ActivityDialogs.GoHome();
        List<int> wanted = [(int)GoodsType.UniversalPiece_CZ, (int)CharacterEnum.ALICE];
        Ui.ShowUIWithInputData(GameState.CharacterHowToGetUnivPieceDialog, UIGroup.SECOND, wanted);
        Settle();
        Click("CharacterHowToGetUnivPieceDialog/jumpBtn");
        Settle();
        Assert.True(Ui.IsOpenPanel(GameState.GachaGiftPanel));
    }

    [Fact]
    public void AnOfferThatSellsOutMovesToTheEndOnlyAtTheNextVisit()
    {
        Enter();
        Click("ShopBtn");
        // The order is noted before the purchase, because the list must not jump under the
        // player's finger. Sold-out offers are sorted to the end when the shop is opened again.
        var rows = Rows();
        Click("Offer1/BuyBtn", "PaymentSheet/ConfirmBtn", Yes);
        Settle(3);
        Assert.False(Game.Hand.Sight.Find("Offer1/BuyBtn").Get<Button>()!.IsUsable);
        Assert.Equal(rows, Rows());

        Click("GachaStorePanel/BackBtn", "ShopBtn");
        Assert.Equal(("Offer1", "Offer1"), (rows[0], Rows()[^1]));

        static List<string> Rows() =>
            Ui.GetObjByGameState(GameState.GachaStorePanel)!.GetAllBelow<DrawShopItem>().ConvertAll(row => row.Owner.Name);
    }

    [Fact]
    public void TheDailyOfferGivesItsTicketsOnceADay()
    {
        Enter();
        Click("DailyDiscountObj");
        // The notice of a foreign purchase arrives while the daily offer is open. It must neither
        // close the offer nor count as buying it, hence exactly 5 tickets below.
        BuySomethingElse();
        Click("BuyButton");
        // The payment sheet does not come at once in each case; if it is missing, BuyBtn has to be
        // clicked first.
        if (!Sees("PaymentSheet/ConfirmBtn")) Click("BuyBtn");
        Click("PaymentSheet/ConfirmBtn", Yes);
        Settle(3);
        Assert.Equal((5, 5), (Player.GetGoods(Ticket), State.itemNum));
        Assert.False(Sees("DailyDiscountObj"));

        SkipTo(TimeManager.Now.AddDays(1));
        // The offer is looked for after leaving and entering again on the new day.
        Click("GachaPanel/BackBtn", "GachaEnter");
        Assert.True(Sees("DailyDiscountObj"));
    }

    [Fact]
    public void GiftsAreClaimedOnceAndABoxShowsTheTrueCount()
    {
        Own(Ticket, 60);
        Enter();
        // Four draws of ten take 40 of the 60 tickets and reach the first four gifts, but not the
        // fifth.
        DrawUnseen(4);
        Click("GiftBtn", "GachaGiftPanel/HelpBtn", "GachaGiftHelpPanel/OkBtn", "Gift5");
        var track = Panel<GachaGiftPanel>(GameState.GachaGiftPanel);
        Assert.True(track.GiftboxTipObj.ActiveSelf);
        // Clicking a gift out of reach opens its box and clicking it again closes it.
        Click("Gift5");
        Assert.False(track.GiftboxTipObj.ActiveSelf);
        Click("Gift5");
        // Scrolling closes the box too, and the click that follows does not bring it back.
        track.ScrollRect.Content!.AnchoredPosition += new Vector2(0, 20);
        Game.App.Frames(1);
        Assert.False(track.GiftboxTipObj.ActiveSelf);
        Click("Gift5");
        Assert.False(track.GiftboxTipObj.ActiveSelf);

        var flowers = Player.GetGoods(GoodsType.Flow_Cultural);
        // Gift2 is clicked again after its reward was closed. The sum below allows for one claim
        // of 10 only.
        Click("Gift2", "GachaGiftGotRewardDialogPanel/Shade", "Gift2");
        Assert.Equal(flowers + 10, Player.GetGoods(GoodsType.Flow_Cultural));

        Click("Gift3");
        Click("SkipOpeningBtn");
        var won = Panel<DrawSinglePanel>(GameState.GachaGiftSinglePanel).LargeCard.Prize;
        // What the player owns is counted differently by prize: unlocked levels of the kit for a
        // level, the stock of goods for anything else. The progress screen must begin with that
        // number, as in "3/5".
        var owned = won.IsLevel ? $"{PrizeBooking.UnlockedCount(won.Kit)}" : $"{Player.GetGoods(won.Goods)}";
        Assert.StartsWith($"{owned}/", Assert.Single(CloseResults()));

        // The same gift is first claimed without a server, then again with one. Two pieces and a
        // single event prove that the failed try neither paid out nor was logged.
        FailToClaimChosenPieces();
        Click("Gift4", "SelectBtn", "SelectBtn", "receiveBtnObj", "GachaGiftGotRewardDialogPanel/Shade");
        Assert.Equal(2, Player.GetGoods(GoodsType.UniversalPiece_RW));
        Assert.Single(KitsTest.EventsOf(Game.App), line => line.Contains(" event_item_product "));
        // Gift1 has been left for last, so the dot must still be on here and go out with it.
        Assert.True(Gacha.GetIsGiftHasRedPoint());

        Click("Gift1", "GachaGiftGotRewardDialogPanel/Shade");
        Assert.False(Gacha.GetIsGiftHasRedPoint());
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void OnlyAGachaWithoutAWishOffersThePetPackAndOnlyOnce(int mode, bool isOffered)
    {
        Enter();
        Gacha.GetActivityOpenStateData()!.gachaMode = mode;
        Gacha.IsOpenBuyPet = true;

        // The pack may come at the first load only. The second pass expects none in either mode.
        foreach (var isExpected in new[] { isOffered, false })
        {
            Panel<GachaPanel>(GameState.GachaPanel).Load();
            Settle();
            Assert.Equal(isExpected, Ui.IsOpenPanel(GameState.BuyPetPanel));
            Ui.HideUI(GameState.BuyPetPanel);
        }
    }

    [Fact]
    public void TheFestivalHubHearsOfTheRedDot()
    {
        List<bool> dots = [];
        // The dot is read at the moment of each notice, so the last entry is what a listening hub
        // would show. If the manager gave notice before updating itself, the list would end with
        // the wrong value.
        FestivalManager.Instance.EntranceChanged.Add(() => dots.Add(Gacha.GetIsShowRedPointForAnniversary()));
        Enter();
        Assert.True(dots[^1]);

        for (var draw = 0; draw < 2; draw++)
        {
            Click("HardcoreButton");
            CloseResults();
        }

        Assert.False(dots[^1]);
    }

    [Fact]
    public void TheTrackThatWasAskedForOpensOnlyOnce()
    {
        Own(Ticket, 10);
        Enter();
        DrawUnseen();
        // The panel is asked to open the gifts by itself. That wish has to be used up once
        // granted, or closing the gifts would open them again.
        Ui.ShowUI(GameState.GachaPanel)!.Get<GachaPanel>()!.OpenFunctionTypeUI(OpenGachaFuncType.Gift);
        Game.App.RunUntil(() => Sees("Gift1"));
        Settle();
        Click("Gift1", "GachaGiftGotRewardDialogPanel/Shade", "GachaGiftPanel/CloseBtn");

        Assert.False(Ui.IsOpenPanel(GameState.GachaGiftPanel));
    }

    /// <summary>
    /// Chooses two pieces and lets the claim fail for want of a server. The server starts again
    /// before the dialog is cancelled, so that whatever follows can reach it. Afterwards the choice
    /// is closed and Gift4 is still there to be claimed, which the caller relies on.
    /// </summary>
    private void FailToClaimChosenPieces()
    {
        Click("Gift4", "SelectBtn", "SelectBtn");
        var server = Game.App.Get<LocalServer>();
        server.Stop();
        Click("receiveBtnObj");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.CommonDialog), seconds: 60);
        server.Start();
        Click("CancelBtnObj");
        Assert.False(Ui.IsOpenPanel(GameState.CharactorUnivPieceSelfChosePanel));
    }

    /// <summary>Such as in an earlier session, of which the store tells only now. What is on offer stays open.</summary>
    private void BuySomethingElse()
    {
        PayMgr.Instance.PurchaseSucceeded.Raise("another product");
        Settle();
    }
}
