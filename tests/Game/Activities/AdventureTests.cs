/*
 * Plays the adventure board against the local server: rolling, floors, previews, the shop and the
 * change of day. The constructor unlocks the function and starts a round, which gives three free
 * rolls, the number that many checks count from. Tab looks up the open panel anew at each use, so
 * Open must come before it. Longer games go through PlayUntil, which taps the first entry of
 * answers that can be touched until a condition holds.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.AdventureBoard;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class AdventureTests : ActivityTest
{
    /// <summary>
    /// It stands last in answers, so dialogs and rewards are dealt with before the next roll.
    /// </summary>
    private const string Roll = "ChallengeBtn";

    /// <summary>What a player touches on the way, the frontmost first.</summary>
    private static readonly string[] answers =
    [
        "PuzzleModelVipPanel/CloseBtn", "YesBtnObj", "ButtonObj", "SecondWorldTurnTablePanel/closeBtn", "btnStart",
        "AdventureRewardInfoPanel/Shade", Roll,
    ];

    public AdventureTests()
    {
        Unlock(FunctionIdType.Adventure);
        StartRound(ActivityOpenStateType.Adventure);
    }

    private static AdventureManager Board => AdventureManager.Instance;

    private static AdventurePanel Tab => App.Current.World.FindComponent<AdventurePanel>()!;

    [Fact]
    public void TheGuideLeadsToTheRulesAndTheFirstRollBringsTokens()
    {
        // With false the guide counts as not yet done, which the check for GuideForcePanel below
        // relies on.
        GuideHelper.Instance.ForceFinishModule(GuideIdType.Adventure, false);
        Open(OverallActivityType.Adventure);
        Assert.True(Ui.IsOpenPanel(GameState.GuideForcePanel));
        FollowGuides(() => GuideHelper.Instance.IsCanStartGuide(GuideIdType.Adventure));
        Click("ActivityHelpPanel/CloseBtn", Roll);
        Game.App.RunUntil(() => Tab.Cells.Count > 0 && Player.GetGoods(GoodsType.Adventure_Token) > 0);
        Settle(7);
        // One of the three free rolls is spent.
        Assert.Equal(2, Board.FreeRolls);
    }

    [Fact]
    public void AModelIsKeptWhenTheGameIsKilledAtItsRewardAndTheNextFloorOpens()
    {
        Own(GoodsType.Adventure_Red_Dice, 100);
        Own(GoodsType.Adventure_Dice, 100);
        Open(OverallActivityType.Adventure);
        // The model of the floor's last cell, read before the restart because the panel is gone
        // afterwards.
        var level = (PuzzleName)Tab.Cells[^1].Level;
        PlayUntil(() => Ui.IsOpenPanel(GameState.AdventureLevelRewardPanel));
        // The restart comes while the reward panel is still open, so the model must have been
        // stored before the player confirms anything.
        Game.Restart();
        Assert.True(Player.GetIsUnlocked(level));

        Unlock(FunctionIdType.Adventure);
        HomeUi.Close(GameState.ReturnGiftPackagePanel);
        Open(OverallActivityType.Adventure);
        Assert.Equal(2, Tab.Floor);
        PlayUntil(() => Ui.IsOpenPanel(GameState.AdventureLevelRewardPanel));
        Click("AdventureLevelRewardPanel/button", "m_cancelBt");
        Settle(2);
        // The reward of the second floor finishes the board, and the details button then takes the
        // player's touch.
        Assert.True(Board.IsFinished());
        Assert.True(Game.Hand.Sight.CanTouch("SeeDetailsBtn"));

        Click("ShopBtn");
        Assert.True(Ui.IsOpenPanel(GameState.AdventureStorePanel));
    }

    [Fact]
    public void AFailedRollFreesTheBoard()
    {
        Open(OverallActivityType.Adventure);
        Game.App.Get<LocalServer>().Stop();
        Click(Roll);
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.CommonDialog), seconds: 60);
        // The server is back before the dialog is declined, so what is checked afterwards is the
        // board's own recovery and not a lasting loss of connection.
        Game.App.Get<LocalServer>().Start();
        Click("CancelBtnObj");
        Settle(2);
        Assert.True(Game.Hand.Sight.CanTouch(Roll));
        // A roll without an answer costs nothing: all three are left.
        Assert.Equal(3, Board.FreeRolls);
    }

    [Fact]
    public void APreviewOfAllFloorsChangesNothing()
    {
        Open(OverallActivityType.Adventure);
        // Collected before anything is taken, inactive ones included, so the same objects can be
        // checked after the preview.
        var cells = Tab.Owner.GetAllBelow<AdventureDiceItem>(withInactive: true);

        // The pictures of taken events have left their cells.
        for (var position = 0; position < Tab.Cells.Count; position++) Tab.AdventureDicePanelSc.TakeEvent(position);
        // As many steps as there are floors lead once round, back to floor 1. By then each picture
        // must sit at its cell's origin again, although TakeEvent had moved it.
        for (var i = 0; i < Board.FloorCount; i++)
        {
            Tab.PreviewNextFloor();
            Settle(3);
        }

        Assert.Equal(1, Tab.Floor);
        Assert.All(cells, cell => Assert.Equal(default, cell.SubItemImg.Owner.LocalPosition));
        Tab.PreviewNextFloor();
        Settle(3);
        // During a preview the button only leads back to the player's floor. Floor 1 with three
        // free rolls shows that nothing was rolled.
        Click(Roll);
        Assert.Equal((1, 3), (Tab.Floor, Board.FreeRolls));

        Own(GoodsType.Adventure_Red_Dice, 1);
        Tab.PreviewNextFloor();
        Settle(3);
        // The red dice follows the same rule: its first tap ends the preview and doesn't open the
        // panel for choosing a number.
        Click("RedDiceObj");
        Assert.Equal((1, false), (Tab.Floor, Ui.IsOpenPanel(GameState.AdventureUseRedDicePanel)));
    }

    [Fact]
    public void TheLastDiceIsRolledBeforeAnyIsSoldAndTheDotGoesWithTheLastFullBox()
    {
        Open(OverallActivityType.Adventure);
        while (Board.FreeRolls > 0)
        {
            Board.Roll(_ => { });
            Settle();
        }

        Assert.True(Board.IsShowRedPoint());
        // The free rolls have filled a box. Taking this one must put the dot out, so it has to be
        // the only one that can be exchanged.
        var full = Board.Latest!.allGiftList.Find(box => box.state == AdventureGiftStatus.CanExchange)!;
        Board.TakeGift(full.id, isForCoins: false, _ => { });
        Settle();
        Assert.False(Board.IsShowRedPoint());

        Own(GoodsType.Adventure_Dice, 1);
        Own(GoodsType.Adventure_Red_Dice, 1);
        // With a red dice in hand the badge shows, and the picture for adding one is hidden.
        Assert.Equal((true, false), (Tab.RedDiceBadge.ActiveSelf, Tab.AddRedDiceImg.ActiveSelf));
        Click(Roll);
        Assert.False(Ui.IsOpenPanel(GameState.AdventureBuyDicePanel));
    }

    /// <param name="isKnown">Whether the roll ends on a cell with goods, or beyond the floor that the game knows.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ACellShowsTheGoodsThatItGivesAndAnUnknownOneLoadsTheBoardAgain(bool isKnown)
    {
        Open(OverallActivityType.Adventure);
        var cell = isKnown ? Tab.Cells.ToList().FindIndex(each => each.Award is not null) : 999;
        // Only the target cell matters to the two cases: the first cell with an award, or 999,
        // which no floor has.
        var roll = new AdventureRollData { toId = cell, number = 6, costType = AdventureRollCost.Free };
        // The made-up reply covers the roll's message alone and only while the click runs, so a
        // later request for the board gets the server's own answer.
        Answer(NetMessageId.ADVENTURE_ROLL, roll, () => Click(Roll));
        Settle(12);

        // The made-up answer leaves no free roll, and the server two of three.
        Assert.Equal((isKnown, isKnown ? 0 : 2), (Ui.IsOpenPanel(GameState.AdventureRewardInfoPanel), Board.FreeRolls));
    }

    [Fact]
    public void TheEngineLooksToTheNextStop()
    {
        Open(OverallActivityType.Adventure);
        var board = Tab.AdventureDicePanelSc;
        var places = Tab.Cells.Select(cell => board.DiceItemParent.FindChild($"DiceItem_{cell.ItemIndex}")!.LocalPosition.X).ToList();
        // The last cell has no next stop and is left out. If a cell lies at X 100 and the next at
        // 40, the engine must be mirrored, with a negative X scale. At equal X it must not be.
        for (var position = 0; position < places.Count - 1; position++)
        {
            board.InitUiInfo(Tab.Cells, position, []);
            Assert.Equal(places[position + 1] < places[position], board.MoveItem.Body.LocalScale.X < 0);
        }
    }

    [Fact]
    public void ANewDayBringsFreeRollsToTheOpenBoard()
    {
        Open(OverallActivityType.Adventure);
        Board.Roll(_ => { });
        Game.App.RunUntil(() => Board.FreeRolls == 2);

        // Not before the turn under way has ended.
        var tab = App.Current.World.FindComponent<AdventurePanel>()!;
        var isNewDay = false;
        // A listener of the test's own tells when the day has changed, so the check below can't
        // pass merely because midnight has not been noticed yet.
        tab.Listen(TimeManager.OnNewDay, () => isNewDay = true);
        // Stands for a turn under way: the new day is noticed, but the count has to stay at 2
        // until the block is lifted, and only then rise to 3.
        tab.Block(true);
        TimeManager.Skip(TimeSpan.FromDays(1));
        Game.App.RunUntil(() => isNewDay, seconds: 90);
        Settle(2);
        Assert.Equal(2, Board.FreeRolls);
        tab.Block(false);
        Game.App.RunUntil(() => Board.FreeRolls == 3, seconds: 90);
    }

    [Fact]
    public void TheOpenShopIsRenewedWithTheDayAndMakesRoomForTheStore()
    {
        Own(GoodsType.Adventure_Token, 150);
        Open(OverallActivityType.Adventure);
        Click("StoreButton", "BuyBtn");
        // One of three pieces is bought, so two are left for the day.
        Assert.Contains("2/3", FirstOffer().LimitText.Text, StringComparison.Ordinal);

        TimeManager.Skip(TimeSpan.FromDays(1));
        Game.App.RunUntil(() => FirstOffer().LimitText.Text.Contains("3/3", StringComparison.Ordinal), seconds: 90);
        Click("AdventureStorePanel/AddBtn");
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.StorePanel), Ui.IsOpenPanel(GameState.AdventureStorePanel)));

        // Searches again on each call, so the waiting loop also sees an offer that was built anew.
        static EventShopItem FirstOffer() => App.Current.World.FindComponent<EventShopItem>()!;
    }

    /// <summary>Rolls, and answers what the cells bring.</summary>
    private void PlayUntil(Func<bool> isReached)
    {
        // The limit of 600 turns keeps a stuck game from running forever, and the assertion after
        // the loop turns that into a failure. A turn in which nothing can be touched just waits.
        for (var turn = 0; turn < 600 && !isReached(); turn++)
        {
            var way = Array.Find(answers, Game.Hand.Sight.CanTouch);
            if (way is not null) Game.Hand.Click(way);
            Settle(1);
        }

        Assert.True(isReached());
    }
}
