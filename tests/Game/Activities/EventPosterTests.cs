/*
 * Checks how events that run together share the posters shown at home, and when an event has news.
 * The constructor gives the player many finished levels, starts five events and lets their poster
 * flags run out. The tests then come home through ReturnHome and count with
 * EventPosters.SeenToday, or finish and end the events and ask the managers for HasNews.
 */
using Brenvale.Game.Activities.AdventureBoard;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Lottery;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Events that run at the same time share the player's attention.</summary>
public sealed class EventPosterTests : ActivityTest
{
    private const int Everything = 200;

    /// <summary>
    /// Five events against three posters a day, so that it is the limit that stops them and not a
    /// lack of events.
    /// </summary>
    private static readonly CalendarActivity[] events =
    [
        CharacterLotteryManager.Instance, TowerDataManager.Instance, ChallengeStarManager.Instance, AdventureManager.Instance,
        GachaManager.Instance,
    ];

    public EventPosterTests()
    {
        Player.FirstWorldLevelCompleteCount = Everything;
        Settle();
        foreach (var activity in events)
        {
            Run(activity.OpenStateType);
            // A flag that ended yesterday no longer holds the poster back.
            activity.PosterFlag.SetUntil(TimeManager.Now.AddDays(-1));
        }
    }

    [Fact]
    public void ThreeAnnounceThemselvesOnADay()
    {
        // Six visits for five events: without the limit, each event would have had its turn and
        // the count would pass 3.
        for (var visit = 0; visit < events.Length + 1; visit++) ReturnHome();
        Assert.Equal(3, EventPosters.SeenToday);
    }

    [Fact]
    public void OneThatThePlayerHasVisitedNeedsNoPoster()
    {
        Open(OverallActivityType.CharacterLottery);
        ActivityBarExit.Close();
        Settle();
        // The visit itself counts as seen. The next return home therefore raises the count to 2
        // with the poster of another event, not with the lottery's.
        Assert.Equal(1, EventPosters.SeenToday);
        ReturnHome();
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.CharacterLotteryPublicPanel));
        Assert.Equal(2, EventPosters.SeenToday);
    }

    [Fact]
    public void AnEventHasNewsWhileItRunsAndHasMoreToWin()
    {
        // Managers whose flag is still the default are left out, as they have no poster time to
        // run out.
        var announced = ActivityManagers.All<CalendarActivity>().FindAll(activity => activity.PosterFlag != default);
        foreach (var activity in announced)
        {
            Run(activity.OpenStateType);
            activity.PosterFlag.SetUntil(TimeManager.Now.AddDays(-1));
        }

        var withNews = announced.FindAll(activity => activity.HasNews);
        Assert.True(withNews.Count > events.Length);
        foreach (var activity in withNews)
        {
            // Sets both the unlocked levels of the event's kit and the finished mark in its state,
            // as the check below picks out whoever now reports IsFinished.
            foreach (var model in Player.LevelsOf((Kit)activity.GetLevelKitId())) Player.SetUnlockState(model, true);
            activity.GetActivityOpenStateData()!.isFinish = 1;
        }

        var finished = withNews.FindAll(activity => activity.IsFinished());
        Assert.True(finished.Count > events.Length);

        // The festival has more than its prizes.
        Assert.Equal([FestivalManager.Instance], finished.Where(activity => activity.HasNews));
        foreach (var activity in withNews) activity.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Assert.DoesNotContain(withNews, activity => activity.HasNews);
    }

    [Fact]
    public void NoneComesBeforeTheButtonThatLeadsToTheEvents()
    {
        // One finished level short of what the entrance needs. All five events still run, yet the
        // count must stay at 0.
        Player.FinishLevelNum = OverallActivityEntrance.Models - 1;
        ReturnHome();
        Assert.Equal(0, EventPosters.SeenToday);
    }

    private void ReturnHome()
    {
        // The new visit has to begin before the home screen is shown, since showing it is what may
        // bring a poster.
        HomeVisit.Begin();
        UIManager.Instance.HideAllUI();
        UIManager.Instance.ShowUI(GameState.MyWorld);
        Settle();
    }
}
