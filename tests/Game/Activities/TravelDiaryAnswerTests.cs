/*
 * Tests the travel diary where its usual course is disturbed: refused or scripted replies, closed
 * places, an ended round and damaged configuration. The constructor unlocks the diary, starts its
 * round and opens its tab, so the tests can read the loaded data and click at once. Miles are set
 * straight in that data through SetMiles, while Answer and BadLine decide what the server says to
 * a single action. The checks then compare the diary's own state with what the panels show.
 */
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Kits;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The travel diary while its places are closed, its rewards are taken elsewhere, or the server refuses.</summary>
public sealed class TravelDiaryAnswerTests : ActivityTest
{
    /// <summary>
    /// The order counts: the tab is opened last, once the diary is unlocked and its round runs, and
    /// the tests rely on Data being there afterwards.
    /// </summary>
    public TravelDiaryAnswerTests()
    {
        Unlock(FunctionIdType.TravelDiary);
        StartRound(ActivityOpenStateType.TravelDiary);
        Open(OverallActivityType.TravelDiary);
    }

    private static TravelDiaryManager Diary => TravelDiaryManager.Instance;

    [Fact]
    public void TheLastModelFinishesTheDiary()
    {
        SetMiles(Diary.Rewards[^1].LevelExchangeNum);
        // Marks all rewards but the first as taken, so that the single click on Step0 completes
        // the set.
        foreach (var reward in Diary.Rewards.Skip(1)) Diary.Data!.travelRewardedSet.Add(reward.Id);
        var taken = new TravelExchangeRewardData(Diary.ActivityId, [], Diary.Rewards[0].Id);
        Answer(NetMessageId.TRAVEL_EXCHANGE_REWARD, taken, () => Click("Step0/Tile"));
        Assert.True(Diary.IsFinished());
        Assert.False(Diary.IsShowRedPoint());
        Click("TravelDiaryRewardPanel/button");
        Assert.True(Game.Hand.Sight.CanTouch("SeeDetailsBtn"));
        // The enum name is compared without regard to case, since the reported event may be
        // written differently.
        var report = $"theme_{(Kit)Diary.GetLevelKitId()}";
        Assert.Contains(KitsTest.EventsOf(Game.App), line => line.Contains(report, StringComparison.OrdinalIgnoreCase));
    }

    [Fact]
    public void MilesThatReachARewardShowADotUntilItIsTaken()
    {
        SetMiles(Diary.Rewards[0].LevelExchangeNum);
        // Reports a task that the diary already holds, so the dot is owed to the miles and not to
        // a new task.
        Diary.HandleTaskSystemReportDataSuccess(new() { travelDiaries = [Diary.Data!.travelDiaries[0]] });
        Assert.True(Diary.IsShowRedPoint());
    }

    [Fact]
    public void PiecesThatAnotherDeviceHasTakenCloseTheirPanelQuietly()
    {
        SetMiles(Diary.Rewards[1].LevelExchangeNum);
        Click("Step1/Tile");
        // The refusal applies to the claim alone and says that the reward is already gone. The
        // diary must treat that as success: it closes the panel without a dialog and marks the
        // reward as received.
        using (new BadLine(Game.App) { Code = NetWorkErrorCode.USER_TRAVELDIARY_REWARD_HAS_EXCHANGED, Fault = LineFault.Refusal })
            Click("TravelDiaryGetPlayerPanel/ClaimBtn");
        Assert.Equal((GameState.OverallActivtyBar, true), (Ui.GetCurrentState(), Diary.Rewards[1].IsReceived));
    }

    [Fact]
    public void ARefusedTradeInTheKitIsToldAndTheModelStaysLocked()
    {
        var first = Diary.Rewards[0].Level;
        SetMiles(Diary.Rewards[0].LevelExchangeNum);
        Diary.OpenDetails();
        Settle();
        Click($"{first}");
        // With no code given, the refusal is expected to read as a general server error, and the
        // model must stay locked.
        using (new BadLine(Game.App) { Fault = LineFault.Refusal }) Click("YesBtnObj");
        Assert.Contains(Texts.Failure(NetWorkErrorCode.SERVER_ERROR), DialogText);
        Assert.False(Player.GetIsUnlocked(first));
    }

    [Fact]
    public void TasksWhosePlaceIsClosedCannotBeFollowedAndComeLast()
    {
        Player.FirstWorldLevelCompleteCount = 1000;
        Run(ActivityOpenStateType.Gacha);
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.Arena, true, false);
        ArenaManager.Instance.SetArenaState(ArenaStatus.OPENING);
        TravelDiaryTaskType[] types = [TravelDiaryTaskType.JoinGacha, TravelDiaryTaskType.TotalJoinAreanTimes];
        // Makes sure that both tasks lead somewhere while their places are open, so that the null
        // further down can only come from closing them.
        Assert.DoesNotContain(null, types.Select(TravelDiaryTaskItem.WayTo));
        GachaManager.Instance.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        ArenaManager.Instance.SetArenaState(ArenaStatus.SETTLE_ACCOUNTS);
        Assert.All(types, type => Assert.Null(TravelDiaryTaskItem.WayTo(type)));

        // The places were closed behind the page's back; raising Changed makes it sort and draw
        // its rows again.
        Diary.Changed.Raise();
        var rows = Ui.GetObjByGameState(GameState.OverallActivtyBar)!.GetAllBelow<TravelDiaryTaskItem>();
        var closed = rows.Select(row => row.ClosedButton.ActiveSelf).ToList();
        // Guarantees at least one closed row, as the order below would hold trivially if none were
        // closed.
        Assert.True(closed[^1]);
        // False sorts before true, so a list such as false, false, true equals its sorted copy,
        // while a closed row above an open one fails.
        Assert.Equal(closed.Order(), closed);
    }

    [Fact]
    public void ANewTaskGetsARowOfItsOwn()
    {
        var rows = Diary.Data!.travelDiaries.Count;
        // Picks the first configured task that the diary does not hold yet; First throws if there
        // is none.
        var isNew = LocalModelManager.Instance.TravelDiaryConfig_TraveDiaryConfigTaskData.GetAllBeans()
            .First(row => Diary.Data.travelDiaries.TrueForAll(task => task.taskId != row.TaskId));
        Diary.HandleTaskSystemReportDataSuccess(new() { travelDiaries = [new(isNew.TaskId, 0, 0, 5, 0)] });
        Settle();
        var shown = Ui.GetObjByGameState(GameState.OverallActivtyBar)!.GetAllBelow<TravelDiaryTaskItem>();
        // Both the data and the page must grow by exactly one, so the task is neither merged into
        // an existing row nor drawn twice.
        Assert.Equal((rows + 1, rows + 1), (Diary.Data.travelDiaries.Count, shown.Count));
    }

    [Fact]
    public void EachKindOfTaskIsReportedByItsName()
    {
        foreach (var task in LocalModelManager.Instance.TravelDiaryConfig_TraveDiaryConfigTaskData.GetAllBeans())
            DiaryReports.TaskClaimed(task);
        var reports = KitsTest.EventsOf(Game.App);
        Assert.All(["level", "tips", "arena", "lottery", "diamond"], name =>
            Assert.Contains(reports, line => line.Contains($"event_journey_mission_{name}")));
    }

    [Fact]
    public void ARoundThatIsOverWhenThePageLoadsLeadsHome()
    {
        // The page is opened a second time with this reply, which says that the round has ended
        // although the constructor started it.
        var ended = new TraveDiaryConfigData { openStats = (int)TravelDiaryActivityState.Ended };
        Answer(NetMessageId.TRAVEL_GLOBAL_CONFIG, ended, () => Open(OverallActivityType.TravelDiary));
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
        Click("YesBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.MyWorld));
    }

    [Fact]
    public void TheLastDiamondsBuyMiles()
    {
        // Owns exactly the price, so the purchase must succeed at the limit and leave 0 diamonds.
        Own(GoodsType.Diamond, Diary.Data!.costDiamondNum);
        Click("buyButton", "BuyTravelByDiamondPanel/button");
        Assert.Equal((20, 0), (Diary.Miles, Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void ADamagedRewardIsLeftOut()
    {
        var row = LocalModelManager.Instance.TravelDiaryConfig_TraveDiaryConfigActivityItem.GetBeanById(Diary.ActivityId)!;
        var rewards = Diary.Rewards.Count;
        // Appends an id that no reward has to the row's list, which is separated by underscores.
        // ApplyOpenState then reads the list again.
        row.RelateDatas += "_99999";
        Diary.ApplyOpenState(new());
        Game.App.ExpectError("leaves out a reward");
        // The count is unchanged: the damaged entry is logged and skipped, and the good rewards
        // before it are kept.
        Assert.Equal(rewards, Diary.Rewards.Count);
    }

    [Fact]
    public void PiecesOfTheSecondFormShowItsPicture()
    {
        const int SecondForm = 2;
        var pieces = Diary.Rewards[1];
        // Changes the configuration row itself, so it has to happen before the panel is shown and
        // looks up the form.
        LocalModelManager.Instance.TravelDiaryConfig_TraveDiaryConfigLevelExchange.GetBeanById(pieces.Id)!.ExchageGoodsType = SecondForm;
        Ui.ShowUIWithInputData(GameState.TravelDiaryGetPlayerPanel, UIGroup.SECOND, new TravelDiaryPlayerData(pieces));
        Settle();
        Assert.Equal(
            CharacterUi.IconOf(Diary.Character!.GetPieceGoodsType(CharacterForm.Second)),
            Panel<TravelDiaryGetPlayerPanel>(GameState.TravelDiaryGetPlayerPanel).PieceImg.Sprite);
    }

    /// <summary>
    /// Raising Changed after the write lets the page redraw its steps; without it, a click could
    /// meet tiles that still show the old miles.
    /// </summary>
    private static void SetMiles(int miles)
    {
        Diary.Data!.traveVal = miles;
        Diary.Changed.Raise();
    }
}
