using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Tests.Pages;

/// <summary>The events that have pages in the activity bar.</summary>
internal static class EventPages
{
    private const int Weeks = 6;

    /// <summary>Each event in the first week in which it runs.</summary>
    /// <param name="skipWeek">Lets a week pass.</param>
    public static IEnumerable<OverallActivityType> InTurn(Action skipWeek)
    {
        var visited = new HashSet<OverallActivityType>();
        for (var week = 0; week < Weeks; week++)
        {
            if (week > 0) skipWeek();
            foreach (var activity in OverallActivityManager.Instance.RunningActivities(ofTieIns: false).ToList())
            {
                if (visited.Add(activity.Kind)) yield return activity.Kind;
            }
        }
    }
}
