/*
 * Opens the rank lists of this week and the last one and checks likes, scrolling, empty lists and
 * the countdown between periods. The like tests start from ShowLastWeeksWinner, which plays a
 * battle, restarts a week later and returns the first like button. From there they click it and
 * watch the count of likes left, which falls once the server has answered. Other tests alter a
 * reply, stop the local server or skip time to reach states that are rare in play.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Tests.RandomPlay;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>The rank lists of two weeks.</summary>
public sealed class RankListTests : ArenaTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALikeForLastWeeksWinnerBringsCoins(bool isListClosed)
    {
        var winner = ShowLastWeeksWinner();
        var (left, coins) = (Arena.GetLeftLikeCount(), Player.GetGoods(GoodsType.Coin));
        var likes = int.Parse(winner.Count.Text);
        Hand.Click(winner.Owner);
        if (isListClosed)
        {
            // The panel is closed only once the request is on its way, so the reply finds the list
            // gone.
            Game.App.RunUntil(() => Game.App.Get<Web>().IsBusy);
            Panels.HideUI(GameState.ArenaRankLastSeasonListPanel, force: true);
        }

        Game.App.RunUntil(() => Arena.GetLeftLikeCount() < left);

        // A closed list keeps its old number on the button, while an open one shows one more. The
        // like itself is used up in both cases.
        Assert.Equal((left - 1, $"{(isListClosed ? likes : likes + 1)}"), (Arena.GetLeftLikeCount(), winner.Count.Text));
        Assert.True(Player.GetGoods(GoodsType.Coin) > coins);
        GoodsCheck.CompareWithServer(Game.App);
    }

    [Fact]
    public void ALikeIsGivenThoughThePlayerGoesOnAtOnce()
    {
        var winner = ShowLastWeeksWinner();
        var left = Arena.GetLeftLikeCount();
        Hand.Click(winner.Owner);
        // No frame runs between the click and this line, so the like has to survive its panel
        // being switched off at once.
        Panels.GetObjByGameState(GameState.ArenaRankLastSeasonListPanel)!.SetActive(false);
        Game.Settle(1);
        Assert.Equal(left - 1, Arena.GetLeftLikeCount());
    }

    [Fact]
    public void ALikeTooManyIsTold()
    {
        var winner = ShowLastWeeksWinner();
        using (Refuse(NetMessageId.ARENA_LIKE, ArenaLikeData.NoneLeft))
        {
            Hand.Click(winner.Owner);
            Game.Settle(1);
        }

        Assert.Equal(Texts.Get(TextId.ArenaNoLikes), ToastText);
    }

    [Fact]
    public void OneOfLastWeeksFirstThreeIsCongratulatedAndToldWhereToChooseACharacter()
    {
        var page = new ArenaLastRankData();
        // The handler changes the reply before the panel uses it, so it must be added before the
        // panel opens. The last entry stands for the player, and ranks count from 0: rank 2 is
        // announced as place 3.
        Arena.LastRanksAnswered.Add((_, reply) => (page = reply!.data!).rankDataList[^1].rank = 2);
        Game.Open(GameState.ArenaRankLastSeasonListPanel);
        var likes = page.rankDataList[^1].like;
        Assert.Equal(
            LanguageManager.WithLines(Texts.Get(TextId.ArenaYourPlace, page.seasonId, page.stepId, 3, likes, page.totalLike)), DialogText);

        Hand.Click("CommonDialog/YesBtnObj");
        Hand.Click("changeCharacterObj");
        Assert.StartsWith(Texts.Get(TextId.ArenaTopThree), DialogText);
    }

    [Fact]
    public void ADeclinedRetryLeavesTheNextPlacesToTheNextScroll()
    {
        Game.Open(GameState.ArenaRankListPanel);
        Game.App.RunUntilIdle();
        var view = Panels.GetObjByGameState(GameState.ArenaRankListPanel)!.GetBelow<RankListView>()!;
        IListRows rows = view;
        Scroll(view.List.MaxOffset);
        var before = rows.Count;
        // With the server stopped, the next page cannot load. Declining the retry must keep the
        // rows already there and must not show the list as empty.
        Game.App.Get<LocalServer>().Stop();
        Scroll(view.List.MaxOffset);
        Hand.Click("CancelBtnObj");
        Assert.Equal((before, false), (rows.Count, view.Empty.ActiveSelf));

        Game.App.Get<LocalServer>().Start();
        // The list already stands at its end, so it goes back to the top first to make the next
        // scroll a real movement.
        Scroll(0);
        Scroll(view.List.MaxOffset);
        Assert.True(rows.Count > before);

        void Scroll(float offset)
        {
            view.List.Offset = offset;
            Game.App.Run(1);
            Game.App.RunUntilIdle();
        }
    }

    [Fact]
    public void AnEmptyRankListSaysSo()
    {
        // The reply does hold one entry, but its rank of -1 does not count as a place, so the list
        // still reports that it is empty.
        using (Answer(NetMessageId.ARENA_RANKLIST_MESSAGE, """{"code":0,"data":{"rankList":[{"rank":-1}],"preRankStaus":0}}"""))
            Game.Open(GameState.ArenaRankListPanel);
        Game.App.Run(0.5f);
        var list = Panels.GetObjByGameState(GameState.ArenaRankListPanel)!;
        Assert.Contains(list.GetAllBelow<Text>(), text => text.Text == Texts.Get(TextId.RankListEmpty));
    }

    [Fact]
    public void TheOpenScreenGoesFromTheWeeksEndOverTheCountToTheNextWeek()
    {
        ArenaBattlePlayerSetup.Fight();
        Game.Open(GameState.ArenaPanel);
        foreach (var next in new[] { ArenaStatus.SETTLE_ACCOUNTS, ArenaStatus.OPENING })
        {
            // Skipping exactly the time left ends the period. The new period must have time left
            // of its own, which the next round skips in turn.
            TimeManager.Skip(Arena.PeriodEnd.Left);
            Game.App.Run(5);
            Assert.Equal((next, true), (Arena.Season!.ArenaState, Arena.PeriodEnd.Left > TimeSpan.Zero));
        }
    }

    [Fact]
    public void BetweenSeasonsItsScreenCountsDownToTheNextOne()
    {
        Game.Open(GameState.ArenaPanel);
        Arena.SetArenaState(ArenaStatus.NOT_OPEN);
        var view = Screen.SeasonView;
        view.Show(Arena.Season!);
        Assert.StartsWith(Texts.Get(TextId.ArenaNextSeason).TrimEnd(' ', ':'), view.RestTimeTitle.Text);
    }

    private ArenaLikeButton ShowLastWeeksWinner()
    {
        ArenaBattlePlayerSetup.Fight();
        // Seven days turn the week of the battle just fought into last week.
        Game.Restart(TimeSpan.FromDays(7));
        Game.Open(GameState.ArenaRankListPanel);
        Hand.Click("LastWeekBtn");
        Game.App.RunUntilIdle();
        return Panels.GetObjByGameState(GameState.ArenaRankLastSeasonListPanel)!.GetAllBelow<ArenaLikeButton>()[0];
    }
}
