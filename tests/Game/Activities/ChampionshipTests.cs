/*
 * Plays whole rounds of the championships: from the guide through building a model to points,
 * tokens, boxes and places, and on into the next period. Short helpers open the page, build the
 * first model and click through rewards, and the sum of the five materials tells whether something
 * was paid, or paid twice. Other tests jump over the end of a round or set the manager's data by
 * hand to reach states that play rarely brings. The order within a test matters, since each visit
 * can pay out what earlier steps have earned.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class ChampionshipTests : ActivityTest
{
    /// <summary>
    /// The five materials are found by counting on from the first, so their values in the enum have
    /// to follow each other without a gap.
    /// </summary>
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
    public void TheGuideLeadsToAModelWhosePointsAddUpAndEarnTokens()
    {
        // The guide has to count as not finished before the page opens, or the page would show
        // without it.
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
        // The parts are read back from the texts, with their thousands separators. They have to
        // add up to the total that the player sees and to the score in the manager.
        var sum = parts.Sum(part => int.Parse(part.Text, NumberStyles.Number, CultureInfo.InvariantCulture));
        Assert.Equal((score, Texts.Number(score)), (sum, result.PuzzleScoreNumText.Text));
        CheckPointsOfSlowBuilding();
        Click("BackBtn");
        Settle(4);
        Assert.Equal((true, 1), (Ui.IsOpenPanel(GameState.OverallActivtyBar), Championships.Data.myRank!.rank));

        Click("TokenBtn", "ReceiveBtn", "Shade");
        Assert.True(Ui.IsOpenPanel(GameState.ChampionshipsBoxRewardPanel));
        // The materials are counted before any box is tapped: they belong to the player from the
        // claim on, and opening the boxes only shows them.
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
        // The step is claimed past the open panel, which therefore still offers it. Setting the
        // flag again restores the state of a device that knows nothing of the claim.
        Championships.RequestGetTokenRewardData(1, _ => { });
        Settle();
        Championships.Data!.isScoreRedBool = 1;
        var before = Materials;
        Click("ReceiveBtn");
        Assert.Equal(0, Championships.Data.isScoreRedBool);
        Assert.Equal((before, false), (Materials, Ui.IsOpenPanel(GameState.ChampionshipsBoxRewardPanel)));
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));
        // The second claim ends quietly: nothing is paid, no dialog complains, and the button
        // fades as after a claim of its own.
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
        // The amount depends on what the boxes hold, so only a range is checked.
        Assert.InRange(Materials, 6, 60);
        Click("LastBtn");
        Assert.True(Ui.IsOpenPanel(GameState.ChampionshipsLastRankPanel));
        Click("BackBtn");

        // A second visit in the same period must neither pay again nor show the reward panel.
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
        // The callback has already come while the coins are still being shown, so whoever waits
        // for it does not wait for that panel.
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
        // The only other player has 2000 points, so a text with 1234 can come from the player's
        // own score alone.
        List<ChampionshipsRank> others = [new() { id = 5, rank = 1, name = "Oliver", score = 2000 }];
        Ui.ShowUIWithInputData(GameState.ChampionshipsLastRankPanel, UIGroup.SECOND, others);
        Settle();
        var points = Texts.Labelled(TextId.CombosScore, 1234);
        Assert.Contains(Ui.GetObjByGameState(GameState.ChampionshipsLastRankPanel)!.GetAllBelow<Text>(), text => text.Text == points);
    }

    [Fact]
    public void OnlyTheFirstTwentyPlacesAreReportedByNumber()
    {
        // The pairs 20 and 21, and 1 and 0, are the borders: 20 is reported as 20, but 21 and the
        // missing place 0 both become -1.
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
        // The second of the rewards found is taken, so the dialog has to show at least two of that
        // name.
        var second = Game.Hand.Sight.FindAll(reward)[1];
        Game.Hand.Click(second);
        Click("Tip", "CloseBtn");
        Assert.Equal(GameState.OverallActivtyBar, Ui.GetCurrentState());
    }

    [Fact]
    public void AModelCanBeBuiltWithoutACharacter()
    {
        // With no avatar unlocked for any character there is none to choose, and the start panel
        // has to show 0 and +0% instead of failing.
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

    /// <summary>Points that are missing for slow building are taken from the character's part, which never falls below 0.</summary>
    private static void CheckPointsOfSlowBuilding()
    {
        // A score this high leaves every part in full. If the character gives 300 and the other
        // parts 700, then 1000 keeps the 300, 701 leaves 1, and 700, 699 and -1 all leave 0. The
        // other parts stay as they are.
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
        // Leaves the result panel open, so callers go back from there themselves. The waits are
        // needed because the level can only be finished once it has come up, and the result takes
        // time to count.
        Click("Model", "OkBtn");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.BattleUI));
        Settle(4);
        new LevelHand(Game.App, Game.Hand).FinishLevel();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.ChampionshipsResultPanel));
        Settle(3);
    }

    private void PassReward()
    {
        // Either panel may be missing: a reward without boxes ends after the first step, and boxes
        // can also come without the reward panel before them.
        if (Ui.IsOpenPanel(GameState.CommonRewardInfoPanel)) Click("Shade");
        if (!Ui.IsOpenPanel(GameState.ChampionshipsBoxRewardPanel)) return;

        Click("SkipBtn", "ConfirmBtn");
    }
}
