using Brenvale.Game.Framework;
using Brenvale.Game.Network;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The time of a featured or picked kit, in milliseconds since 1970.</summary>
public readonly record struct DrawPeriod(long StartTime, long EndTime)
{
    /// <summary>Local time.</summary>
    public DateTime StartDate => StartTime > 0 ? U2TimeUtils.ConvertLongToDateTime(StartTime) : default;

    public Deadline End => Deadline.AtTimestamp(EndTime);

    /// <summary>The first and the last day in UTC, as in "2024.03.01-2024.03.07".</summary>
    public string Days =>
        EndTime > 0 ? FormattableString.Invariant($"{Utc(StartTime):yyyy.MM.dd}-{Utc(EndTime).AddDays(-1):yyyy.MM.dd}") : "";

    /// <summary>Takes those times that the server sent.</summary>
    public DrawPeriod With(long start, long end) => new(start > 0 ? start : StartTime, end > 0 ? end : EndTime);

    private static DateTime Utc(long time) => DateTime.UnixEpoch.AddMilliseconds(time);
}
