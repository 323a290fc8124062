using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>
/// Chooses which events announce themselves today: three at the most, first those that begin or end, then those whose poster the
/// player has not seen for the longest time.
/// </summary>
internal static class EventPosters
{
    private const int MostADay = 3;
    private static readonly TimeSpan oneDay = TimeSpan.FromDays(1);
    private static readonly AppLocal<List<CalendarActivity>> events = new(() => []);

    /// <summary>The events that the player knows of today, by their poster or from a visit.</summary>
    public static int SeenToday => events.Value.Count(activity => activity.PosterFlag.Day == TimeManager.Now.Date);

    public static void Add(CalendarActivity activity) => events.Value.Add(activity);

    /// <summary>None comes before the button on the home screens that leads to the events.</summary>
    public static bool IsDue(CalendarActivity activity) => PlayerDataManager.Instance.FinishLevelNum >= OverallActivityEntrance.Models
        && events.Value.Where(other => other.HasNews).OrderByDescending(BeginsOrEnds).ThenBy(other => other.PosterFlag.Day)
            .Take(MostADay - SeenToday).Contains(activity);

    /// <summary>Lets all events announce themselves again.</summary>
    public static void Forget() => events.Value.ForEach(activity => activity.PosterFlag.SetUntil(TimeManager.Now.AddDays(-1)));

    private static bool BeginsOrEnds(CalendarActivity activity) =>
        TimeManager.Now - activity.StartDate < oneDay || activity.LeftTime() < oneDay;
}
