/*
 * Covers the edges of what championship panels show: a result that the server refuses, points
 * below zero, missing, unknown or locked guards, a long ranking and a refused reward. The
 * constructor unlocks the event and starts its round for a rich player. Most tests then open the
 * page, put odd data into the manager or let the server answer with it, and read what the panels
 * make of it. Where data is changed under an open page, Changed is raised so that the page shows
 * it.
 */
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tests.Records;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Results, guards and rankings of the championships that are refused, unknown, empty or long.</summary>
public sealed class ChampionshipResultTests : ActivityTest
{
    public ChampionshipResultTests()
        : base(PlayerStage.Rich)
    {
        Unlock(FunctionIdType.Championships);
        StartRound(ActivityOpenStateType.Championships);
    }

    private static ChampionshipsManager Championships => ChampionshipsManager.Instance;

    /// <param name="code">Why the server refuses the result of a level.</param>
    /// <param name="text">What the player reads then.</param>
    [Theory]
    [InlineData(NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH, TextId.NotEnough)]
    [InlineData(NetWorkErrorCode.DAILY_GACHA_ACTIVITY_NOT_OPEN, TextId.ChampionshipsClosed)]
    [InlineData(NetWorkErrorCode.CHAMPIONSHIP_MODEL_CHANGED, TextId.EventHasChanged)]
    [InlineData(NetWorkErrorCode.GACHA_ACTIVITY_END, TextId.ActivityEnded)]
    public void AResultThatComesTooLateSaysWhy(int code, int text)
    {
        Open(OverallActivityType.Championships);
        // The line goes bad only after the page has been opened, so the refusal meets the result
        // and not the opening. It lasts to the end of the test.
        using var line = new BadLine(Game.App) { Code = code, Fault = LineFault.Refusal };
        Ui.ShowUI(GameState.ChampionshipsResultPanel);
        Settle();
        Assert.Contains(Texts.Get(text), DialogText);
    }

    [Fact]
    public void AResultNamesNoGuardsWhenThereAreNoneAndNeverLessThanNoPoints()
    {
        Open(OverallActivityType.Championships);
        Championships.Data!.guardianCharList = [];
        // The made-up answer holds while the callback runs, so the panel has to be shown and
        // settled inside it. The -5 points must read as 0 here and in the details.
        Answer(NetMessageId.CHAMPSHIP_CHALLENGE_RESULT, new ChampionshipsChallengeLevelFinishData { score = -5 }, () =>
        {
            Ui.ShowUI(GameState.ChampionshipsResultPanel);
            Settle(3);
        });
        var panel = Panel<ChampionshipsResultPanel>(GameState.ChampionshipsResultPanel);
        Assert.Equal(("0", false), (panel.PuzzleScoreNumText.Text, panel.CharacterGuardObj.ActiveSelf));
        Click("DetailBtn");
        Assert.Equal("0", Panel<SecondWorldResultDetailPanel>(GameState.ChampionshipsResultDetailPanel).ScoreInfoText.Text);
    }

    [Fact]
    public void AGuardWhomThisVersionDoesNotKnowStillHasABonus()
    {
        Open(OverallActivityType.Championships);
        Championships.Data!.guardianCharList = [new() { charId = 999, addRate = 50 }];
        Championships.Changed.Raise();
        var guard = Panel<ChampionshipGuard>(GameState.OverallActivtyBar);
        // The rate counts in tenths of a percent, so 50 reads as +5%. The unknown guard is shown
        // as locked but keeps the bonus.
        Assert.Equal(("+5%", true), (guard.BonusText.Text, guard.Lock.ActiveSelf));
        Ui.ShowUIWithInputData(GameState.ChampionshipsRoleGuardPanel, UIGroup.SECOND, Championships.Data.guardianCharList[0]);
        Settle();
        var dialog = Panel<ChampionshipsRoleGuardPanel>(GameState.ChampionshipsRoleGuardPanel);
        Assert.Equal(Texts.Get(TextId.GuardForAll), dialog.GuardTipText.Text);
    }

    /// <param name="price">What the guard costs besides pieces.</param>
    /// <param name="place">The dialog in which the guard can be got.</param>
    [Theory]
    [InlineData(CharacterEnum.YZNH, "3,000", GameState.CommonDialog)]
    [InlineData(CharacterEnum.WITCH, "", GameState.AchievementCharactorPopPanel)]
    public void ALockedGuardTellsThePriceAndLeadsToTheWayToGetIt(CharacterEnum character, string price, GameState place)
    {
        var guard = new ChampionshipsRoleGuard { charId = (int)character };
        Ui.ShowUIWithInputData(GameState.ChampionshipsRoleGuardPanel, UIGroup.SECOND, guard);
        Settle();
        var dialog = Panel<ChampionshipsRoleGuardPanel>(GameState.ChampionshipsRoleGuardPanel);
        // A hidden price counts as an empty one, so a text that is left in the hidden field does
        // no harm to the comparison.
        Assert.Equal(price, dialog.Price.ActiveSelf ? dialog.PriceText.Text : "");
        Click("GotoButton");
        Assert.Equal(place, Ui.GetCurrentState());
    }

    [Fact]
    public void AGuardWhoIsBoughtOverThePageCountsThereAtOnce()
    {
        Open(OverallActivityType.Championships);
        Championships.Data!.guardianCharList = [new() { charId = (int)CharacterEnum.YZNH }];
        Championships.Changed.Raise();
        // The same object is read before and after the purchase. So the page itself has to follow
        // the change, without being opened again or told by the test.
        var guard = Panel<ChampionshipGuard>(GameState.OverallActivtyBar);
        Assert.True(guard.Lock.ActiveSelf);
        Click("Guard(Clone)", "GotoButton", "YesBtnObj");
        Assert.False(guard.Lock.ActiveSelf);
    }

    [Fact]
    public void ALongRankingIsShownInWholeAndNobodyHasLessThanNoPoints()
    {
        Open(OverallActivityType.Championships);
        var ranks = Panel<ChampionshipRanks>(GameState.OverallActivtyBar);
        // The points fall by one with each place, from 22 for the first to 0 for the 23rd. The
        // last two places have -1 and -2, and the last row has to show 0 instead.
        var players = Enumerable.Range(1, 25).Select(place => new ChampionshipsRank { id = place, rank = place, score = 23 - place });
        ranks.Show([.. players], own: null);
        // Rows without a place are left out of the count. The places on the podium have no row in
        // the list, so they are subtracted from the 25.
        var rows = ranks.Row.Owner.Parent!.GetAllBelow<RankPlace>().Where(row => row.Place is not null).ToList();
        Assert.Equal(25 - ranks.Podium.Count, rows.Count);
        Assert.Equal(Texts.Labelled(TextId.CombosScore, 0), rows[^1].Score!.Text);
    }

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
}
