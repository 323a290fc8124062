/*
 * Plays the travel diary by taps, task reports and direct calls to its manager, and checks miles,
 * diamonds, prizes and the panel that ends up on top. The constructor unlocks the feature and
 * starts its round; a test then opens the tab, itself or through BuyMilesBut, or shows just one
 * panel. Settle lets the game catch up before results are compared. Tests about the end of the
 * diary begin with BuyMilesBut, which buys miles until a chosen number is missing.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class TravelDiaryTests : ActivityTest
{
    private const string Pieces = "TravelDiaryGetPlayerPanel";

    /// <summary>
    /// xUnit builds a new instance for each test, so each one begins with the feature unlocked and
    /// a round started.
    /// </summary>
    public TravelDiaryTests()
    {
        Unlock(FunctionIdType.TravelDiary);
        StartRound(ActivityOpenStateType.TravelDiary);
    }

    /// <summary>
    /// Looked up at each use instead of being kept, so a test that restarts the game does not hold
    /// on to an earlier manager.
    /// </summary>
    private static TravelDiaryManager Diary => TravelDiaryManager.Instance;

    [Fact]
    public void AFinishedTaskPaysMilesAndTheNextOneTakesItsPlace()
    {
        // The guide is marked as not finished so that opening the tab plays it. FollowGuides goes
        // on as long as the help panel is closed, and the tap waits until the dialog has stopped
        // typing.
        GuideHelper.Instance.ForceFinishModule(GuideIdType.TravelDiary, false);
        Open(OverallActivityType.TravelDiary);
        FollowGuides(() => !Ui.IsOpenPanel(GameState.ActivityHelpPanel));
        Game.App.RunUntil(() => Game.App.World.FindComponent<GuideDialog>() is { IsTyping: false });

        // The tap that ends the guide also presses what it hits.
        Game.Hand.Click(Panel<ActivityHelpPanel>(GameState.ActivityHelpPanel).CloseBtn.Rect!.ScreenArea.Centre);
        Settle();
        Assert.Equal(GameState.OverallActivtyBar, Ui.GetCurrentState());

        TaskSystemManager.Instance.SendTaskData((int)DailyTaskNewType.Prompt, 0, null, 1);
        Settle();
        Click("receiveButton");
        Settle(2);
        Assert.Equal(10, Diary.Miles);
        Assert.Equal((int)TravelDiaryTaskStatu.Completed, Diary.Data!.travelDiaries.Find(task => task.taskId == 201)!.status);
    }

    [Fact]
    public void ASecondTapOnClaimStaysInTheDiary()
    {
        Open(OverallActivityType.TravelDiary);
        foreach (var level in new[] { 7, 21 })
            TaskSystemManager.Instance.SendTaskData((int)DailyTaskNewType.CompleteModels, 0, null, 1, level);
        Settle();
        // The point is taken once, because the later taps must hit the same spot whatever is drawn
        // there by then. Half a second after the claim a tap there must do nothing; two seconds
        // later the same tap leads out of the hub.
        var claim = Game.Hand.Sight.PointOf(Game.Hand.Sight.Find("receiveButton"));
        Game.Hand.Click(claim);
        Settle(0.5f);
        Game.Hand.Click(claim);
        Settle(2);
        Assert.Equal((40, GameState.OverallActivtyBar), (Diary.Miles, Ui.GetCurrentState()));

        Game.Hand.Click(claim);
        Settle();
        Assert.NotEqual(GameState.OverallActivtyBar, Ui.GetCurrentState());
    }

    [Fact]
    public void MilesOpenModelsAndPiecesWhichAreKept()
    {
        Own(GoodsType.Diamond, 650);
        Open(OverallActivityType.TravelDiary);
        Diary.Refresh();
        // Ten purchases of 20 miles give 200 and use up exactly 650 diamonds. The price has to
        // rise on the way: at the 20 diamonds of a first purchase, ten would cost only 200.
        for (var i = 0; i < 10; i++)
        {
            Diary.BuyMiles(_ => { });
            Settle(0.1f);
        }

        Assert.Equal((200, 0), (Diary.Miles, Player.GetGoods(GoodsType.Diamond)));

        Click("Step0/Tile", "TravelDiaryRewardPanel/button", "Step1/Tile", $"{Pieces}/ClaimBtn");
        Settle(2);
        Assert.False(Ui.IsOpenPanel(GameState.TravelDiaryGetPlayerPanel));
        // Checking after a restart proves that the model and the five pieces were stored, not just
        // shown.
        Game.Restart();
        Assert.True(Player.GetIsUnlocked(Diary.Rewards[0].Level));
        Assert.Equal(5, Diary.Character!.GetHadPieceCount());
    }

    [Fact]
    public void TheLastPiecesLeadToTheirCharacter()
    {
        BuyMilesBut(0);
        var character = Diary.Character!;
        // Leaves the player five pieces short, which is what the claim at Step1 brings, so that
        // this claim completes the character and GoBtn has somewhere to lead.
        Own(character.GetPieceGoodsType(CharacterForm.First), character.NeedMaxPieceCount - 5);
        Click("Step1/Tile", $"{Pieces}/ClaimBtn");
        Settle(2);
        Click($"{Pieces}/GoBtn");
        Settle(2);
        Assert.Contains(GameState.CharactorsPanel, Ui.OpenStates);
    }

    [Fact]
    public void ThePrizeOfPiecesTellsWhetherTheCharacterIsThereAlready()
    {
        // The passes differ only by the unlocking at the end of the first: the same prize first
        // promises to bring the character home, then more pieces of it.
        foreach (var text in new[] { TextId.PiecesBringHome, TextId.MorePiecesOf })
        {
            Ui.ShowUIWithInputData(GameState.TravelDiaryGetPlayerPanel, UIGroup.SECOND, new TravelDiaryPlayerData(Diary.Rewards[1]));
            Settle();
            var tip = Panel<TravelDiaryGetPlayerPanel>(GameState.TravelDiaryGetPlayerPanel).Tip.Text;
            Assert.Equal(Texts.Get(text, Diary.Character!.GetName()), tip);
            Ui.HideUI(GameState.TravelDiaryGetPlayerPanel);
            CharacterDataManager.Instance.UnlockCharacterById(Diary.GetCharacterID());
        }
    }

    [Fact]
    public void ARideUpTheTowerCountsOnceThoughItsReplyIsLost()
    {
        Open(OverallActivityType.TravelDiary);
        // Only the reply is lost, so the progress must already be 1 without it. After Refresh it
        // must still be 1; a 2 would mean that the ride was counted both here and by the server.
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.TRAVEL_SEND_TASK_DATA;
        Diary.ReportFortuneRide();
        Settle();
        Assert.Equal(1, Progress());
        Diary.Refresh();
        Settle();
        Assert.Equal(1, Progress());

        static int Progress() =>
            Diary.Data!.travelDiaries.Single(task => DiaryTask.TypeOf(task.taskId) == TravelDiaryTaskType.PerDayJoinFortune).progress;
    }

    [Fact]
    public void ADoubleTapBuysMilesOnce()
    {
        Own(GoodsType.Diamond, 100);
        Open(OverallActivityType.TravelDiary);
        Click("buyButton");
        // Nothing settles between the two taps, so the second comes before the first purchase has
        // been dealt with. One purchase turns 100 diamonds into 80 and gives 20 miles.
        Game.Hand.Click("BuyTravelByDiamondPanel/button");
        Game.Hand.Click("BuyTravelByDiamondPanel/button");
        Settle();
        Assert.Equal((20, 80), (Diary.Miles, Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void NoMilesAreSoldOnceTheyReachTheLastReward()
    {
        // Stops 20 miles short, which is one purchase, so the next one lands exactly on the last
        // reward. The dialog must then close by itself and the button must be out of reach.
        BuyMilesBut(20);
        Click("buyButton", "BuyTravelByDiamondPanel/button");
        Assert.Equal((Diary.Rewards[^1].LevelExchangeNum, false), (Diary.Miles, Ui.IsOpenPanel(GameState.BuyTravelByDiamondPanel)));
        Assert.False(Game.Hand.Sight.CanTouch("buyButton"));
    }

    [Fact]
    public void AFinishedDiaryRemindsOfItsCharacterOnce()
    {
        BuyMilesBut(0);
        // Everything but the last two rewards is exchanged here and the last one below, which
        // leaves only the one before it to be claimed by hand at Step3.
        foreach (var reward in Diary.Rewards.SkipLast(2)) Diary.Exchange(reward, _ => { });
        Diary.Exchange(Diary.Rewards[^1], _ => { });
        Settle();
        Click("Step3/Tile", $"{Pieces}/ClaimBtn");
        Settle(2);
        Click($"{Pieces}/CloseBtn");
        Settle(2);
        Assert.Equal((true, GameState.OverallActivtyBar), (Diary.IsFinished(), Ui.GetCurrentState()));
    }

    [Fact]
    public void TheLuckyDrawLeadsBackToTheDiary()
    {
        Player.FirstWorldLevelCompleteCount = 1000;
        Open(OverallActivityType.TravelDiary);
        // Takes the way that the task itself offers, so that Back is tested from a draw entered
        // out of the diary.
        TravelDiaryTaskItem.WayTo(TravelDiaryTaskType.JoinGacha)!();
        Settle();
        Click("WishBtn0", "YesBtnObj");
        Game.Hand.Key(Key.Back);
        Settle();
        Assert.Equal((GameState.OverallActivtyBar, OverallActivityType.TravelDiary), (Ui.GetCurrentState(), Hub.GetCurrActivityType()));
    }

    [Fact]
    public void TheGiftOpensTheWholeKit()
    {
        Open(OverallActivityType.TravelDiary);
        Click("GiftBtn", "BuyBtn", "ConfirmBtn", "YesBtnObj", "TravelDiaryBuyGiftPanel/KitBtn");
        Assert.All(Player.LevelsOf((Kit)Diary.GetLevelKitId()), level => Assert.True(Player.GetIsUnlocked(level)));
        Assert.False(Ui.GetObjByGameState(GameState.KitInfoPanel)!.FindDeep("purchaseBtnObj")!.IsActive);
    }

    /// <summary>Buys what the last reward needs, except for some miles.</summary>
    private void BuyMilesBut(int left)
    {
        Own(GoodsType.Diamond, 7000);
        Open(OverallActivityType.TravelDiary);
        // The purchases are the only way out of this loop, so the diamonds above must cover them
        // all. It ends at the first count that reaches the target, and with 0 left the last reward
        // is within reach.
        while (Diary.Miles < Diary.Rewards[^1].LevelExchangeNum - left)
        {
            Diary.BuyMiles(_ => { });
            Settle(0.1f);
        }
    }
}
