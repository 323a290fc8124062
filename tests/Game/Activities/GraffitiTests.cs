/*
 * Plays the graffiti activity through its screens and checks the goods and the activity data that
 * remain. The constructor unlocks the function and starts a round, so a test only has to set its
 * goods and open the page. Actions go through clicks or straight to GraffitiChamberManager, and
 * Settle lets the game finish them before anything is read. Two views are compared along the way:
 * Player holds the goods, State the manager's copy of the activity. Some tests prepare a server
 * answer, a faulty line or a changed table to reach cases that ordinary play does not bring about.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.GraffitiRoom;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class GraffitiTests : ActivityTest
{
    public GraffitiTests()
    {
        Unlock(FunctionIdType.GraffitiChamber);
        StartRound(ActivityOpenStateType.GraffitiChamber);
    }

    /// <summary>
    /// Reads Data anew at each use, so a test sees the present object even if the manager has
    /// replaced it since. The round from the constructor must be running, because a missing Data is
    /// not handled here.
    /// </summary>
    private static GraffitiChamberGlobalData State => GraffitiChamberManager.Instance.Data!;

    /// <summary>
    /// Follows the first visit from the guide to the second painted field: the free field costs no
    /// brush, the next one has to be bought because the player holds none.
    /// </summary>
    [Fact]
    public void TheFreeFieldIsPaintedAfterTheGuideAndAMissingBrushIsOffered()
    {
        Own(GoodsType.Coin, 2000);
        GuideHelper.Instance.ForceFinishModule(GuideIdType.GraffitiChamber, false);
        Open(OverallActivityType.GraffitiChamber);
        FollowGuides(() => GuideHelper.Instance.IsCanStartGuide(GuideIdType.GraffitiChamber));
        Click("ActivityHelpPanel/CloseBtn", "FreeDrawAPenBtn");
        Settle(3);
        // Single also fails on two matches, so the free brush must have opened exactly one field.
        Assert.Single(State.gridData, cell => cell.openGridState == OpenGridState.CanReceive);

        // The offer stays open, but a double tap buys one.
        Click("DrawAPenBtn");
        Game.Hand.Click("GraffitiChamberBuyBushPanel/button");
        Click("GraffitiChamberBuyBushPanel/button");
        // One brush costs 800 coins, so 2000 - 800 = 1200 are left. Had both taps bought, there
        // would be two brushes and 400 coins.
        Assert.Equal((1, 1200), (Player.GetGoods(GoodsType.TuYa_Brush), Player.GetGoods(GoodsType.Coin)));
        Click("GraffitiChamberBuyBushPanel/CloseBtn", "DrawAPenBtn");
        Settle(3);
        // The free field and the one painted with the bought brush make two steps towards the
        // gifts.
        Assert.Equal(2, State.giftProgress);
    }

    /// <summary>
    /// Compares the numbers the client shows after a purchase with those a new query brings, so a
    /// wrong guess on the client's side would come to light.
    /// </summary>
    [Fact]
    public void APackLeavesTheBrushesAndTheNextPriceThatTheServerKnows()
    {
        Own(GoodsType.Diamond, 100);
        Open(OverallActivityType.GraffitiChamber);
        // Has to be read before the purchase, since the same field tells the price of the next
        // pack afterwards.
        var price = State.comeOnGiftDiamond;
        GraffitiOffers.SellPack();
        Settle();
        Click("GraffitiChamberBuyRefuelBagPanel/button", "YesBtnObj");
        Settle(2);
        var shown = (State.comeOnGiftDiamond, Player.GetGoods(GoodsType.TuYa_Brush), Player.GetGoods(GoodsType.Diamond));
        Assert.Equal(100 - price, shown.Item3);

        GraffitiChamberManager.Instance.Query(_ => { });
        Settle();
        // Brushes and diamonds come from State this time, not from Player, so the queried data is
        // held against what was shown before.
        Assert.Equal(shown, (State.comeOnGiftDiamond, State.brushNum, State.diamond));
    }

    /// <summary>
    /// The page still believes in 100 diamonds while the line reports them as spent. The purchase
    /// must then give no brush and must not move on to the next pack's price.
    /// </summary>
    [Fact]
    public void APackWhoseDiamondsWereSpentElsewhereBringsNothing()
    {
        Own(GoodsType.Diamond, 100);
        Open(OverallActivityType.GraffitiChamber);
        var price = State.comeOnGiftDiamond;
        GraffitiOffers.SellPack();
        Settle();
        // The fault lasts only for this click, because the block disposes the line right after it.
        using (new BadLine(Game.App) { Spent = [GoodsType.Diamond], Fault = LineFault.SpentBefore })
            Click("GraffitiChamberBuyRefuelBagPanel/button", "YesBtnObj");
        Assert.Equal((0, price), (Player.GetGoods(GoodsType.TuYa_Brush), State.comeOnGiftDiamond));
    }

    [Fact]
    public void AMemberPaysLessForABrush()
    {
        const int Price = 800, PriceForMembers = 640;
        PayMgr.Instance.BuyProduct(PayProductEnum.MonthCard_Id, PurchaseEnterType.None, false, true);
        Settle();
        Click("ConfirmBtn", "YesBtnObj");
        // Set after the card has been bought, so the sum depends on the brush alone: 800 - 640
        // leaves 160 coins, while a player without the card would have none left.
        Own(GoodsType.Coin, Price);
        Open(OverallActivityType.GraffitiChamber);
        GraffitiChamberManager.Instance.BuyBrush(_ => { });
        Settle();
        Assert.Equal((1, Price - PriceForMembers), (Player.GetGoods(GoodsType.TuYa_Brush), Player.GetGoods(GoodsType.Coin)));
    }

    /// <param name="missing">The models that the player lacks for the events' button.</param>
    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void ItsDailyTaskComesWithTheButtonOfTheEvents(int missing, bool isShown)
    {
        // Tries both sides of the limit: one model too few hides the task, exactly the required
        // number shows it. The two arguments of ShowsTask stay fixed, so only the models decide.
        Player.FinishLevelNum = OverallActivityEntrance.Models - missing;
        Assert.Equal(isShown, ((ITaskActivity)GraffitiChamberManager.Instance).ShowsTask(isWaiting: false, isStarted: true));
    }

    /// <summary>
    /// Takes the gifts out of order. The reply names just the second one, so the manager must find
    /// its place in the list and leave the first as it was.
    /// </summary>
    [Fact]
    public void TheSecondGiftLeavesTheFirstAndIsNotOfferedAgain()
    {
        Open(OverallActivityType.GraffitiChamber);
        var room = GraffitiChamberManager.Instance;
        // The with expression makes a changed copy, so the gift in State remains untaken until the
        // reply is applied.
        var (first, taken) = (State.giftData[0], State.giftData[1] with { openGiftState = OpenGiftState.HaveReceive });
        var reply = new GraffitiChamberReceiveGiftData { giftData = taken, brushTotalNum = 3 };
        Answer(NetMessageId.GRAFFITICHAMBER_GIFTREWARD_DATA, reply, () =>
        {
            room.TakeGift(taken.giftId, isForCoins: false, _ => { });
            Settle();
        });
        Assert.Equal([first, taken], State.giftData.Take(2));
        // The reply gives a total, not an addition, so the player must hold exactly its 3 brushes.
        Assert.Equal(3, Player.GetGoods(GoodsType.TuYa_Brush));

        room.Changed.Raise();
        // Calls the click handler of the second gift directly, so its own check of the gift's
        // state has to keep the panel closed.
        Ui.GetObjByGameState(GameState.OverallActivtyBar)!.GetAllBelow<GraffitiChamberGiftItem>()[1].Call("OnClickGiftBtn");
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.GraffitiChamberGiftReceivePanel));
    }

    /// <summary>
    /// Two owned brushes and the free one paint three fields, which is enough for the first gift.
    /// </summary>
    [Fact]
    public void AGiftCanBeTakenAsSoonAsItsFieldsArePainted()
    {
        Own(GoodsType.TuYa_Brush, 2);
        Open(OverallActivityType.GraffitiChamber);
        foreach (var button in new[] { "FreeDrawAPenBtn", "DrawAPenBtn", "DrawAPenBtn" })
        {
            Click(button);
            Settle(3);
        }

        Click("GiftItem(Clone)", "TakeBtn");
        // Both owned brushes were used up, so the one counted here came from the gift.
        Assert.Equal(1, Player.GetGoods(GoodsType.TuYa_Brush));

        // The next gift tells how many fields it still needs.
        var next = State.giftData[1];
        GraffitiOffers.ShowGift(next);
        Settle();
        // Three fields are painted, so a gift that needs 10, for example, would have to say 7.
        Assert.Equal(
            Texts.Get(TextId.CellsToGift, next.giftExchageNum - 3),
            Panel<GiftBoxPanel>(GameState.GraffitiChamberGiftReceivePanel).ProgressText.Text);
    }

    [Fact]
    public void TheLastFieldHasNoButtonForSeveralBrushes()
    {
        Open(OverallActivityType.GraffitiChamber);
        var page = Panel<GraffitiChamberPanel>(GameState.OverallActivtyBar);
        Assert.True(page.DrawMorePensBtn.ActiveSelf);
        var fields = page.Owner.GetAllBelow<GraffitiChamberGridPuzzleItem>();
        // Leaves only the first field closed without spending brushes. The event below then makes
        // the page decide again whether several brushes can still be used.
        foreach (var field in fields) field.Show(isOpen: field != fields[0]);
        GraffitiChamberManager.Instance.Changed.Raise();
        Assert.False(page.DrawMorePensBtn.ActiveSelf);
    }

    /// <summary>
    /// Plays the activity to its end: two walls, a model for each, then the exchange of the
    /// remaining brushes.
    /// </summary>
    [Fact]
    public void BothWallsGiveTheirModelsAndForgottenBrushesPayCoins()
    {
        Own(GoodsType.TuYa_Brush, 20);
        // Starts from no coins, so the sum at the end consists of the exchange alone.
        Own(GoodsType.Coin, 0);
        Open(OverallActivityType.GraffitiChamber);
        foreach (var level in new[] { PuzzleName.PaintersHillPinkHouse, PuzzleName.PaintersHillStudioSteps })
        {
            Click("DrawMorePensBtn");
            // Painting a whole wall takes a varying time, so this waits for the reward panel
            // instead of a fixed number of seconds.
            Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.GraffitiChamberRewardPanel));
            Assert.True(Player.GetIsUnlocked(level));
            Settle();
            Assert.Equal("2/2", Panel<GraffitiChamberPanel>(GameState.OverallActivtyBar).FloorsNumberTxt.Text);
            Click("GraffitiChamberRewardPanel/button");
            Settle(2);
        }

        Assert.Equal("×8", Panel<GraffitiChamberEndExchangePanel>(GameState.GraffitiChamberEndExchangePanel).BrushNumber.Text);
        Click("GraffitiChamberEndExchangePanel/button");
        Settle(2);
        // Each of the 8 leftover brushes pays 200 coins, 1600 in all, and none is kept.
        Assert.Equal((0, 8 * 200), (Player.GetGoods(GoodsType.TuYa_Brush), Player.GetGoods(GoodsType.Coin)));
        Assert.True(Game.Hand.Sight.CanTouch("SeeDetailsBtn"));

        // The strip has nothing more to sell.
        Panel<GraffitiChamberTopInfo>(GameState.OverallActivtyBar).Call("OnCouponAddIconClick");
        Settle();
        Assert.Contains(Texts.Get(TextId.NothingToBuy), DialogText, StringComparison.Ordinal);
    }

    [Fact]
    public void AGiftThatWasNotTakenIsLeftWhenEveryModelIsWon()
    {
        var room = GraffitiChamberManager.Instance;
        Open(OverallActivityType.GraffitiChamber);
        // With no brushes and all models unlocked, nothing else is left over, so the gift alone
        // changes the answer below.
        Own(GoodsType.TuYa_Brush, 0);
        foreach (var level in Player.LevelsOf((Kit)room.GetLevelKitId())) Player.SetUnlockState(level, true);
        Assert.False(room.HasLeftovers);
        State.giftData[0] = State.giftData[0] with { openGiftState = OpenGiftState.CanReceive };
        Assert.True(room.HasLeftovers);
    }

    [Fact]
    public void ADamagedFloorIsReported()
    {
        var floors = LocalModelManager.Instance.GraffitiChamberConfig_GraffitiChamberLevelDatas.GetAllBeans();
        GraffitiChamberManager.Instance.ApplyOpenState(new());
        // Clears the reward of each floor in the loaded table. The state is applied once before
        // and once after, so the damage is all that differs between the two calls.
        foreach (var floor in floors) floor.GetLevelReward = 0;
        GraffitiChamberManager.Instance.ApplyOpenState(new());
        Game.App.ExpectError("one of its floors is damaged");
    }
}
