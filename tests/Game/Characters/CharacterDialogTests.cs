/*
 * Exercises the dialogs around characters: sources of material, returned pieces, piece bags,
 * packs, promotions and unlocking. Tests open a dialog directly by its GameState or reach it
 * through the gallery, then act by clicks, the back key, handler calls or raised purchase events,
 * and check the open panels and the player's goods. TimeManager.Skip moves the clock where an
 * offer has to run out, and Game.Restart comes before asserts on what must outlast the session.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Profile;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterDialogTests : CharacterScreenTest
{
    /// <summary>
    /// Two other characters are owned, so the arrows are missing because Candy is locked and not
    /// for want of a neighbour to move to.
    /// </summary>
    [Fact]
    public void ALockedCharacterIsShownWithoutArrows()
    {
        Own(CharacterEnum.LILI, CharacterEnum.YUKATE);
        CharacterShowManager.Instance.ShowCharacter(CharacterEnum.CANDY);
        WaitFor(GameState.CharacterDetailsPanel);
        Assert.True(Shown("Arrows") == null && Shown("lockState") != null);
    }

    [Fact]
    public void EveryDialogOpensAndClosesWithTheBackKey()
    {
        GameState[] states =
        [
            GameState.AchievementCharactorPopPanel, GameState.AchievementCharactorNewPopPanel, GameState.CharacterArchivesPanel,
            GameState.CharacterDialogGetGoldCOINS, GameState.CharacterUnlockSecondDialog, GameState.CharactorUnivPieceExchangeDialog,
            GameState.CharacterPromotionBuyPanel, GameState.CharacterSaleGiftDialog, GameState.CharactorReturnPieceDialog,
            GameState.CharactorTipsPanel, GameState.CharactorLevelUpPanel, GameState.CharacterHowToGetNeedGoodsDialog,
            GameState.CharacterHowToGetNeedKitDialog, GameState.CharacterHowToGetNeedPieceDialog, GameState.CharacterDialogSublimation,
            GameState.CharacterHowToGetUnivPieceDialog, GameState.CharactorUnivPieceSelfChosePanel, GameState.CharactorGuidePanel,
        ];
        foreach (var state in states)
        {
            Game.Open(state);
            Settle();
            Game.Hand.Key(Key.Back);
            // Closing may take a while, so the wait ends as soon as the panel is gone and names
            // the state if it is not within 10 seconds. The short run after it separates one
            // dialog from the next.
            Game.App.RunUntil(() => !Ui.IsOpenPanel(state), seconds: 10, wanted: $"{state} closed");
            Game.App.Run(0.5f);
        }
    }

    [Fact]
    public void WhatWasOpenedFromTheShowGetsTheBackKey()
    {
        Own(CharacterEnum.LILI);
        // The way back depends on the target: from the store the back key returns to the gallery,
        // from the daily tasks it leaves only the home world and its entrances open.
        LeaveShow(dialog => dialog.OnGoToStore(), GameState.StorePanel);
        Assert.Equal(GameState.CharactorsPanel, Ui.GetCurrentState());

        LeaveShow(dialog => dialog.OnGoToDailyTask(), GameState.DailyTaskPanel);
        Assert.Equal([GameState.MyWorld, GameState.FunctionEnterPanel], Ui.OpenStates);

        // Opens the sources dialog over the character show, leaves through the given handler and
        // presses the back key once the opened panel has settled. The caller then checks where
        // that led.
        void LeaveShow(Action<CharacterHowToGetNeedGoodsDialog> go, GameState opened)
        {
            OpenDetails(CharacterEnum.LILI);
            Game.Open(GameState.CharacterHowToGetNeedGoodsDialog);
            go(Find<CharacterHowToGetNeedGoodsDialog>());
            WaitFor(opened);
            Settle(1);
            Game.Hand.Key(Key.Back);
            Settle();
        }
    }

    [Fact]
    public void ReturnedPiecesAreFollowedByCrystalsAndTheGuideGoesOnOnce()
    {
        // The lists have to be filled before the dialog opens. One kind of piece and two kinds of
        // crystal make the two rounds tell apart, and the counter shows whether the end is
        // announced more than once.
        var (guide, triggered) = (CharacterGuideManager.Instance, 0);
        guide.PieceItemList = [new() { itemId = (int)GoodsType.BEERGRIL_First_Piece, itemNum = 2 }];
        guide.AstrologyItemList =
        [
            new() { itemId = (int)GoodsType.Crystal_SSR_LS, itemNum = 4 }, new() { itemId = (int)GoodsType.Crystal_SSR_ZR, itemNum = 1 },
        ];
        guide.ReturnDialogEnded.Add(() => triggered++);
        Game.Open(GameState.CharactorReturnPieceDialog);
        Settle();
        Click("TakeBtn");
        // One object flies for each kind and not for each piece: two pieces of one kind are one
        // flight, and 4 and 1 crystals of two kinds are two.
        Assert.Single(Flights());
        Settle(4);
        Assert.Equal("×4", Find<GoodsTile>().Count.Text);
        Click("TakeBtn");
        Assert.Equal(2, Flights().Count);
        Settle(4);

        Assert.False(Ui.IsOpenPanel(GameState.CharactorReturnPieceDialog));
        Assert.Equal(1, triggered);
        Assert.Equal((0, 0), (guide.PieceItemList.Count, guide.AstrologyItemList.Count)); // Else it would greet again.

        static IReadOnlyList<SceneObject> Flights() => Ui.GetObjByGameState(GameState.CommonAnimationDialog)!.Children;
    }

    [Fact]
    public void ABagHandsOverOnlyACompleteChoice()
    {
        // Stays null until the bag calls back, which is how the test sees that an incomplete
        // choice was not handed over.
        List<CBagItem>? choice = null;
        var bag = Ui.Show<CharactorUnivPieceSelfChosePanel>(GameState.CharactorUnivPieceSelfChosePanel, UIGroup.SECOND)!;
        bag.Init(1020, 3, false, items => choice = items);
        Settle();
        var offers = bag.Owner.GetAllBelow<CharacterUnivPieceSelfChoseItem>();
        // The bag asks for 3, so picking offers 1, 0 and 0 fills it and no offer may be selectable
        // any more.
        foreach (var index in new[] { 1, 0, 0 }) Game.Hand.Click(offers[index].SelectBtn.Owner);
        Assert.All(offers, offer => Assert.False(offer.SelectBtn.Interactable));

        // Clicking the first chosen item takes it back, here the one of offer 1. With two of three
        // left the toast asks for 1 more, and picking offer 0 again makes three of item 1, the
        // expected (1, 3).
        Game.Hand.Click(bag.Owner.GetBelow<CharacterUnivPieceHadChoseItem>()!.Owner);
        Click("receiveBtnObj");
        Assert.Null(choice);
        var words = Ui.GetObjByGameState(GameState.ToastPrefab)!.GetAllBelow<Text>().Select(text => text.Text);
        Assert.Contains(Texts.Get(TextId.UnivBagChooseMore, 1), words);
        Settle(3);
        Game.Hand.Click(offers[0].SelectBtn.Owner);
        Click("receiveBtnObj");
        Assert.Equal([(1, 3)], choice!.Select(item => (item.itemId, item.itemNum)));
    }

    [Fact]
    public void AnOwnedCharacterIsPlacedAndTheLevelOpens()
    {
        Own(CharacterEnum.LILI);
        var isOpened = false;
        Game.Open(GameState.CharacterDialogSublimation);
        // The handler is replaced by a flag, so the test sees the request to open the level
        // without playing it.
        Find<CharacterDialogSublimation>().OnClickGoToLevel = () => isOpened = true;
        Settle();
        Click("ActionBtn");

        Assert.True(isOpened);
        // The placement is read only after a restart, which proves that it was saved and not just
        // held in memory.
        Game.Restart();
        Assert.Equal(CharacterEnum.LILI, CharacterSublimationManager.Instance.GetCharacterShownIn(PuzzleName.EightyDaysGlobe));
    }

    [Fact]
    public void TheGalleryAloneLeadsHomeWhileAToastIsShown()
    {
        // Everything is hidden first so that the gallery is the only panel. The toast counts as an
        // open panel too, yet must not keep the back key from leading home.
        UIManager.Instance.HideAllUI();
        UIManager.Instance.ShowCharactersPanelByEnterType();
        Settle();
        UIManager.Instance.ShowToast("Soon");
        Game.Hand.Key(Key.Back);

        Assert.True(UIManager.Instance.IsOpenPanel(GameState.MyWorld));
    }

    [Fact]
    public void ThePackPaysForItsOwnProductOnlyAndItsGoodsAreKept()
    {
        Game.Open(GameState.CharacterSaleGiftDialog);
        Settle();
        // A purchase of another product reaches the same event, and the pack must not give its
        // goods for it.
        PayMgr.Instance.PurchaseSucceeded.Raise(ProductOrderID.RemoveAdId);
        Settle();
        Assert.Equal(0, Player.GetGoods(GoodsType.Charactor_UpLevel));

        // The offer runs out while the player is paying.
        Click("BuyBtn");
        TimeManager.Skip(TimeSpan.FromHours(4));
        Settle(2);
        // A pending payment keeps the dialog open beyond its four hours, since the goods are still
        // to be handed over. Once paid, it closes.
        Assert.True(Ui.IsOpenPanel(GameState.CharacterSaleGiftDialog));
        Click("PaymentSheet/ConfirmBtn");
        Settle(2);
        var bags = Player.GetGoods(GoodsType.Charactor_UpLevel);
        Assert.False(Ui.IsOpenPanel(GameState.CharacterSaleGiftDialog));
        Game.Restart();
        // Without this check the comparison after the restart would also pass with 0 on both
        // sides.
        Assert.True(bags > 0);
        Assert.Equal(bags, Player.GetGoods(GoodsType.Charactor_UpLevel));
    }

    [Fact]
    public void ANewRareCharacterOpensTheEntranceOfItsPackForFourHours()
    {
        Characters.UnlockCharacterById((int)CharacterEnum.WITCH);
        // Inactive objects are included, so a hidden entrance is still found and fails on
        // ActiveSelf.
        var entrance = Ui.GetObjByGameState(GameState.FunctionEnterPanel)!.GetBelow<RoleGetGiftEntrance>(withInactive: true)!;
        Assert.True(entrance.Owner.ActiveSelf);
        entrance.OnEnterClick();
        Assert.True(Ui.IsOpenPanel(GameState.CharacterSaleGiftDialog));

        TimeManager.Skip(TimeSpan.FromHours(4));
        Assert.False(entrance.IsShow());
    }

    [Fact]
    public void ThePackClosesWhenItsFourHoursAreOver()
    {
        Game.Open(GameState.CharacterSaleGiftDialog);
        TimeManager.Skip(TimeSpan.FromHours(4));
        Settle(2);
        Assert.False(Ui.IsOpenPanel(GameState.CharacterSaleGiftDialog));
    }

    [Fact]
    public void ACharacterOfAKitIsSoldForCoinsOnlyOnceTheKitIsUnlocked()
    {
        var character = Record(CharacterEnum.LSKF);
        Give(GoodsType.Coin, 3000);
        // The coins expected at the end are worked out up front, the present amount less the
        // price. They are there from the start, so only the locked kit can hold the purchase back.
        var coins = Player.GetGoods(GoodsType.Coin) - character.GetPriceNum();
        Ui.ShowCharactersPanelByEnterType(character.Id);
        Settle();
        Assert.Null(Shown("UnlockBtn"));
        Assert.False(character.IsCanUnlock());
        Game.Hand.Key(Key.Back);
        Settle();

        // MannerData holds the number of the kit for this character. Unlocking that kit is the
        // only change between the two checks of IsCanUnlock.
        Player.UnlockKitLevelByKit((Kit)character.MannerData);
        Assert.True(character.IsCanUnlock());
        Ui.HideUI(GameState.CharactorsPanel);
        OpenGallery();
        TapCard(CharacterEnum.LSKF);
        Click("UnlockBtn");
        Confirm();
        WatchReveal();
        Assert.Equal((true, coins), (character.IsUnlocked(), Player.GetGoods(GoodsType.Coin)));
    }

    [Fact]
    public void ThePromotionSellsThePiecesAndLeadsToTheUnlock()
    {
        Give(GoodsType.Coin, 2000);
        Game.Open(GameState.CharacterPromotionBuyPanel);
        Settle();
        // The expected rest is taken from the price on the panel, so this checks that the player
        // pays what is shown. It must be read before the purchase.
        var coins = Player.GetGoods(GoodsType.Coin) - int.Parse(TextOf("PriceText"), NumberStyles.Number, CultureInfo.InvariantCulture);
        Click("BuyBtn");
        Confirm();
        Assert.Equal(coins, Player.GetGoods(GoodsType.Coin));
        Assert.Null(Shown("BuyBtn"));
        Click("GotoBtn");
        Assert.Equal(GameState.AchievementCharactorPopPanel, Ui.GetCurrentState());
        // The unlock button on the card shows that the bought pieces are enough for the character.
        Assert.NotNull(Shown("UnlockBtn"));
    }

    [Fact]
    public void WhereMaterialComesFromMayStillBeLocked()
    {
        Game.Open(GameState.CharacterHowToGetNeedGoodsDialog);
        Settle();
        var dialog = Find<CharacterHowToGetNeedGoodsDialog>();
        foreach (var go in new[] { dialog.OnGoToSecondWorld, dialog.OnGoToMysteryExp })
        {
            go();
            Settle();
            Assert.True(Ui.IsOpenPanel(GameState.ToastPrefab) && Ui.IsOpenPanel(GameState.CharacterHowToGetNeedGoodsDialog));
            // The toast is put away after each round, otherwise the one from the first handler
            // could satisfy the check for the second.
            Ui.HideUI(GameState.ToastPrefab);
        }
    }

    [Fact]
    public void TheFirstCharacterIsMetOnlyAfterSomeModels()
    {
        // Six finished levels are still too few to meet Lili, so her card shows the two texts for
        // an unmet character in place of piece counts.
        Player.FinishLevelNum = 6;
        OpenGallery();
        TapCard(CharacterEnum.LILI);
        var words = Find<PieceProgress>();
        Assert.Equal(Texts.Get(TextId.CharacterNotMet, Record(CharacterEnum.LILI).GetName()), words.PiecesText.Text);
        Assert.Equal(Texts.Get(TextId.ExploreLocked), words.SecondPiecesText.Text);
    }

    [Fact]
    public void WhoHasNoFavouritesAndNoCharactersIsLedToTheGallery()
    {
        // The player's own page is opened on the favourites tab by way of the data for other
        // players. Nothing is owned, so an empty favourite place has to lead to the gallery.
        OtherPlayerDataManager.Instance.JumpToMySelf(FromOtherWorldTabType.FavoriteRole);
        WaitFor(GameState.OtherPlayerWorldPanel);
        Settle(1);
        Click("Favourite1");
        Assert.True(Ui.IsOpenPanel(GameState.CharactorsPanel));
    }
}
