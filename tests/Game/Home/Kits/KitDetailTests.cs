/*
 * Covers a kit's own page and the offers around it: tapping levels in each state, the guide to the
 * first kit, the progress picture, scrolling, the top bar, and sales for goods or money. Tests set
 * up the player first and then open the page with OpenKit, because the page shows the kit chosen
 * at that moment. OfferKitOf and LeaveLevel play the two ways back from a level, to the cities and
 * to the kit's page. KitExchangeOffer.Show both opens the offer and tells whether there was one,
 * so a test that calls it may change the screen.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Home;

public sealed class KitDetailTests : KitTest
{
    /// <summary>Its pieces wait for the kit's models, so the big level itself needs no key of an event.</summary>
    [Fact]
    public void EveryWholeModelCanBeStartedOrBought()
    {
        // Kits without a whole model carry None and are skipped. Each other one must be unlocked
        // already or have a price above zero, or the player could never reach it.
        var wholeModels = Player.KitDataDic.Values.Select(kit => kit.KitPuzzleName).Where(level => level != PuzzleName.None);
        Assert.All(wholeModels, level => Assert.True(Player.GetIsUnlocked(level) || Player.GetPayNum(level) > 0));
    }

    [Theory]
    [InlineData(Kit.KazanMulticulturalCenter, TextId.ValuePack)]
    [InlineData(Kit.PotteryVillage, TextId.StoreTopUpGifts)]
    public void ALockedPrizeTellsWhereItCanBeWon(Kit kit, int text)
    {
        OpenKit(kit);

        Click(Player.LevelsOf(kit).First().ToString());

        Assert.Contains(Texts.Get(text), DialogText);
    }

    [Theory]
    [InlineData(Kit.MayanPyramid, TextId.ActivityEnded)]
    [InlineData(Kit.Troy, TextId.ActivityNotOpen)]
    [InlineData(Kit.SensuiTemple, TextId.ActivityNotOpen)]
    [InlineData(Kit.PersianPalace, TextId.ActivityNotOpen)]
    [InlineData(Kit.SilkRoadCaravan, TextId.ActivityNotOpen)]
    [InlineData(Kit.StadiumDistrict, TextId.ActivityNotOpen)]
    [InlineData(Kit.DwarvenMine, TextId.KitComesLater)]
    public void AnEventThatCannotBeEnteredSaysWhetherItIsOver(Kit kit, int text)
    {
        OpenKit(kit);

        // The toast is read right after the tap, with no Settle between that would let time pass.
        Game.Hand.Click(Player.LevelsOf(kit).First().ToString());

        Assert.Contains(Texts.Get(text), Ui.GetObjByGameState(GameState.ToastPrefab)!.GetBelow<Text>()!.Text);
    }

    [Fact]
    public void AKitWhoseNextLevelStandsInALockedCityLeadsThere()
    {
        Player.CityLockState_map[City.Kyoto] = false;
        OpenKit(Kit.Showa);
        // The page has to scroll to the level first, as a tap only reaches what is in sight.
        Detail.GoToLevel(SweetShop);
        Settle();
        Click(SweetShop.ToString());
        Assert.Contains("Kyoto", DialogText);

        Click("YesBtnObj");

        Assert.Equal([GameState.MainUI], Ui.OpenStates);
        Assert.True(Sees("item_Kyoto"));
    }

    [Fact]
    public void AnEventThatEndsUnderItsQuestionLeavesNoEmptyScreen()
    {
        Progression.FinishLevels(45);
        Game.Restart();
        OpenKit(Kit.FolkMuseum);
        // With every other screen hidden, closing the page would leave nothing behind it. That is
        // the case in which MyWorld has to open.
        UIManager.Instance.HideAllBut(GameState.KitInfoPanel);
        Click(Player.LevelsOf(Kit.FolkMuseum).First().ToString());

        // The event runs out while its question is still open, so the answer "yes" comes too late
        // to enter it.
        TimeManager.Skip(TimeSpan.FromDays(31));
        Click("YesBtnObj");

        Assert.True(UIManager.Instance.IsOpenPanel(GameState.MyWorld));
    }

    [Fact]
    public void TheFirstKitIsOpenedByItsGuideAndItsLevelsOpenPiecesOfTheWholeModel()
    {
        var level = new LevelHand(Game.App);
        Own(GoodsType.Coin, 20_000);
        // The constructor has marked the offer for Showa as made; this takes the mark back.
        UserDataManager.Instance.SetInt(ShowaOfferedKey, 0, KeyStore.Account);
        GuideHelper.Instance.ForceFinishModule(GuideIdType.Kit2Get, false);
        TapCard(Unbuilt);
        level.FinishLevel();
        Settle(2);
        PuzzleManager.Instance.ExitBattle();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.ExchangeKitPanel));
        Settle();
        // The guided offer has no close button, and on the page that follows neither the back key
        // nor a button leads away. Only the whole model can be tapped.
        Assert.False(Sees("CloseBtn"));
        Click("yesBtn");
        Game.Hand.Key(Key.Back);
        Assert.Equal((true, false, false), (Sees("KitImgBtn"), Sees("closeBtn"), Sees(TramStop.ToString())));

        Click("KitImgBtn");
        // The locked pieces are counted before any further level is built, as the base for the
        // comparison at the end.
        var locked = level.WaitForScreen().Tray.Pieces.Count(piece => piece.IsLocked);
        level.PlaceNext();
        Assert.True(LeaveLevel());
        Assert.Contains(Texts.Get(TextId.KitGuideDone), DialogText);
        Click("YesBtnObj");
        Assert.True(Sees("KitImgBtn"));

        foreach (var next in (PuzzleName[])[SweetShop, TramStop])
        {
            Detail.GoToLevel(next);
            Settle();
            Click(next.ToString(), "YesBtnObj");
            level.FinishLevel();
            Assert.False(LeaveLevel());
        }

        // No kit is offered whose page the player has just come from.
        Assert.True(Player.GetKitIsGuide(SweetShop));
        // Three levels are built by now: the first one, SweetShop and TramStop. The last two were
        // built after the locked pieces were counted, and each must have opened one piece, hence
        // two fewer below.
        Assert.Equal("3/9", Detail.Bk.PercentText.Text);
        // Position 1 is the top of the page, where the picture of the whole model can be tapped.
        Detail.InventoryTransform.VerticalPosition = 1;
        Click("KitImgBtn");
        Assert.Equal(locked - 2, level.WaitForScreen().Tray.Pieces.Count(piece => piece.IsLocked));
    }

    [Fact]
    public void TheKitOfferCountsTheNewLevelUpAndCanBeDeclined()
    {
        Finish(SweetShop);
        OfferKitOf(PuzzleName.ShowaToyShop);
        var dialog = Panel<ExchangeKitPanel>(GameState.ExchangeKitPanel);
        // Two levels are finished, but the dialog starts one lower, at "1/9", and counts up to
        // "2/9" while time passes.
        Assert.Equal("1/9", dialog.PercentText.Text);

        Settle(1.5f);
        Assert.Equal(("2/9", 2 / 9f), (dialog.PercentText.Text, dialog.PercentImg.FillAmount));
        Click("CloseBtn");
        // Declining returns to the cities, and asking again for the same level must offer nothing.
        Assert.Equal((GameState.MainUI, false), (Ui.GetCurrentState(), KitExchangeOffer.Show()));
    }

    [Fact]
    public void ACompleteKitIsNotOffered()
    {
        OpenCityList();
        // The whole model is still missing here, so the eight ordinary levels alone are enough to
        // stop the offer.
        Finish(Player.LevelsOf(Kit.Showa));
        PuzzleManager.Instance.SetCurrentPuzzleName(PuzzleName.ShowaToyShop);
        Assert.False(KitExchangeOffer.Show());
    }

    [Fact]
    public void AKitIsOfferedOnlyAmongTheCitiesAndOnlyForAFinishedModel()
    {
        PuzzleManager.Instance.SetCurrentPuzzleName(PuzzleName.ShowaToyShop);
        OpenCityList();
        // The two conditions are tested one at a time: first the cities without a finished model,
        // then a finished model without the cities, and at last both together.
        Assert.False(KitExchangeOffer.Show());

        Finish(PuzzleName.ShowaToyShop);
        Ui.HideUI(GameState.MainUI);
        Assert.False(KitExchangeOffer.Show());
        Ui.ShowUI(GameState.MainUI);
        Settle();
        Assert.True(KitExchangeOffer.Show());
    }

    [Theory]
    [InlineData(0, false, true)]
    [InlineData(2, true, true)]
    [InlineData(9, false, false)]
    public void ThePictureFillsWithColourAsLevelsAreBuilt(int built, bool hasMarker, bool hasGoal)
    {
        // The whole model is included, so that taking nine completes the kit. Both the marker and
        // the goal disappear then, while at zero only the marker is missing.
        Finish(Player.LevelsOf(Kit.Showa, withBigLevel: true).Take(built));

        OpenKit(Kit.Showa);

        var header = Detail.Bk;
        Assert.Equal(($"{built}/9", built / 9f), (header.PercentText.Text, header.KitImg.FillAmount));
        Assert.Equal((hasMarker, hasGoal), (header.KitPercentImage.Owner.ActiveSelf, header.SliderHeadImage.ActiveSelf));
    }

    [Fact]
    public void TheLongDescriptionMakesRoomForItself()
    {
        OpenKit(Kit.SavileStreet);
        var height = Detail.Bk.Owner.Rect!.Height;

        Click("showDescribeBtn");
        Assert.True(Detail.Bk.Owner.Rect.Height > height);
        Click("hideDescribeBtn");
        // Hiding the text must restore the exact height from before, not just a smaller one.
        Assert.Equal((height, false), (Detail.Bk.Owner.Rect.Height, Sees("KitImgBtn")));
    }

    [Theory]
    [InlineData(PlayMode.PlayMode_Pay, GoodsType.Coin)]
    [InlineData(PlayMode.PlayMode_Diamond, GoodsType.Diamond)]
    public void TheWholeModelIsUnlockedOnlyWhenItIsPaid(PlayMode mode, GoodsType goods)
    {
        Price(PuzzleName.Showa, mode, 60);
        var owned = Player.GetGoods(goods);
        OpenKit(Kit.Showa);
        Click("KitImgBtn");

        Seen<Button>("YesBtnObj").Click();
        // The tap alone must not unlock the model. Both the unlocking and the loss of 60 are
        // checked only once the level has started.
        Assert.False(Player.GetIsUnlocked(PuzzleName.Showa));
        Game.App.RunUntil(() => IsInLevel);

        Assert.Equal((true, owned - 60), (Player.GetIsUnlocked(PuzzleName.Showa), Player.GetGoods(goods)));
    }

    [Fact]
    public void EachKitRemembersItsScrollPositionExceptAfterALevel()
    {
        OpenKit(Kit.Showa);
        Detail.InventoryTransform.VerticalPosition = 0.4f;
        Click("closeBtn");
        OpenKit(Kit.SavileStreet);
        // A kit that was not opened before starts at 1, the top, and does not take over Showa's
        // 0.4.
        Assert.Equal(1, Detail.InventoryTransform.VerticalPosition, 0.01f);
        Click("closeBtn");

        OpenKit(Kit.Showa);
        Assert.Equal(0.4f, Detail.InventoryTransform.VerticalPosition, 0.01f);
        Click("closeBtn");
        // SweetShop belongs to Showa, so the dialog's button opens the same page again, this time
        // at the top in spite of the remembered 0.4.
        PuzzleManager.Instance.SetCurrentPuzzleName(SweetShop);
        Ui.ShowUI(GameState.ExchangeKitPanel);
        Settle(2);
        Click("yesBtn");
        Assert.Equal(1, Detail.InventoryTransform.VerticalPosition, 0.01f);
    }

    /// <summary>The player has left that kit for one of the tabs.</summary>
    [Fact]
    public void AKitThatWasFoundDoesNotCloseToAnEventThatHasOpenedAnotherOne()
    {
        Ui.ShowUI(GameState.SevenSignPanel);
        // Going from the event to the page leaves a way back to the event. It must be forgotten
        // once all screens are hidden and the tab is open.
        Ui.GoTo(GameState.KitInfoPanel);
        Ui.HideAllUI();
        Ui.ShowUI(GameState.KitCategoryPanel);
        OpenKit(Kit.Showa);

        Click("closeBtn");

        Assert.Equal(GameState.KitUI, Ui.CurrentScreen);
    }

    [Fact]
    public void TheTopBarShowsTheGoodsOfTheShopThatOpenedTheKit()
    {
        SecretDataManager.Instance.OpenKit((int)Kit.MarsColony);
        Settle();
        Assert.Equal((true, true), (Detail.TopItems.MysteryTokenParentObj.ActiveSelf, Detail.TopItems.AddCoinObj.ActiveSelf));
        // The page stays open while the amount changes, so the bar has to follow without being
        // opened again.
        Own(GoodsType.Coin, 77);
        Assert.Equal("77", Detail.TopItems.CoinText.Text);

        OpenKit(Player.KitDataDic.Keys.First(ArenaManager.Instance.IsContainsKitId));
        Assert.Equal((true, false), (Sees("ArenaTierParentObj"), Detail.TopItems.AddCoinObj.ActiveSelf));
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void ACoinKitIsSoldWholeWhileLessThanHalfIsUnlocked(int unlocked, bool isSold)
    {
        // Of Showa's eight ordinary levels, three are less than half and four are exactly half,
        // which already ends the sale. SaleOf gives null when there is none.
        Finish(Player.LevelsOf(Kit.Showa).Take(unlocked));
        var offers = LimitedPurchaseManager.Instance;

        Assert.Equal(isSold, CoinKitOffer.SaleOf(Player.KitDataDic[Kit.Showa], offers) is not null);
    }

    [Fact]
    public void BuyingAKitForMoneyUnlocksItsLevelsAndEndsTheSale()
    {
        OpenKit(Kit.Showa);

        Click("purchaseBtnObj", "PaymentSheet/ConfirmBtn");
        // The payment needs time to go through before its message can be confirmed.
        Settle();
        Click("YesBtnObj");

        Assert.True(Player.IsAllLevelUnlockedInKit(Kit.Showa));
        Assert.False(Detail.Purchase.Owner.ActiveSelf);
        Assert.All(Detail.Owner.GetAllBelow<LevelCardView>(), card => Assert.False(card.Price.ActiveSelf));
    }

    [Fact]
    public void ThePopUpOffersALargeKitOnceToWhoIsNoNewcomer()
    {
        UserDataManager.Instance.SetInt(ShowaOfferedKey, 0, KeyStore.Account);
        // One model below the limit the page opens alone; the increment further down reaches the
        // limit exactly, and the pop-up appears. The third visit shows that it comes only once.
        Player.FinishLevelNum = OfferPacing.ModelsOfNewPlayers - 1;
        OpenKit(Kit.Showa);
        Assert.Equal(GameState.KitInfoPanel, Ui.GetCurrentState());
        Click("closeBtn");

        Player.FinishLevelNum++;
        OpenKit(Kit.Showa);
        Assert.Equal(GameState.BuyCoinKitPanel, Ui.GetCurrentState());
        Click("CloseBtn", "closeBtn");

        OpenKit(Kit.Showa);

        Assert.Equal(GameState.KitInfoPanel, Ui.GetCurrentState());
    }

    [Fact]
    public void ALockedCharactersDialogLeadsToMyWorld()
    {
        OpenCityList();
        Ui.ShowUIWithInputData(GameState.ExchangeCharactorPanel, UIGroup.FIRST, CharacterEnum.YUKATE);
        Settle();

        Click("gotoBtn");

        // Only these three screens are compared, so others may be open too. The cities and the
        // dialog must both have closed.
        Assert.Equal([GameState.MyWorld],
            Ui.OpenStates.Intersect([GameState.MyWorld, GameState.MainUI, GameState.ExchangeCharactorPanel]));
    }

    /// <summary>The player comes back to the cities from this level.</summary>
    private void OfferKitOf(PuzzleName level)
    {
        // This order meets the conditions of the offer: the cities are open, the model is finished
        // and it is the current one. Half a second lets the dialog appear before its count rises.
        OpenCityList();
        Finish(level);
        PuzzleManager.Instance.SetCurrentPuzzleName(level);
        Assert.True(KitExchangeOffer.Show());
        Game.App.Run(0.5f);
    }

    /// <summary>Tells whether a message greets the player on the kit's page, as the guide's last one does.</summary>
    private bool LeaveLevel()
    {
        Settle();
        PuzzleManager.Instance.ExitBattle();
        // The exit takes time, so the app runs until the kit's page is there and then settles,
        // which gives a message or an offer time to open.
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.KitInfoPanel));
        Settle();

        // After a level, the player may be offered the whole kit.
        if (Ui.IsOpenPanel(GameState.BuyCoinKitPanel)) Ui.HideUI(GameState.BuyCoinKitPanel);
        return Ui.IsOpenPanel(GameState.CommonDialog);
    }
}
