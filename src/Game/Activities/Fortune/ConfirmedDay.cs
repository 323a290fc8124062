namespace Brenvale.Game.Activities.Fortune;

/// <summary>Starts a new day once the server has confirmed the date, so that a changed clock brings nothing.</summary>
/// <param name="started">The last day that has started; without one the next is due at once.</param>
internal sealed class ConfirmedDay(StoredDate started, Action<DateTime> start)
{
    private readonly StoredDate started = started;

    /// <summary>Call it every minute and at login.</summary>
    public void Check(DateTime now)
    {
        if (!IsDue(now)) return;

        ServerTimeUtils.GetRealServerTime((isKnown, today) =>
        {
            if (isKnown && IsDue(today)) start(today);
        });
    }

    private bool IsDue(DateTime now) => !(started.Last(now)?.Date >= now.Date);
}
