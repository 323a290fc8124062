namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The time of a featured or picked kit, in milliseconds since 1970.</summary>
public readonly record struct DrawPeriod(long StartTime, long EndTime)
{
    /// <summary>Local time.</summary>
    public DateTime StartDate => StartTime > 0 ? U2TimeUtils.ConvertLongToDateTime(StartTime) : default;

    public Deadline End => Deadline.AtTimestamp(EndTime);

    /// <summary>The last day, as in "until Sunday".</summary>
    public string LastDay =>
        EndTime > 0 ? Texts.Until(End.LastDay, TimeManager.Now) : "";

    /// <summary>Takes those times that the server sent.</summary>
    public DrawPeriod With(long start, long end) => new(start > 0 ? start : StartTime, end > 0 ? end : EndTime);
}
