/*
 * Checks what tells a player of the arena: the opening panel after a city is unlocked, the guide,
 * the toast, the red point on its entry, and the dialogs on free tickets, seasons, prizes and
 * extra rewards. A test first sets the state of the shared managers, then opens a panel or raises
 * an event, lets the game run, and reads which panels are open or what they say. The setup has to
 * come before the panel is shown, because these notes depend on the state found at that moment.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>How players learn of the arena and what is new there.</summary>
public sealed class AnnouncementTests : ArenaTest
{
    [Fact]
    public void AnUnlockedCityAnnouncesTheArenaOnce()
    {
        Game.Open(GameState.MainUI);
        CelebrateCity();
        Assert.True(Panels.IsOpenPanel(GameState.ArenaOpenPanel));

        Hand.Click("SureBtn");
        Assert.Equal((true, false), (Panels.IsOpenPanel(GameState.ExplorePanel), Panels.IsOpenPanel(GameState.MainUI)));

        // The restart shows that the announcement is remembered beyond the running game: the same
        // event then opens nothing.
        Game.Restart();
        Game.Open(GameState.MainUI);
        CelebrateCity();
        Assert.False(Panels.IsOpenPanel(GameState.ArenaOpenPanel));
    }

    /// <summary>The guide leads into a battle, and there is none while the week's places are counted.</summary>
    [Fact]
    public void TheFirstVisitIsGuidedOnlyWhileBattlesAreOpen()
    {
        // False as second argument marks the guide as still due; other tests pass true to be rid
        // of it.
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.Arena, false, false);
        ArenaBattlePlayerSetup.LoadSeason();
        foreach (var (state, isGuided) in new[] { (ArenaStatus.SETTLE_ACCOUNTS, false), (ArenaStatus.OPENING, true) })
        {
            // Skipping what is left of the current period moves the arena on by one state, so the
            // first turn ends in the counting of places and the second in open battles.
            TimeManager.Skip(Arena.PeriodEnd.Left);
            Game.Settle(2);
            // Without this the panel of the first turn could still be open and the check below
            // would prove nothing.
            Panels.HideAllUI();
            ArenaEntry.Visit();
            Game.Settle(1);
            Assert.True(Panels.IsOpenPanel(GameState.ArenaPanel));
            Assert.Equal((state, isGuided), (Arena.Season!.ArenaState, Panels.IsOpenPanel(GameState.ArenaGuidePanel)));
        }
    }

    [Fact]
    public void TheToastOfVipBattlesEndsAfterTheArenaIsLeft()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        Game.Open(GameState.ArenaPanel);
        CloseGreetings();
        // The toast has to be seen first, or its absence at the end would also hold if it had
        // never come.
        Game.App.RunUntil(() => Panels.IsOpenPanel(GameState.ToastPrefab));
        Hand.Click("ArenaPanel/BackBtn");
        Game.App.Run(5);

        Assert.False(Panels.IsOpenPanel(GameState.ToastPrefab));
    }

    [Fact]
    public void TheTicketsOfANewDayCallThePlayerBack()
    {
        // Starting from none, the 15 tickets below can only come from the new day.
        Arena.SetLeftTicketCount(0);
        TimeManager.Skip(TimeSpan.FromDays(1));
        Game.App.Run(2);
        Game.App.RunUntilIdle();
        Assert.Equal(15, Arena.GetLeftTicketCount());

        // As long as one is left.
        foreach (var tickets in new[] { 1, 0 })
        {
            Arena.SetLeftTicketCount(tickets);
            Assert.Equal(tickets > 0, ArenaEntry.HasRedPoint(needsOpenArena: true));
        }

        // The guide that shows how to like a winner is still due.
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.ArenaLike, false, false);
        // The loop has ended with 0 tickets, so only the guide can cause this red point.
        Assert.True(ArenaEntry.HasRedPoint(needsOpenArena: true));
    }

    [Fact]
    public void TheNoteOfFreeTicketsWaitsForBattles()
    {
        ArenaBattlePlayerSetup.LoadSeason();
        TimeManager.Skip(TimeSpan.FromDays(1));
        Game.Settle(2);
        Arena.SetShowCurrentTier(false);
        // The counting of places goes first: it must show no note and must not use it up either,
        // since the same note has to appear in the next turn.
        foreach (var state in new[] { ArenaStatus.SETTLE_ACCOUNTS, ArenaStatus.OPENING })
        {
            Arena.SetArenaState(state);
            Panels.HideAllUI();
            Panels.ShowUIWithInputData(GameState.ArenaPanel, UIGroup.FIRST, Arena.ArenaData);
            Game.App.Run(1);
            Assert.Equal(state == ArenaStatus.OPENING, Panels.IsOpenPanel(GameState.ArenaCommonDialogPanel));
        }
    }

    [Fact]
    public void TheWinnerOfAWeekHearsOfTheNewSeasonFirstAndIsOfferedThePrizeOnce()
    {
        var season = ArenaBattlePlayerSetup.LoadSeason().data!;
        const int LastSeason = 22, LastWeek = 5;
        (season.preRankSeasonId, season.preRankStepId, season.leftPreRankRewardTimes) = (LastSeason, LastWeek, 1);
        // The winner's id is the player's own, which is why the prize speaks of a week that they
        // won.
        season.firstRoleUserId = IdList.Number(UserDataManager.Instance.GetUserId());
        season.firstRoleName = "Ada";
        Arena.SetIsArenaSeasonStart(true);
        Arena.SetIsArenaSeasonStartExchangeTip(false);
        Panels.ShowUIWithInputData(GameState.ArenaPanel, UIGroup.FIRST, Arena.ArenaData);
        Game.App.Run(1);
        Assert.Equal(LanguageManager.WithLines(Texts.Get(TextId.ArenaSeasonBegins, Arena.GetArenaName())), DialogText);

        Hand.Click("CommonDialog/YesBtnObj");
        Game.App.Run(1);
        var prize = Panels.GetObjByGameState(GameState.ArenaRankRewardPanel)!.Get<ArenaRankRewardPanel>()!;
        Assert.Equal(Texts.Get(TextId.ArenaYouWonWeek, "Ada", LastSeason, LastWeek), prize.ContentText.Text);
        Panels.HideUI(GameState.ArenaRankRewardPanel);
        // Raised by hand, this event gives the screen another chance to offer the prize, which it
        // must not take.
        Arena.PriorityDialogClosed.Raise();
        Game.App.Run(1);
        Assert.False(Panels.IsOpenPanel(GameState.ArenaRankRewardPanel));
    }

    [Theory]
    [InlineData("2026-02-03", "2 Feb 2026")]
    [InlineData("soon", "soon")]
    public void ExtraRewardsAreAnnouncedWithTheirLastDay(string end, string day)
    {
        // The end is the first day without extra rewards, so the day before it is shown; a text
        // that can't be read as a date appears as it stands. The dialog names all 5 times and the
        // bonus of 2, not the 1 time left. A call while places are counted returns false without
        // using up the one showing.
        var season = ArenaBattlePlayerSetup.LoadSeason().data!;
        (season.maxBonusTimes, season.leftBonusTimes, season.bonusNum, season.bonusEndTime) = (5, 1, 2, end);
        season.ArenaState = ArenaStatus.SETTLE_ACCOUNTS;
        Assert.False(Arena.ShowExtraFallRewardDialog());
        season.ArenaState = ArenaStatus.OPENING;
        Assert.True(Arena.ShowExtraFallRewardDialog());
        Assert.Equal(LanguageManager.WithLines(Texts.Get(TextId.ArenaBonus, day, 5, 2)), DialogText);
        Assert.False(Arena.ShowExtraFallRewardDialog());
    }

    private void CelebrateCity()
    {
        // Raising the event stands in for finishing a city, and the run after it gives the panel
        // time to open.
        PlayerDataManager.Instance.NextCityOpened.Raise();
        Game.App.Run(3);
    }
}
