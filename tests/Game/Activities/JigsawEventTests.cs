/*
 * Plays the lost pieces album and the puzzle model pyramid mostly by tapping their panels, and
 * compares keys, tickets, pieces and diamonds after each step. A test normally enters through
 * OpenAlbum or OpenPuzzleModels, which equip the player and let OpenTab start the event and open
 * its tab. Solve then taps an entrance and hands over to SolveOpen, which skips the jigsaw and
 * leaves its result. The managers are singletons, so a test can prepare a state on them directly
 * and read back what the taps changed.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Activities.LostPieces;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Assets;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Kits;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The two events with jigsaws: the album of the lost pieces, and the pyramid of the puzzle models.</summary>
public sealed class JigsawEventTests : ActivityTest
{
    private static JigsawPuzzleManager Jigsaws => JigsawPuzzleManager.Instance;

    private static ClimbTowerPuzzleModelActivityManager Models => ClimbTowerPuzzleModelActivityManager.Instance;

    private static ClimbTowerLostPiecesActivityManager Lost => ClimbTowerLostPiecesActivityManager.Instance;

    [Fact]
    public void AnAlbumPageOpensItsGiftAndAKeyTurnsThePage()
    {
        OpenAlbum();
        Assert.Equal((0, true), (Lost.GetHadKeyCount(), Hub.IsGuideState));
        // Both answers have to be false: while the guide runs, neither the second jigsaw nor the
        // Close button may take a touch.
        Assert.DoesNotContain(true, new[] { "ActivityPuzzle2", "OverallActivtyBar/Close" }.Select(Game.Hand.Sight.CanTouch));
        Solve("ActivityPuzzle1");
        Assert.Equal((false, true), (Hub.IsGuideState, Lost.IsStairBattleLevelVideoIn(4)));

        // Whoever has bought the ads away needs no video.
        PlayerKeys.BoughtFullAccess.IsSet = true;
        // Only one of the page's three jigsaws is solved so far, so this tap must open nothing.
        // The same tap works after the other two.
        Click("Gift");
        Assert.False(Ui.IsOpenPanel(GameState.LostPiecesGiftPanel));
        Solve("ActivityPuzzle2");
        Solve("ActivityPuzzle3");
        Click("Gift");
        Assert.True(Player.GetIsUnlocked((PuzzleName)465));
        Click("LostPiecesGiftPanel/CloseBtn");
        // The gift was taken a moment ago, so a second tap must not open its panel again.
        Click("Gift");
        Assert.False(Ui.IsOpenPanel(GameState.LostPiecesGiftPanel));

        var diamonds = Player.GetGoods(GoodsType.Diamond);
        Click("ActivityChallengeBtn", "BuyBtn");
        Settle(2);
        Assert.Equal((1, diamonds - 10), (Lost.GetHadKeyCount(), Player.GetGoods(GoodsType.Diamond)));
        // This tap spends the key that was just bought: the count falls from 1 to 0 and the page
        // index rises from 0 to 1.
        Click("ActivityChallengeBtn");
        Settle(2);
        Assert.Equal((0, 1), (Lost.GetHadKeyCount(), Lost.GetCurrentBattleStairIndex()));

        // A new day brings a key while another one is on offer.
        Ui.ShowUI(GameState.LostPiecesBuyKeyPanel, UIGroup.SECOND);
        Settle();
        // The key arrives after the panel has opened, so the purchase must look at the count at
        // the moment of the tap. A check made only on opening would sell a key that finds no room.
        Lost.ChangeUpStairKeyCount(1);
        Click("BuyBtn");
        Assert.Contains(Texts.Get(TextId.KeysFull, Texts.Get(TextId.TowerKeys)), DialogText, StringComparison.Ordinal);
    }

    [Fact]
    public void AFirstPageThatIsSolvedAlreadyNeedsNoGuide()
    {
        // The first page is finished before the tab opens, because the state found on opening
        // decides whether Gift can be tapped at once. OpenAlbum still taps through the guide's
        // start panel.
        Lost.GetStairDataByIndex(0)!.Finish();
        OpenAlbum();
        Click("Gift");
        Assert.True(Ui.IsOpenPanel(GameState.LostPiecesGiftPanel));
    }

    [Fact]
    public void TheLastGiftFinishesTheAlbumAndCanBeLeft()
    {
        Lost.RecordParticipation();
        // OpenTab is called directly, since OpenAlbum would also tap the guide's StartBtn.
        OpenTab(ActivityOpenStateType.LostPieces);
        for (var page = 0; page < 3; page++)
        {
            Lost.GetStairDataByIndex(page)!.Finish();
            // The tuple is evaluated from left to right: the first call takes the page's gift, and
            // the second finds it taken.
            Assert.Equal((true, false), (Lost.TakeGift(), Lost.TakeGift()));
            Lost.ChangeUpStairKeyCount(1);
            // Pages 0 and 1 lead on to the next one. Page 2 is the last, so MoveUp refuses there
            // even with a key in hand.
            Assert.Equal(page < 2, Lost.MoveUp());
        }

        Assert.True(Lost.IsFinished());
        Ui.ShowUI(GameState.LostPiecesGiftPanel);
        Settle();
        Click("LostPiecesGiftPanel/CloseBtn", "SeeDetailsBtn");
        Assert.Equal((true, Kit.PenaPalace), (Ui.IsOpenPanel(GameState.KitInfoPanel), Player.CurrentKit));
    }

    [Fact]
    public void ATicketOpensAJigsawWhosePiecesBuyModels()
    {
        OpenPuzzleModels();
        var first = Models.GetJigsawPuzzleLevelId();
        Assert.Equal((3, (PuzzleName)8380), (Models.GetHadTicketCount(), Jigsaws.GetLevelId(first)));
        Solve("Start");
        // One solved jigsaw costs one of the 3 tickets and brings 30 pieces.
        Assert.Equal((2, 30), (Models.GetHadTicketCount(), Models.CurrentHadItemPiecesCount));

        // A jigsaw that was left is continued for nothing, and one of another event costs nothing here.
        Click("Start");
        Settle(2);
        Click("JigsawPuzzlePanel/CloseBtn", "Continue");
        Settle(2);
        Click("JigsawPuzzlePanel/CloseBtn");
        // The entry type says that a ticket pays, so jigsaw 3 would cost one if the event took it
        // for its own.
        Models.SetCurrentEntryPuzzleType(EntryPuzzleType.TicketEntryPuzzle);
        Jigsaws.StartLevel((JigsawPuzzleEnumName)3, GameState.MyWorld, false, 0);
        Settle(2);
        // Two tickets were left after the first solve and the second Start took one. Neither
        // Continue nor the foreign jigsaw may take another.
        Assert.Equal(1, Models.GetHadTicketCount());
    }

    [Fact]
    public void AMonthCardAddsHalfOfAJigsawsPieces()
    {
        OpenPuzzleModels();
        VipDataManager.Instance.BuyMonthCardSuccess();
        Click("Start");
        Settle(2);
        Click("SkipButton", "YesBtnObj");
        // A jigsaw brings 30 pieces and the month card adds half of that, so 30 + 15 = 45, with
        // the bonus shown on its own.
        Assert.Equal((45, "+15"), (Models.CurrentHadItemPiecesCount, Panel<JigsawReward>(GameState.JigsawPuzzlePanel).VipBonus.Text));

        // Without any other ticket, its own keep the dot.
        Models.ChangeTicketCount(-3, true);
        Assert.True(Models.GetVipTicketNum() > 0 && Models.IsShowRedPoint());
    }

    [Fact]
    public void TheJigsawsOfABegunModelComeFirstThenThoseOfBuiltOnes()
    {
        OpenPuzzleModels();
        var models = Models.ActivityPuzzleDatasList.Select(group => group.LevelsId).ToList();
        // Model 1 is marked as unlocked and model 2 as finished, so that the expected order 0, 2,
        // 1 differs from the order of the list.
        Player.SetUnlockState(models[1], true);
        Player.SetFinishStatus(models[2], true);
        Assert.Equal(models[0], NextModel());

        Jigsaws.RecordOf(Models.GetJigsawPuzzleLevelId()).WasFinished.Value = true;
        Assert.Equal(models[0], NextModel());
        foreach (var model in new[] { models[2], models[1] })
        {
            // The group is looked up once, before the first pass of the loop. Finishing its
            // jigsaws one by one therefore doesn't switch to the next model halfway.
            foreach (var jigsaw in Models.ActivityPuzzleDatasList.First(group => group.LevelsId == NextModel()).Jigsaws)
                Jigsaws.RecordOf(jigsaw).WasFinished.Value = true;
            Assert.Equal(model, NextModel());
        }

        // Asks the manager afresh on each call, so the answer follows the records that were
        // changed in between.
        static PuzzleName NextModel() => Jigsaws.GetLevelId(Models.GetJigsawPuzzleLevelId());
    }

    [Fact]
    public void ATicketForAJigsawThatFailedToLoadIsNotTakenUnseen()
    {
        OpenPuzzleModels();
        var jigsaw = Models.GetJigsawPuzzleLevelId();
        Models.SetCurrentEntryPuzzleType(EntryPuzzleType.TicketEntryPuzzle);
        // The record says that the jigsaw was entered although it never opened. NextStep must
        // still be Start, so that the player isn't led into a paid entry as if it were a continued
        // one.
        Jigsaws.RecordOf(jigsaw).WasEntered.Value = true;
        Assert.Equal(PuzzleModelStep.Start, Models.NextStep());

        // A level's result opens it for nothing, and afterwards it is only continued.
        Jigsaws.StartLevel(jigsaw, GameState.puzzleResultPanel, false, 0);
        Settle(2);
        Click("JigsawPuzzlePanel/CloseBtn");
        Assert.Equal(PuzzleModelStep.Continue, Models.NextStep());
        Models.Enter(EntryPuzzleType.None);
        Settle(2);
        Assert.Equal(3, Models.GetHadTicketCount());
    }

    [Fact]
    public void AnEntryThatWasBoughtIsNotPaidAgainWhenItsJigsawHasNotOpened()
    {
        OpenPuzzleModels();
        Models.ChangeTicketCount(-3, true);
        var diamonds = Player.GetGoods(GoodsType.Diamond);
        // The entry is bought on the manager and not through the panel, so the diamonds are gone
        // while no jigsaw has opened. Continue then has to open it, and only the first 10 diamonds
        // may be missing.
        Models.BuyEntry();
        Settle();
        Click("Continue");
        Settle(2);
        Assert.True(Ui.IsOpenPanel(GameState.JigsawPuzzlePanel));
        Assert.Equal(diamonds - 10, Player.GetGoods(GoodsType.Diamond));
    }

    [Fact]
    public void TheLastJigsawGivesTheModelsThatAreLeftAndCountsAsAFinishedActivity()
    {
        var tasks = DailyTaskDataModule.Instance;
        OpenPuzzleModels();
        var jigsaws = Models.ActivityPuzzleDatasList.SelectMany(group => group.Jigsaws).ToList();
        // All jigsaws but the last are finished by record, which leaves a single one to solve by
        // hand.
        foreach (var jigsaw in jigsaws.SkipLast(1)) Jigsaws.RecordOf(jigsaw).WasFinished.Value = true;
        Assert.False(Models.IsFinished());

        // The puzzle model event counts for daily tasks under the number of the lost pieces
        // activity, so the task has to name that one. It is handed over before the solve, which
        // must bring its progress to 1.
        var activity = (int)DailyTaskActivityType.ClimbTowerLostPiecesActivity;
        tasks.OnRefreshData([new() { Id = 1, TypeID = (int)DailyTaskType.CompleteActivity, TypeParameter = $"{activity}" }]);
        Solve("Start");
        Assert.Equal((true, true, 1), (Models.IsFinished(), Models.IsExchangeAllKitLevel(), tasks.GetTaskData(1)!.GetProgress()));
        Assert.Contains(KitsTest.EventsOf(Game.App), line => line.Contains("theme_mayanpyramid"));
    }

    [Fact]
    public void TheFirstJigsawStartsTheTimeOfTheRanking()
    {
        StartRound(ActivityOpenStateType.PuzzleModel);
        var hasEntered = new RankBoardKeys("PuzzleModel", RankListPuzzleModelManager.Instance.Id).HasEntered;
        Assert.False(hasEntered.Value);
        // OpenTab normally sets this. The test starts the round without opening a tab, because
        // HasEntered must still be false until the first jigsaw starts.
        AssetProvider.Instance.UseSimulatedPath = true;
        Jigsaws.StartLevel(Models.GetJigsawPuzzleLevelId(), GameState.MyWorld, false, 0);
        Settle(2);
        Assert.True(hasEntered.Value);
    }

    [Fact]
    public void WithoutTicketsADayHasSixEntriesForDiamonds()
    {
        OpenPuzzleModels();
        Models.ChangeTicketCount(-3, true);
        var spent = 0;
        // The price rises by 10 up to 50 and stays there for the sixth entry: 10 + 20 + 30 + 40 +
        // 50 + 50 = 200, which the 400 diamonds of OpenPuzzleModels cover.
        foreach (var price in new[] { 10, 20, 30, 40, 50, 50 })
        {
            var diamonds = Player.GetGoods(GoodsType.Diamond);
            Click("Diamonds", "BuyBtn");
            Settle(2);
            spent += diamonds - Player.GetGoods(GoodsType.Diamond);
            Assert.Equal(price, diamonds - Player.GetGoods(GoodsType.Diamond));
            // BuyBtn has opened the jigsaw already, so only the second half of Solve is needed.
            SolveOpen();
        }

        Assert.Equal((200, 0), (spent, Models.GetBuyTicketCount()));
        Assert.False(Game.App.World.FindComponent<PuzzleModelPanel>()!.Diamonds.ActiveSelf);
    }

    [Fact]
    public void PiecesThatNothingIsLeftToBuyForBecomeCoinsOnce()
    {
        Models.ChangeOldItemPiecesCount(37);
        Models.ChangeItemPiecesCount(12, true);
        // With each trade's model unlocked, pieces have nothing left to buy. This has to hold
        // before the tab opens, as the two compensation panels are tapped right after it.
        foreach (var trade in Models.ActivityDatasList) Player.SetUnlockState(trade.BattleLevels, true);
        var coins = Player.GetGoods(GoodsType.Coin);
        OpenPuzzleModels();
        Click("PuzzleModelExchangePanel/receiveBtn", "PuzzleModelCompensationPanel/receiveBtn");
        Settle(1);
        // Old and current pieces are both paid at one coin each: 37 + 12 = 49. Cashing in again
        // must then yield 0 for both kinds.
        Assert.Equal(49, Player.GetGoods(GoodsType.Coin) - coins);
        Assert.Equal((0, 0), (Models.CashLeftovers(), Models.CashOldPieces()));
        Assert.False(Ui.IsOpenPanel(GameState.PuzzleModelExchangePanel));
    }

    private void OpenAlbum()
    {
        Player.AfData.Day = 2;
        Player.AddGoods(GoodsType.Diamond, 200);
        OpenTab(ActivityOpenStateType.LostPieces);
        Click("LostPiecesGuidePanel/StartBtn");
    }

    private void OpenPuzzleModels()
    {
        Player.AddGoods(GoodsType.Diamond, 400);
        Player.FinishLevelNum = 20;
        OpenTab(ActivityOpenStateType.PuzzleModel);
    }

    private void OpenTab(ActivityOpenStateType type)
    {
        AssetProvider.Instance.UseSimulatedPath = true;
        Run(type);
        // Both managers get their daily allowance whichever event runs, and before the page opens,
        // so that it shows keys or tickets from the start.
        Lost.FreshTicketByDate();
        Models.FreshTicketByDate();
        Open(type == ActivityOpenStateType.LostPieces ? OverallActivityType.LostPieces : OverallActivityType.PuzzleModel);
    }

    private void Solve(string entrance)
    {
        Click(entrance);
        Settle(2);
        SolveOpen();
    }

    /// <summary>
    /// Needs an open jigsaw. Solve calls it after tapping an entrance, and the diamond test after a
    /// purchase.
    /// </summary>
    private void SolveOpen()
    {
        Click("SkipButton", "YesBtnObj");
        Settle(5);
        // The pattern is false both when no group result exists and when it is inactive. Only the
        // last jigsaw of a model shows that result, which has a leave button of its own.
        var isLastOfModel = Game.App.World.FindComponent<JigsawGroupResult>() is { Owner.IsActive: true };
        Click(isLastOfModel ? "resultPanel/LeaveBtn" : "JigsawPuzzlePanel/CloseBtn");
        Settle(2);
    }
}
