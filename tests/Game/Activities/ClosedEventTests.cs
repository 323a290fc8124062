using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>An event that has ended or not yet begun, though the server's last record still tells of a prize.</summary>
public sealed class ClosedEventTests : ActivityTest
{
    private static List<CalendarActivity> Events => ActivityManagers.All<CalendarActivity>();

    [Theory]
    [InlineData(ActivityOpenStateEnum.UnStarted)]
    [InlineData(ActivityOpenStateEnum.Ended)]
    public void ItShowsNoDotIconOrReminder(ActivityOpenStateEnum state)
    {
        Player.FirstWorldLevelCompleteCount = 1000;
        foreach (var activity in Events)
        {
            Run(activity.OpenStateType);
            activity.GetActivityOpenStateData()!.redPoint = 1;
        }

        // Most events would call for attention if they were open.
        Assert.True(Events.Count(activity => activity.WantsAttention) > 15);
        foreach (var activity in Events) activity.UpdateActivityOpenState((int)state);

        // The daily draw has no tab, and its entrance hides with its dot.
        foreach (var activity in Events.Where(activity => activity is not DailyGachaManager))
            Assert.Equal((activity.OpenStateType, ""), (activity.OpenStateType, SignsOf(activity)));
    }

    /// <summary>Everything by which an event draws the player's attention.</summary>
    private static string SignsOf(CalendarActivity activity)
    {
        (string Name, bool IsOn)[] signs =
        [
            ("runs", activity.IsOverAllActivated()), ("dot", activity.IsShowRedPoint()), ("prize", activity.IsPrizeWaiting),
            ("icon", activity.IsShowMainIcon()), ("kits", activity.RunningKits.Any()), ("attention", activity.WantsAttention),
            ("news", activity.PosterFlag != default && activity.HasNews), ("reminder", activity.IsReachedCountdownDays(out _)),
        ];
        return string.Join(',', signs.Where(sign => sign.IsOn).Select(sign => sign.Name));
    }
}
