namespace Brenvale.Engine;

/// <summary>Corrects a device's clock where it is plainly wrong. Any thread may ask.</summary>
/// <remarks>
/// A clock that goes back a little, or before the first time that was ever seen, is not believed: time runs on from the latest one. One
/// that goes back further has been ahead until now, and one that goes ahead may have been off for a holiday: both are believed.
/// </remarks>
/// <param name="first">The first time that was ever seen.</param>
/// <param name="latest">The latest time, as it was corrected.</param>
/// <param name="lead">How far the corrected time is ahead of the device's.</param>
internal sealed class SteadyTime(DateTimeOffset first, DateTimeOffset latest, TimeSpan lead)
{
    private static readonly TimeSpan day = TimeSpan.FromDays(1);
    private static readonly DateTimeOffset release = new(2026, 1, 1, 0, 0, 0, TimeSpan.Zero);
    private static readonly TimeSpan longestAbsence = TimeSpan.FromDays(365);
    private readonly Lock gate = new();

    public (DateTimeOffset First, DateTimeOffset Latest, TimeSpan Lead) State
    {
        get
        {
            lock (gate) return (first, latest, lead);
        }
    }

    public void Saw(DateTimeOffset earlier)
    {
        lock (gate)
        {
            if (earlier < first) first = earlier;
        }
    }

    public DateTimeOffset Correct(DateTimeOffset device)
    {
        lock (gate)
        {
            if (IsRightAgain(device)) lead = TimeSpan.Zero;
            if (device + lead < latest && (IsTooEarly(device) || latest - device - lead < day)) lead = latest - device;
            return latest = device + lead;
        }
    }

    /// <summary>The first start of all may have had an empty clock.</summary>
    private bool IsTooEarly(DateTimeOffset device) => device < first || device < release;

    /// <summary>
    /// The device has passed the latest time, has come within a day of it from further away, or would be a year ahead with the lead of an
    /// empty clock.
    /// </summary>
    private bool IsRightAgain(DateTimeOffset device) =>
        device >= latest
        || (lead >= day && latest - device < day)
        || (device >= first && device + lead - latest > longestAbsence);
}
