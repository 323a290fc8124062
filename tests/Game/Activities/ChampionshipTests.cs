using System.Globalization;
using System.Net;
using System.Text.Json;
using Brenvale.Engine;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tests.Kits;
using Brenvale.Game.Tests.Player;
using Brenvale.Game.Tests.Records;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class ChampionshipTests : ActivityTest
{
    private static readonly GoodsType[] materials =
        [.. Enumerable.Range((int)GoodsType.Championships__Material1, 5).Select(material => (GoodsType)material)];

    public ChampionshipTests()
        : base(PlayerStage.Rich)
    {
        Unlock(FunctionIdType.Championships);
        StartRound(ActivityOpenStateType.Championships);
    }

    private static ChampionshipsManager Championships => ChampionshipsManager.Instance;

    private static int Materials => materials.Sum(material => Player.GetGoods(material));

    [Fact]
    public void ARankRewardThatIsRefusedClosesItsPanelWithoutACelebration()
    {
        Ui.ShowUIWithInputData(GameState.CommonRewardInfoPanel, UIGroup.SECOND, new CommonRewardInfoParam
        {
            CommonRewardInfoDatas = [new(CommonRewardInfoType.Goods, (int)GoodsType.Coin, 50)],
            RewardPanelType = CommonRewardPanelType.ChampShipRankReward,
            CommonRewardCallBack = _ => Assert.Fail("Nothing was received."),
        });
        Settle();
        ClickRefused("CommonRewardInfoPanel/ReceiveBtn");
        Assert.False(Ui.IsOpenPanel(GameState.CommonRewardInfoPanel));
    }

    [Fact]
    public void TheGuideLeadsToAModelWhosePointsAddUpAndEarnTokens()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.Championships, false);
        Open();
        Assert.True(Ui.IsOpenPanel(GameState.GuideForcePanel));
        FollowGuides(() => GuideHelper.Instance.IsCanStartGuide(GuideIdType.Championships));
        Click("CloseBtn");

        Play();
        var result = Panel<ChampionshipsResultPanel>(GameState.ChampionshipsResultPanel);
        Text[] parts = [result.ModelScoreText, result.CharacterScoreText, result.ConstellationScoreText, result.CharacterGuardScoreText,
            result.PropScoreText, result.OperatorScoreText];
        var score = Championships.Data!.champShipModel[0].score;
        var sum = parts.Sum(part => int.Parse(part.Text, NumberStyles.Number, CultureInfo.InvariantCulture));
        Assert.Equal((score, Texts.Number(score)), (sum, result.PuzzleScoreNumText.Text));
        CheckSlowBuilding();
        Click("BackBtn");
        Settle(4);
        Assert.Equal((true, 1), (Ui.IsOpenPanel(GameState.OverallActivtyBar), Championships.Data.myRank!.rank));

        Click("TokenBtn", "ReceiveBtn", "Shade");
        Assert.True(Ui.IsOpenPanel(GameState.ChampionshipsBoxRewardPanel));
        Assert.Equal(3, Materials);
        Click("Box");
        Settle(3);
        Game.Hand.Key(Key.Back);
        Assert.Empty(Championships.Unopened);
        Assert.Equal(Championships.Data.isScoreRedBool == 1, Championships.IsShowRedPoint());
    }

    /// <summary>Such as on another device.</summary>
    [Fact]
    public void ATokenStepThatWasClaimedBeforeIsNotPaidAgain()
    {
        Open();
        Play();
        Click("BackBtn");
        Settle(4);
        Click("TokenBtn");
        Championships.RequestGetTokenRewardData(1, _ => { });
        Settle();
        Championships.Data!.isScoreRedBool = 1;
        var before = Materials;
        Click("ReceiveBtn");
        Assert.Equal(0, Championships.Data.isScoreRedBool);
        Assert.Equal((before, false), (Materials, Ui.IsOpenPanel(GameState.ChampionshipsBoxRewardPanel)));
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));
        Assert.True(Panel<ChampionshipsTokenRewardPanel>(GameState.ChampionshipsTokenRewardPanel).ReceiveBtn.IsFaded);
    }

    [Fact]
    public void ANewPeriodPaysTheLastPlaceOnceWithItsBoxes()
    {
        Open();
        Play();
        Click("BackBtn");
        Settle(4);

        // The tab was left open.
        SkipTo(TimeManager.Now.AddDays(3));

        // The tokens that were left come first, then the place.
        PassReward();
        Click("ReceiveBtn");
        PassReward();
        Assert.InRange(Materials, 6, 60);
        Click("LastBtn");
        Assert.True(Ui.IsOpenPanel(GameState.ChampionshipsLastRankPanel));
        Click("BackBtn");

        var before = Materials;
        Open();
        Assert.Equal((before, false), (Materials, Ui.IsOpenPanel(GameState.CommonRewardInfoPanel)));
    }

    /// <summary>The reward waited for its claim, and the player did not take part in the period after it.</summary>
    [Fact]
    public void ALateRewardNamesNoPlaceWhenTheLastPeriodBroughtNone()
    {
        var visit = new ChampionshipsConfigData { rankRewardList = new() { goodsItemList = [new() { itemId = 2, itemNum = 400 }] } };
        visit.goldNum = 70;
        var isDone = false;
        ChampionshipRewards.ShowVisit(visit, () => isDone = true);
        Settle();
        Assert.False(Panel<CommonRewardInfoPanel>(GameState.CommonRewardInfoPanel).TipsText.Owner.ActiveSelf);

        // Without boxes it is over at once. The coins for old materials come last.
        Click("CommonRewardInfoPanel/Shade");
        Assert.True(isDone && Ui.IsOpenPanel(GameState.ChampionshipsCompensationPanel));
    }

    [Fact]
    public void AfterAPeriodThePlayerReadsTheCoinsForMaterialsAndTheOwnPoints()
    {
        Open();
        Championships.Data!.goldNum = 70;
        Ui.ShowUI(GameState.ChampionshipsCompensationPanel, UIGroup.SECOND);
        Settle();
        var coins = Panel<ChampionshipsCompensationPanel>(GameState.ChampionshipsCompensationPanel).CoinText.Text;
        Assert.Equal(Texts.Get(TextId.GetCoins, 70), coins);
        Ui.HideUI(GameState.ChampionshipsCompensationPanel);

        Championships.Data.preScore = 1234;
        List<ChampionshipsRank> others = [new() { id = 5, rank = 1, name = "Oliver", score = 2000 }];
        Ui.ShowUIWithInputData(GameState.ChampionshipsLastRankPanel, UIGroup.SECOND, others);
        Settle();
        var points = Texts.Labelled(TextId.HonorPoints, 1234);
        Assert.Contains(Ui.GetObjByGameState(GameState.ChampionshipsLastRankPanel)!.GetAllBelow<Text>(), text => text.Text == points);
    }

    [Fact]
    public void OnlyTheFirstTwentyPlacesAreReportedByNumber()
    {
        foreach (var place in new[] { 1, 20, 21, 0 })
            ChampionshipReports.PlaceClaimed(new() { preRankDays = 4, preRoomId = 9, preRank = place });
        var reports = KitsTest.EventsOf(Game.App).Where(line => line.Contains("championship_rank_rewards"));
        Assert.Equal(["1", "20", "-1", "-1"], reports.Select(line => line.Split("number=")[1]));
    }

    /// <summary>The device slept with the page open, through the end and the pause.</summary>
    [Fact]
    public void AfterALongSleepThePlayerIsLedToTheNextRound()
    {
        Open();
        SkipTo(Championships.EndDate.AddDays(2).AddHours(3));
        Assert.Contains(Texts.Get(TextId.NextRoundBegan), DialogText);
        Click("YesBtnObj");
        Settle(2);
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar) && Championships.IsActivatedNotDelay());
        Assert.Equal(OverallActivityType.Championships, Hub.GetCurrActivityType());
    }

    [Theory]
    [InlineData("RankRewardBtn", "Reward")]
    [InlineData("PackBtn", "Item")]
    public void AnExplainedRewardLeavesItsDialogAsItWas(string dialog, string reward)
    {
        Open();
        Click(dialog);
        var second = Game.Hand.Sight.FindAll(reward)[1];
        Game.Hand.Click(second);
        Click("Tip", "CloseBtn");
        Assert.Equal(GameState.OverallActivtyBar, Ui.GetCurrentState());
    }

    /// <param name="code">Why the server refuses the result of a level.</param>
    /// <param name="text">What the player reads then.</param>
    [Theory]
    [InlineData(NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH, TextId.NotEnough)]
    [InlineData(NetWorkErrorCode.DAILY_GACHA_ACTIVITY_NOT_OPEN, TextId.ChampionshipsClosed)]
    [InlineData(NetWorkErrorCode.CHAMPIONSHIP_MODEL_CHANGED, TextId.EventHasChanged)]
    [InlineData(NetWorkErrorCode.GACHA_ACTIVITY_END, TextId.ActivityEnded)]
    public void AResultThatComesTooLateSaysWhy(int code, int text)
    {
        Open();
        using var line = new BadLine(Game.App) { Code = code, Fault = LineFault.Refusal };
        Ui.ShowUI(GameState.ChampionshipsResultPanel);
        Settle();
        Assert.Contains(Texts.Get(text), DialogText);
    }

    [Fact]
    public void AGuardWhomThisVersionDoesNotKnowStillHasABonus()
    {
        Open();
        Championships.Data!.guardianCharList = [new() { charId = 999, addRate = 50 }];
        Championships.Changed.Raise();
        var guard = Panel<ChampionshipGuard>(GameState.OverallActivtyBar);
        Assert.Equal(("+5%", true), (guard.BonusText.Text, guard.Lock.ActiveSelf));
        Ui.ShowUIWithInputData(GameState.ChampionshipsRoleGuardPanel, UIGroup.SECOND, Championships.Data.guardianCharList[0]);
        Settle();
        var dialog = Panel<ChampionshipsRoleGuardPanel>(GameState.ChampionshipsRoleGuardPanel);
        Assert.Equal(Texts.Get(TextId.GuardForAll), dialog.GuardTipText.Text);
    }

    [Fact]
    public void AResultNamesNoGuardsWhenThereAreNoneAndNeverLessThanNoPoints()
    {
        Open();
        Championships.Data!.guardianCharList = [];
        var result = new MessageDataTemplate<ChampionshipsChallengeLevelFinishData> { data = new() { score = -5 } };
        using var line = new LossyProxy(
            Game.App, NetMessagePaths.Of(NetMessageId.CHAMPSHIP_CHALLENGE_RESULT), status: HttpStatusCode.OK,
            body: JsonSerializer.Serialize(result, WireJson.Options));
        Ui.ShowUI(GameState.ChampionshipsResultPanel);
        Settle(3);
        var panel = Panel<ChampionshipsResultPanel>(GameState.ChampionshipsResultPanel);
        Assert.Equal(("0", false), (panel.PuzzleScoreNumText.Text, panel.CharacterGuardObj.ActiveSelf));
        Click("DetailBtn");
        Assert.Equal("0", Panel<SecondWorldResultDetailPanel>(GameState.ChampionshipsResultDetailPanel).ScoreInfoText.Text);
    }

    [Fact]
    public void ALongRankingIsShownInWholeAndNobodyHasLessThanNoPoints()
    {
        Open();
        var ranks = Panel<ChampionshipRanks>(GameState.OverallActivtyBar);
        var players = Enumerable.Range(1, 25).Select(place => new ChampionshipsRank { id = place, rank = place, score = 23 - place });
        ranks.Show([.. players], own: null);
        var rows = ranks.Row.Owner.Parent!.GetAllBelow<RankPlace>().Where(row => row.Place is not null).ToList();
        Assert.Equal(25 - ranks.Podium.Count, rows.Count);
        Assert.Equal(Texts.Labelled(TextId.HonorPoints, 0), rows[^1].Score!.Text);
        Assert.Equal(("0", Texts.Labelled(TextId.HonorPoints, 1)), (ChampionshipRanks.Score(0), ChampionshipRanks.Score(1)));
    }

    [Fact]
    public void AModelCanBeBuiltWithoutACharacter()
    {
        foreach (var character in CharacterDataManager.Instance.AllCharacterDatas) character.AvatarUnlockList.Clear();
        Open();
        Click("Model");
        var start = Panel<ChampionshipsStartChallengePanel>(GameState.ChampionshipsStartChallengePanel);
        Assert.Equal(("0", "+0%"), (start.CharacterAttriValText.Text, start.StarRoadValText.Text));

        // An ad of another place leads nowhere.
        AdsMgr.Instance.InterstitialClosed.Raise(default);
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.BattleUI));
        Click("OkBtn");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.BattleUI));
    }

    private static void CheckSlowBuilding()
    {
        var full = ChampionshipScore.Of(new() { score = 1_000_000 });
        var others = full.Model + full.Sign + full.Guard + full.Props;
        (int Score, int Character)[] results =
            [(others + full.Character, full.Character), (others + 1, 1), (others, 0), (others - 1, 0), (-1, 0)];
        foreach (var (score, character) in results)
            Assert.Equal(full with { Character = character, Play = 0 }, ChampionshipScore.Of(new() { score = score }));
    }

    private void Open() => Open(OverallActivityType.Championships);

    private void Play()
    {
        Click("Model", "OkBtn");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.BattleUI));
        Settle(4);
        new LevelHand(Game.App, Game.Hand).FinishLevel();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.ChampionshipsResultPanel));
        Settle(3);
    }

    private void PassReward()
    {
        if (Ui.IsOpenPanel(GameState.CommonRewardInfoPanel)) Click("Shade");
        if (!Ui.IsOpenPanel(GameState.ChampionshipsBoxRewardPanel)) return;

        Click("SkipBtn", "ConfirmBtn");
    }
}
