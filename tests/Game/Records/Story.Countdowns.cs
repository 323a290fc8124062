using System.Runtime.CompilerServices;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Tests.Records;

/// <summary>Lets all but the last seconds pass until something ends.</summary>
internal sealed partial class Story
{
    private const float Showing = 4;

    /// <summary>The player still has to open the page of an event.</summary>
    private static readonly TimeSpan lastOfPage = TimeSpan.FromSeconds(8), lastOfEvent = TimeSpan.FromSeconds(20);

    /// <summary>Until the first countdown on an open page is over; those of the entrances at home do not count.</summary>
    private void SkipToEndOfCountdown()
    {
        var pages = OpenPages().Keys.Select(Enum.Parse<GameState>).Except(homeScreens).Select(Ui.GetObjByGameState);
        var ends = pages.SelectMany(page => page?.GetAllBelow<Countdown>() ?? [])
            .Where(countdown => countdown.IsRunning).Select(countdown => DeadlineOf(countdown).Left).Where(left => left > lastOfPage);
        SkipTo(ends.Min() - lastOfPage);
    }

    private void SkipToEndOf(string activity) =>
        SkipTo(ActivityManagers.All<CalendarActivity>().First(each => $"{each.OpenStateType}" == activity).LeftTime() - lastOfEvent);

    /// <summary>What the days between have brought is shown before something ends.</summary>
    private void SkipTo(TimeSpan time)
    {
        TimeManager.Skip(time);
        Game.Settle(Showing);
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "deadline")]
    private static extern ref Deadline DeadlineOf(Countdown countdown);
}
