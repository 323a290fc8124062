/*
 * Plays rounds of the travel collection from earning tokens to the end of the round, including its
 * guide and its daily announcement. The constructor starts a round, Win reports levels to the
 * manager, and the tests then open the page and collect through its buttons. Time is moved with
 * SkipTo past the round's EndDate to see what is paid out without a tap. Tests of the guide first
 * reset its finished state, because the page starts it only then.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class LimitedCollectTests : ActivityTest
{
    private const PuzzleName FirstPrize = (PuzzleName)5941;

    public LimitedCollectTests() => StartRound(ActivityOpenStateType.LimitedCollect);

    private static LimitedCollectManager Collection => LimitedCollectManager.Instance;

    [Fact]
    public void WonLevelsEarnTokensOnceAndTheTrackPaysItsLevel()
    {
        var coins = Player.GetGoods(GoodsType.Coin);
        Win(2);
        Win(2);
        // Both calls of Win report the same two levels, and Windmill earns nothing here. The total
        // below is therefore 120, as after a single Win(2).
        Collection.SendGetPuzzle([(int)PuzzleName.Windmill]);
        OpenCollection();

        Click("ReceiveTokenBtn", "GetScoreBtn");
        Assert.Equal(120, Collection.GetTotalTokenNum());

        Click("Step0/Tile", "LimitedCollectRewardPanel/Shade");
        Assert.Equal(coins + 300, Player.GetGoods(GoodsType.Coin));
        Assert.False(Player.GetIsUnlocked(FirstPrize));

        // ReceiveAllBtn pays the first prize. The tap on Step2 that follows must pay nothing more,
        // and the unchanged coins show that Step0 isn't paid twice.
        Click("ReceiveAllBtn", "LimitedCollectRewardPanel/Shade", "Step2/Tile");
        Assert.True(Player.GetIsUnlocked(FirstPrize));
        Assert.Equal(coins + 300, Player.GetGoods(GoodsType.Coin));
        Assert.Equal(10, Assert.Single(Collection.GetGlobalCfgData()!.bufferDataList).buffAddition);
        Assert.False(Collection.IsShowRedPoint());

        // The tokens of a new model wait.
        Player.NewLevelUnlocked.Raise((PuzzleName)Collection.GetSyncLevelIds()[^1]);
        Assert.True(Collection.IsShowRedPoint());
    }

    [Fact]
    public void ATargetThatIsNotReachedIsExplainedByATipThatPointsAtIt()
    {
        OpenCollection();
        Click("Step0/Tile");
        var exchange = Ui.GetObjByGameState(GameState.OverallActivtyBar)!.GetAllBelow<LimitedCollectExchange>().Single();
        Assert.True(exchange.RewardTip.IsActive);
        // The tip's tail has to stand under or over the middle of the tapped tile, with 0.05
        // allowed for rounding.
        Assert.Equal(exchange.Track.Steps[0].Tile.Rect!.WorldCentre.X, exchange.Tail.WorldCentre.X, 0.05f);

        // The next tip stays as long as the first one.
        Settle(2);
        Click("Step1/Tile");
        // If the first tip's time still ran on, it would close the second tip before this wait is
        // over.
        Settle(2);
        Assert.True(exchange.RewardTip.IsActive);
    }

    [Fact]
    public void TheChosenKitStaysChosenUntilThePlayerComesBack()
    {
        // A second running event gives the page another kit to turn to with RightBtnObj. The last
        // check makes sure that the choice really differs from the first entry.
        StartRound(ActivityOpenStateType.Gacha);
        OpenCollection();
        Click("RightBtnObj");
        var chosen = Collection.ShownSource;
        Click("GotoBtn");
        OpenCollection();
        Assert.Equal(chosen, Collection.ShownSource);
        Assert.NotEqual(Collection.GetActivityDatas()[0], chosen);
    }

    [Fact]
    public void ATargetOfARoundThatHasEndedIgnoresATap()
    {
        OpenCollection();
        // Open state data without values ends the round and empties the task list while the tile
        // is still on screen. The test passes if the tap on it raises no exception.
        Collection.ApplyOpenState(new OverAllActivityOpenStateRetDataConfig());
        Assert.Empty(Collection.GetTaskList());
        Click("Step0/Tile");
    }

    [Fact]
    public void TheFirstVisitIsGuidedToTheRules()
    {
        // Passing false takes back the finished state of the guide, so that the next visit starts
        // it.
        GuideHelper.Instance.ForceFinishModule(GuideIdType.LimitedCollect, false);
        OpenCollection();

        new LevelHand(Game.App).FollowTutorial();

        Assert.True(GuideHelper.Instance.IsGuideFinished(GuideIdType.LimitedCollect));
    }

    [Fact]
    public void PiecesEarnTokensEvenIfTheyAreSpentFirst()
    {
        var pieces = CharacterDataManager.Instance.GetPieceGoodsTypeByCharacterId(Collection.GetSyncCharIds()[0], CharacterForm.First);
        Player.AddGoods(pieces, 5);
        // The pieces are gone again before the page opens. The 20 tokens must therefore come from
        // what was gained, not from what is still owned.
        Player.CostGoods(pieces, 5);
        Settle();
        OpenCollection();

        Click("ReceiveTokenBtn", "LimitedCollectGetPointPanel/CloseBtn");

        Assert.Equal((20, 0), (Collection.GetTotalTokenNum(), Collection.GetCollectScoreCanReceive()));
    }

    [Fact]
    public void AnEndWhileItIsOpenLeadsHomePaysWhatWasEarnedAndTheNextRoundStartsAnew()
    {
        Win(2);
        OpenCollection();
        // Only the tokens are collected. The prize is left unclaimed, so its unlocking below can
        // only come from the end of the round.
        Click("ReceiveTokenBtn");

        SkipTo(Collection.EndDate.AddMinutes(1));
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
        Click("YesBtnObj");

        Assert.False(Ui.IsOpenPanel(GameState.OverallActivtyBar) || Ui.IsOpenPanel(GameState.LimitedCollectGetPointPanel));
        Assert.True(Player.GetIsUnlocked(FirstPrize));

        StartRound(ActivityOpenStateType.LimitedCollect);
        Assert.Equal(0, Collection.GetTotalTokenNum());
        Win(4);
        OpenCollection();
        Click("ReceiveTokenBtn", "GetScoreBtn", "ReceiveAllBtn");
        Assert.Equal(120, Collection.GetTotalTokenNum());
        // The first prize was unlocked in the previous round, so this time it has to be listed as
        // a model the player already had.
        Assert.Equal((int)FirstPrize, Assert.Single(Collection.GetGlobalCfgData()!.modelAndCrystal).modelId);
        Settle(2);
    }

    [Fact]
    public void TokensThatTheEndOfARoundCreditsReachTheDevice()
    {
        Win(2);
        SkipTo(Collection.EndDate.AddMinutes(1));
        // No button has collected the tokens. The end of the round credits them, and the refresh
        // has to bring the new total to the device.
        Hub.RefreshOutdatedStates();
        Settle();
        Assert.Equal(120, Collection.GetTotalTokenNum());
    }

    [Fact]
    public void TheGuideEndsInTheRulesAndDoesNotReturn()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.LimitedCollect, false);
        OpenCollection();
        Assert.True(Ui.IsOpenPanel(GameState.GuideForcePanel));

        // The limit of 10 taps makes a guide that never closes fail at the next step instead of
        // looping forever.
        for (var taps = 0; taps < 10 && Ui.IsOpenPanel(GameState.GuideForcePanel); taps++) Click("myHighLightObj");
        Click("ActivityHelpPanel/CloseBtn");
        OpenCollection();

        Assert.False(Ui.IsOpenPanel(GameState.GuideForcePanel));
    }

    [Fact]
    public void TheGuideStopsWhenAnotherRoundBeginsDuringItsGreeting()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.LimitedCollect, false);
        OpenCollection();
        // Waits until the greeting exists and is fully written, because a tap during typing would
        // not yet move the guide on.
        Game.App.RunUntil(() => Game.App.World.FindComponent<GuideDialog>() is { IsTyping: false });
        // An end time that differs by 1 is enough to count as another round, which must stop the
        // guide at the next tap.
        Collection.ApplyOpenState(new() { endTime = Collection.GetActivityOpenStateData()!.endTime + 1 });

        Click("myHighLightObj");
        Assert.False(Ui.IsOpenPanel(GameState.GuideForcePanel));
    }

    [Fact]
    public void TheGuideStartsAgainAfterAQuitInEachOfItsSteps()
    {
        const int Steps = 3;
        GuideHelper.Instance.ForceFinishModule(GuideIdType.LimitedCollect, false);
        // Quits after 0, 1, 2 and 3 taps. The guide must be back at its beginning after each of
        // the first three, and only the visit with all three taps finishes it.
        for (var done = 0; done <= Steps; done++)
        {
            OpenCollection();
            Assert.True(Ui.IsOpenPanel(GameState.GuideForcePanel));
            for (var step = 0; step < done; step++)
            {
                Game.App.RunUntil(() => Game.App.World.FindComponent<GuideDialog>() is { IsTyping: false });
                Click("myHighLightObj");
            }

            Game.Restart();
            // After the restart the event has to be unlocked and its open state fetched again, or
            // the next pass could not open the page.
            Player.FirstWorldLevelCompleteCount = GuideHelper.Instance.GetUnlockNeedNum(FunctionIdType.LimitedCollect);
            Hub.RequestActivityOpenStateData(false);
            Settle();
        }

        Assert.True(GuideHelper.Instance.IsGuideFinished(GuideIdType.LimitedCollect));
    }

    [Fact]
    public void TheAnnouncementComesOnceADayAndLeadsToTheTab()
    {
        // Dates the flag to yesterday, which makes the announcement due on this visit home.
        new DailyFlag(LimitedCollectManager.LimitedCollectPopTimeKey).SetUntil(TimeManager.Now.AddDays(-1));
        HomeVisit.Begin();
        ActivityDialogs.GoHome();
        Settle();
        Assert.True(Ui.IsOpenPanel(GameState.LimitedCollectPopPanel));

        Panel<LimitedCollectPopPanel>(GameState.LimitedCollectPopPanel).OnStartBtnCallBack();
        Settle();
        Click("Close");

        Assert.True(Ui.IsOpenPanel(GameState.MyWorld));
        // Coming home a second time on the same day must not bring the announcement back.
        Assert.False(Ui.IsOpenPanel(GameState.LimitedCollectPopPanel));
    }

    /// <summary>
    /// Takes levels from the front of the synced list, so calls overlap: Win(4) includes the levels
    /// of Win(2).
    /// </summary>
    private void Win(int levels)
    {
        Collection.SendGetPuzzle([.. Collection.GetSyncLevelIds().Take(levels)]);
        Settle();
    }
}
