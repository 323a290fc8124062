using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>An event that can't be played calls for no attention, whatever the server's last record says.</summary>
public sealed class ClosedEventTests : ActivityTest
{
    private static List<CalendarActivity> Events => ActivityManagers.All<CalendarActivity>();

    [Theory]
    [InlineData(ActivityOpenStateEnum.UnStarted)]
    [InlineData(ActivityOpenStateEnum.Ended)]
    public void ItCallsForNothing(ActivityOpenStateEnum state)
    {
        Player.FirstWorldLevelCompleteCount = 1000;
        foreach (var activity in Events)
        {
            Run(activity.OpenStateType);
            activity.GetActivityOpenStateData()!.redPoint = 1;
        }

        Assert.True(Events.Count(activity => activity.WantsAttention) > 15);
        foreach (var activity in Events) activity.UpdateActivityOpenState((int)state);

        // The daily draw has no tab, and its entrance hides with its dot.
        foreach (var activity in Events.Where(activity => activity is not DailyGachaManager))
            Assert.Equal($"{activity.OpenStateType}: ", $"{activity.OpenStateType}: {Calls(activity)}");
    }

    private static string Calls(CalendarActivity activity)
    {
        (string Name, bool IsOn)[] calls =
        [
            ("runs", activity.IsOverAllActivated()), ("dot", activity.IsShowRedPoint()), ("prize", activity.IsPrizeWaiting),
            ("icon", activity.IsShowMainIcon()), ("kits", activity.RunningKits.Any()), ("attention", activity.WantsAttention),
            ("news", activity.PosterFlag != default && activity.HasNews), ("reminder", activity.IsReachedCountdownDays(out _)),
        ];
        return string.Join(',', calls.Where(call => call.IsOn).Select(call => call.Name));
    }
}
