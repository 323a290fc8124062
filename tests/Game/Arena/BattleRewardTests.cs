/*
 * Checks the panels that follow a battle or a week: honor and tokens, a new rank, the rights that
 * come with a rank, and the prize for a place. Results are made up and handed to the panels, while
 * ranks, membership and frames are set in the shared managers beforehand. The private Show opens
 * the result panel of a won battle; a test then confirms it and waits until its SureBtn can be
 * used, which is when the notes in between are over.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>What a battle and a week in the arena bring, with made-up results.</summary>
public sealed class BattleRewardTests : PanelTest
{
    public BattleRewardTests()
    {
        // The arena's guide is marked as done before each test, so that it isn't due when a panel
        // opens.
        GuideMgr.Instance.Init();
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.Arena, true, false);
    }

    private static ArenaManager Arena => ArenaManager.Instance;

    /// <summary>
    /// Only a lost battle without honor gets words instead of a number, which null stands for here;
    /// a won one still shows its sign, as "+0".
    /// </summary>
    [Theory]
    [InlineData(false, 0, null)]
    [InlineData(true, 0, "+0")]
    [InlineData(false, -8, "-8")]
    [InlineData(true, 20, "+20")]
    public void ARewardTellsTheHonorWonOrLost(bool isWon, int honor, string? shown)
    {
        var battle = new ArenaMatchResultData { win = isWon, addScore = honor, addToken = 1 };
        // The second argument holds the tickets left and their limit, shown as "3/15".
        ArenaBattleResultRewardPanel.Show(battle, new(3, 15));
        Stage.App.Run(0.3f);
        var panel = Ui.GetObjByGameState(GameState.ArenaBattleResultRewardPanel)!.Get<ArenaBattleResultRewardPanel>()!;
        Assert.Equal(shown ?? Texts.Get(TextId.ArenaNothingLost), panel.RewardScore.Text);
        Assert.Contains(panel.Owner.GetAllBelow<ArenaRewardItemController>(), item => item.Count.Text == "×1");
        Assert.Equal("3/15", panel.LeftCount.Text);
    }

    [Fact]
    public void ARankThatWasPaidThisWeekIsCelebratedWithoutAReward()
    {
        // Exactly the honor that tier 3 requires is won at once, so this one battle lifts the
        // player to a new rank.
        var result = Show(honor: Arena.GetRequireHonorScoreByTierId(3));
        Click("ConfirmBtn");
        // Waiting for the panel to open comes first, because the wait for its end would otherwise
        // be over at once.
        Stage.App.RunUntil(() => Ui.IsOpenPanel(GameState.ArenaResultTierUpPanel));
        Stage.App.RunUntil(() => !Ui.IsOpenPanel(GameState.ArenaResultTierUpPanel));
        Assert.Equal((false, true), (Ui.IsOpenPanel(GameState.ArenaBattleTierUpRewardPanel), result.SureBtn.Interactable));
    }

    /// <summary>Each right is told once, and only by the first rank that has it.</summary>
    [Fact]
    public void TheFirstRankThatMaySkipPartsOfABattleIsToldSo()
    {
        var config = CommonConfigManager.Instance;
        var (preparation, battle) = (config.GetSkipArenaPrepareAnimationNeed(), config.GetSkipArenaBattleAnimationNeed());
        (int Best, int Text)[] cases =
        [
            (preparation - 1, 0), (preparation, TextId.ArenaSkipsPreparation),
            (battle - 1, 0), (battle, TextId.ArenaSkipsBattle), (battle, 0),
        ];
        // The order of the cases matters, since what has been told is remembered from turn to
        // turn: the last one repeats the rank for skipping battles and must stay silent. A text of
        // 0 means that no note is expected, as for the ranks just below each limit.
        foreach (var (best, text) in cases)
        {
            Arena.SetSessionMaxTier(best);
            var result = Show(honor: 0);
            Click("ConfirmBtn");
            Stage.App.RunUntil(() => result.SureBtn.Interactable);
            Stage.App.Run(0.3f);
            var told = Ui.GetObjByGameState(GameState.ArenaCommonDialogPanel).OrNone()?.Get<ArenaCommonDialogPanel>()!.BodyTxt.Text;
            Assert.Equal(text == 0 ? null : LanguageManager.WithLines(Texts.Get(text, Arena.GetTierNameById(best))), told);
            // Both panels are closed before the next turn, which could otherwise read this turn's
            // note as its own.
            Ui.HideUI(GameState.ArenaCommonDialogPanel);
            Ui.HideUI(GameState.ArenaResultPanel);
            Stage.App.Run(0.3f);
        }
    }

    [Fact]
    public void AMemberWhoSkipsBattlesIsNotToldThatTheirRankMaySkipThem()
    {
        // The rank is the one that brings the note in the test before; being a member with
        // skipping already chosen is what keeps it away.
        VipDataManager.Instance.BuyMonthCardSuccess();
        Arena.SetUserLastSkipSelect(true);
        Arena.SetSessionMaxTier(CommonConfigManager.Instance.GetSkipArenaBattleAnimationNeed());
        var result = Show(honor: 0);
        Click("ConfirmBtn");
        Stage.App.RunUntil(() => result.SureBtn.Interactable);
        Stage.App.Run(0.3f);
        Assert.False(Ui.IsOpenPanel(GameState.ArenaCommonDialogPanel));
    }

    [Theory]
    [InlineData(true, TextId.ArenaYouWonWeek)]
    [InlineData(false, TextId.ArenaWinnerOfWeek)]
    public void ThePrizeForAPlaceNamesTheWinnerOfTheWeek(bool isOwn, int text)
    {
        const int Season = 23, Week = 2;
        CBagItem coins = new() { itemId = (int)GoodsType.Coin, itemNum = 60 };
        var prize = new ArenaRankRewardPanelData(Season, Week, [coins], isOwn, "Ada", CharacterId: 0, CharacterLevel: 0);
        var panel = Show<ArenaRankRewardPanel>(GameState.ArenaRankRewardPanel, prize);
        Assert.Equal(Texts.Get(text, "Ada", Season, Week), panel.ContentText.Text);
        // The picture is shown even though the winner's character id is 0.
        Assert.True(panel.RoleImage.Owner.ActiveSelf);
    }

    /// <summary>
    /// Ranks count from 0 and places from 1, so rank 7 is place 8; -1 means no place, and the line
    /// is hidden.
    /// </summary>
    [Theory]
    [InlineData(-1, null)]
    [InlineData(0, 1)]
    [InlineData(7, 8)]
    public void TheWeeksResultNamesAPlaceAmongTheFirst(int rank, int? place)
    {
        ArenaBaseData own = new() { lastWeekRank = rank, lastWeekScore = 10 };
        var season = new ArenaGloableMessageData { lastWeekRewardSeason = ArenaManager.Id, arena = own };
        var panel = Show<ArenaTierLastWeekResultPanel>(GameState.ArenaTierLastWeekResultPanel, season);
        // The text counts only while its object is active, as a hidden one may hold anything.
        var shown = panel.PlaceText.Owner.ActiveSelf ? panel.PlaceText.Text : null;
        Assert.Equal(place is null ? null : Texts.Labelled(TextId.ArenaPlace, place), shown);
    }

    [Fact]
    public void AWinnerIsPromisedTheNextFrameThatTheyLack()
    {
        PlayerHeadManager.Instance.Init();
        const int FirstPlace = -5;
        var first = ArenaTierRewards.Of(ArenaManager.Id, FirstPlace)!;
        Assert.Equal(GoodsType.HeadBg_BattleArea_1, ArenaTierRewards.WeeklyGoods(first)[^1].Type);
        PlayerHeadManager.Instance.UnlockAvatarFrame($"{ArenaFrames.Of(GoodsType.HeadBg_BattleArea_1)}");
        // The same reward row now ends with another frame, so the goods depend on which frames the
        // player owns at the time of the call.
        Assert.Equal(GoodsType.HeadBg_BattleArea_2, ArenaTierRewards.WeeklyGoods(first)[^1].Type);
    }

    /// <summary>
    /// Opens the result of a won battle in which both sides have the same score, so that only the
    /// honor differs between tests. The run gives the panel time to start before a button is
    /// touched.
    /// </summary>
    private ArenaResultPanel Show(int honor)
    {
        MatchScoreData side = new() { modelId = (int)PuzzleName.Windmill };
        var result = new ArenaMatchResultData { win = true, addScore = honor, myMatchScore = side, opponentMatchScore = side };
        var panel = Show<ArenaResultPanel>(GameState.ArenaResultPanel, result);
        Stage.App.Run(1);
        return panel;
    }
}
