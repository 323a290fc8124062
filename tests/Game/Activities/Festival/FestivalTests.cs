/*
 * Plays the festival's hub by touches, and in places by direct calls to the cards, routes and
 * manager behind it. The constructor starts the round and enters the hub, so each test begins
 * inside it; a test of the entrance or the poster has to press BackBtn first. The tests set goods,
 * data or the clock, act, let the game settle, and then compare the player's goods, Festival.Data
 * and what is open or touchable. Festival.Data is the state that the screens and the tests share.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The festival's hub, played by touches.</summary>
public sealed class FestivalTests : ActivityTest
{
    public FestivalTests()
    {
        StartRound(ActivityOpenStateType.Festival);
        Click("FestivalEnter");
    }

    private static FestivalManager Festival => FestivalManager.Instance;

    [Fact]
    public void TheSeventhDailyGiftIsABoxWhoseContentThePlayerChooses()
    {
        // Six steps of one day lead from the first day of the round to the seventh. The open state
        // is requested after each step, so that the hub's data keeps up with the clock.
        for (var day = 2; day <= 7; day++)
        {
            SkipTo(TimeManager.Now.AddDays(1));
            Hub.RequestActivityOpenStateData(false);
            Settle();
        }

        // The same button is pressed twice: the first claim is refused, and the refusal must leave
        // the gift claimable.
        ClickRefused("GetBtn");
        Click("GetBtn");
        Settle(2);
        Click("Shade", "receiveBtnObj");
        // Receiving the gift only puts the closed box among the goods. Its content is chosen
        // further down.
        Assert.Equal(1, Player.GetGoods(GoodsType.Piece_Random_Bag1));

        // A box that was left closed waits in the festival.
        Click("FestivalSelfChosePanel/CloseBtn", "BackBtn", "FestivalEnter");
        Settle(2);

        // Whoever closes it again is not asked on each tab.
        Click("FestivalSelfChosePanel/CloseBtn", "Anniversary1TabObj");
        Settle(2);
        Assert.False(Ui.IsOpenPanel(GameState.FestivalSelfChosePanel));
        // Switching tabs did not bring the dialog back, but entering the festival anew does, and
        // the steps below need it open.
        Click("BackBtn", "FestivalEnter");
        Settle(2);

        // Only the last choice counts.
        var pieces = Player.GetGoods(GoodsType.ALICE_First_Piece);
        var choices = Panel<FestivalSelfChosePanel>(GameState.FestivalSelfChosePanel).Owner;
        // The second choice is marked first, so that the click on another item has to take the
        // mark away from it.
        Game.Hand.Click(choices.GetAllBelow<FestivalSelfChoseItem>()[1].Owner);
        Click("FestivalSelfChosePanel/Item(Clone)");
        Assert.Single(choices.GetAllBelow<FestivalSelfChoseItem>(), choice => choice.HasSelectedObj.ActiveSelf);
        Click("receiveBtnObj");
        Settle(2);
        // Receiving uses up the box, from 1 to 0, and adds five pieces of the choice that was
        // marked last.
        Assert.Equal((0, pieces + 5), (Player.GetGoods(GoodsType.Piece_Random_Bag1), Player.GetGoods(GoodsType.ALICE_First_Piece)));
        Click("Shade");
        Assert.True(Game.Hand.Sight.CanTouch("BackBtn"));
    }

    [Fact]
    public void BagsOpenInTurnAndOfferCoinsWhenTheyAreShort()
    {
        // Without a coin the first bag still opens, as it costs nothing, while the second leads to
        // the dialog that sells coins.
        Own(GoodsType.Coin, 0);
        Click("Bag1/CanGetBtnObj");
        Settle(2);
        Click("Shade", "Bag2/CanGetBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.BuyCoinDialog));
        Click("BuyCoinDialog/CloseBtn");

        // 500 coins are exactly the price of the second bag: the balance ends at 0, and its entry,
        // index 1 in a list that counts from zero, becomes Received.
        Own(GoodsType.Coin, 500);
        Click("Bag2/CanGetBtnObj");
        Settle(2);
        Click("Shade");
        Assert.Equal((0, SpringGiftState.Received), (Player.GetGoods(GoodsType.Coin), Festival.Data.springGifts[1].state));

        Own(GoodsType.Coin, 1000);
        Click("Bag3/CanGetBtnObj");
        Settle(2);
        Click("Shade", "Bag4/CanGetBtnObj");
        Settle(2);
        Click("FestivalLevelRewardPanel/GetRewardBtn");
        Assert.Equal(2, Player.GetGoods(GoodsType.Home_Furniture_Bamboo));
    }

    [Fact]
    public void ABagNamesThePartOfThePriceThatIsSaved()
    {
        var bag = Panel<FestivalMainPanel>(GameState.FestivalMainPanel).Owner.GetBelow<EndlessGiftBagItem>()!;
        // The discount is the share of the price that is still paid: 83 leaves 100 - 83 = 17
        // percent saved, and that is the number the bag has to show.
        bag.InitBagItem(Festival.Data.springGifts.Find(gift => gift.discount == 83)!, isLast: false, _ => { });
        Assert.Contains("17%", bag.OffPriceText.Text);
    }

    [Fact]
    public void AnOfferThatTheServerHasRefusedCanBeBoughtAtTheNextPress()
    {
        // The offer costs 80 diamonds. After the refused purchase all 100 are still there, and the
        // second press leaves 100 - 80 = 20.
        Own(GoodsType.Diamond, 100);
        Game.Hand.Wheel("Bag1", -60);
        Settle();
        ClickRefused("EventGift4/BuyBtn", "YesBtnObj");
        Assert.Equal(100, Player.GetGoods(GoodsType.Diamond));

        Click("EventGift4/BuyBtn", "YesBtnObj");
        Assert.Equal(20, Player.GetGoods(GoodsType.Diamond));
    }

    [Fact]
    public void AnOfferWithoutALimitTellsBothItsPrices()
    {
        // Each price is a pair of numbers joined by a comma, of which the card shows the second:
        // "2,500" becomes 500 and "2,900" becomes 900. A CycleNumber of -1 means no limit, so the
        // limit's text stays empty and the button can be pressed although surplusSumList holds no
        // remaining count.
        var offer = LocalModelManager.Instance.SpringEvent_EventGift.GetBeanById(4)!;
        (offer.Cost, offer.CostOriginal, offer.CycleNumber) = ("2,500", "2,900", -1);
        Festival.Data.surplusSumList.Clear();
        var card = Panel<FestivalMainPanel>(GameState.FestivalMainPanel).Owner.FindDeep("EventGift4")!
            .Get<AnniversaryPurchaseLimitSubItem>()!;
        card.InitData(offer);
        Assert.Equal(
            ("500", "900", "", true), (card.Price.Text, card.SourcePrice.Text, card.Limit.Text, card.BuyBtn.Interactable));
    }

    [Fact]
    public void AKitThatWasJustOpenedFulfilsItsTask()
    {
        // The balance is read before the kit is unlocked, so the 20 diamonds at the end are
        // measured against the state before the task was fulfilled.
        var diamonds = Player.GetGoods(GoodsType.Diamond);
        Player.UnlockKitLevelByKit(Kit.VikingSettlement);
        Settle();
        Click("Anniversary1TabObj");
        ClickRefused("Task10/receiveBtn");
        Game.Hand.Click("Task10/receiveBtn");
        Settle(3);
        Assert.Equal(diamonds + 20, Player.GetGoods(GoodsType.Diamond));
    }

    [Fact]
    public void ATaskWithACharacterLeadsToTheGalleryAndBack()
    {
        Click("Anniversary1TabObj");
        var task = Festival.Data.springTaskList.Find(task => task.taskType == FestivalCollectTaskType.RoleUpLevel)!;
        FestivalRoutes.GoTo(new FestivalTask(task));
        Settle();
        // The screens are listed from the top down. Each press of Back must close just one of
        // them, and the last must uncover the festival on its second tab, where the task was.
        foreach (var open in new[] { GameState.AchievementCharactorPopPanel, GameState.CharactorsPanel })
        {
            Assert.Equal(open, Ui.GetCurrentState());
            Game.Hand.Key(Key.Back);
            Settle();
        }

        Assert.True(Game.Hand.Sight.CanTouch("Diamonds/GotoConsumeDiamondBtn"));
    }

    [Fact]
    public void ALockedTowerIsNamedAndNotOpened()
    {
        // With no completed level the tower counts as locked, so the button must answer with a
        // toast and leave the festival open.
        Player.FirstWorldLevelCompleteCount = 0;
        Game.Hand.Click("GotoFortuneBtn");
        Game.App.Frames(5);
        Assert.Equal(Texts.Get(TextId.CharacterSourceLocked, Texts.Get(TextId.FortuneTower)), ToastText);
        Assert.True(Ui.IsOpenPanel(GameState.FestivalMainPanel));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void TheEntranceLeadsToTheTabWithSomethingToClaim(int giftsWaiting, bool isFirst)
    {
        Click("BackBtn");
        // The data is changed while the festival is closed, because the tab is picked on entering.
        // The second tab has a claimable target in both rows, so giftRedPoint alone decides: 1
        // leads to the first tab, 0 to the second.
        Festival.Data.giftRedPoint = giftsWaiting;
        Festival.Data.totalConsumeTaskList[0] = Festival.Data.totalConsumeTaskList[0] with { taskStatus = FestivalTaskStatus.CanExchange };
        Click("FestivalEnter");
        Assert.Equal(isFirst, Panel<FestivalMainPanel>(GameState.FestivalMainPanel).GiftPage.ActiveSelf);
    }

    [Fact]
    public void ThePosterLeadsToTheGifts()
    {
        Click("BackBtn");
        Ui.ShowUI(GameState.FestivalPopPanel);
        Settle();
        Click("StartBtn");
        Assert.True(Game.Hand.Sight.CanTouch("GetBtn"));
    }

    [Fact]
    public void TheLastDiamondThatATargetNeedsReachesIt()
    {
        Own(GoodsType.Diamond, 10_000);
        // Only what is still missing is spent. With a target of 100 and 30 already spent, need
        // would be 70: 69 diamonds must leave the task UnExchange, and the one after them must
        // make it CanExchange.
        var need = Festival.Data.totalConsumeTaskList[0].needNum - Festival.Data.diamondCostTotal;
        Player.CostGoods(GoodsType.Diamond, need - 1);
        Settle();
        Assert.Equal(FestivalTaskStatus.UnExchange, Festival.Data.totalConsumeTaskList[0].taskStatus);
        Player.CostGoods(GoodsType.Diamond, 1);
        Settle();
        Assert.Equal(FestivalTaskStatus.CanExchange, Festival.Data.totalConsumeTaskList[0].taskStatus);
    }

    [Fact]
    public void AWonModelIsPlayedAndLeadsBackToTheSecondTab()
    {
        Own(GoodsType.Diamond, 100);
        Player.CostGoods(GoodsType.Diamond, 70);
        Settle();
        // The data is loaded again after the spending, so the claim below rests on the total that
        // the server knows and not just on the local count.
        Festival.LoadDataFromServer();
        Settle();
        Click("Anniversary1TabObj");
        ClickRefused("Diamonds/ReceiveAllBtn");
        Click("Diamonds/ReceiveAllBtn");
        Settle(2);
        Click("Shade");
        Assert.True(Player.GetIsUnlocked(PuzzleName.LanternFestivalRiverBoat));

        Click("InLevelBtn");
        Game.App.RunUntil(() => IsInLevel);
        Settle(2);
        // Leaving the level must return to the festival and to its second tab, where the level was
        // started, not to the first.
        PuzzleManager.Instance.ExitBattle(endsRun: true);
        Settle(4);
        Assert.True(Ui.IsOpenPanel(GameState.FestivalMainPanel));
        Assert.True(Game.Hand.Sight.CanTouch("Diamonds/GotoConsumeDiamondBtn"));
    }

    [Fact]
    public void TheFirstTabClosesBeforeTheFestivalAndTheEndLeadsHome()
    {
        // The first bag is opened beforehand, which makes the second the next in turn. That it
        // cannot be touched later is then due to the date and not to the order of the bags.
        Click("Bag1/CanGetBtnObj");
        Settle(2);
        Click("Shade");
        SkipTo(Festival.FirstTabEnd.End.AddHours(1));
        Hub.RequestActivityOpenStateData(false);
        Settle();

        // The daily gift still waits there, but no bag is sold any more.
        Assert.False(Game.Hand.Sight.CanTouch("Bag2/CanGetBtnObj"));
        Click("GetBtn");
        Settle(2);
        Click("Shade");
        // With the last daily gift taken, the first tab has nothing left to offer and disappears,
        // while the second stays until EndDate.
        Assert.Equal((false, true), (Game.Hand.Sight.CanTouch("AnniversaryTabObj"), Game.Hand.Sight.CanTouch("Anniversary1TabObj")));

        SkipTo(Festival.EndDate.AddHours(1));
        Settle(2);
        Click("YesBtnObj");
        Assert.Equal((false, true), (Ui.IsOpenPanel(GameState.FestivalMainPanel), Ui.IsOpenPanel(GameState.MyWorld)));

        // Diamonds that are spent now no longer count.
        Own(GoodsType.Diamond, 10);
        // The total is read after the ten diamonds have been given, so that only the drop from 10
        // to 0 lies between the two readings.
        var spent = Festival.Data.diamondCostTotal;
        Own(GoodsType.Diamond, 0);
        Assert.Equal(spent, Festival.Data.diamondCostTotal);
    }
}
