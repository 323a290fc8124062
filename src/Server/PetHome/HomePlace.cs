namespace Brenvale.Server;

/// <summary>
/// A place on the island, where a pet finds tokens for some hours a day. What is full waits, also over midnight; once collected, the
/// place rests until the next day (UTC).
/// </summary>
internal sealed class HomePlace
{
    /// <summary>0 when the place is free.</summary>
    public int Pet { get; set; }

    /// <summary>What waits to be collected.</summary>
    public int Tokens { get; set; }

    /// <summary>The minutes of search on <see cref="Day"/>, or since then while tokens wait.</summary>
    public int Minutes { get; set; }

    public int Day { get; set; }

    /// <summary>Up to when the search is counted.</summary>
    public DateTimeOffset CountedUntil { get; set; }

    public bool IsResting(int limit) => Tokens == 0 && Minutes >= limit;

    /// <summary>Counts the search up to now.</summary>
    /// <param name="limit">The minutes that the place gives a day.</param>
    /// <param name="output">The tokens that the pet finds in a minute.</param>
    public void Search(DateTimeOffset now, int limit, int output)
    {
        if (Tokens == 0) BeginDay(now);
        var minutes = Pet == 0 ? 0 : Math.Clamp((int)(now - CountedUntil).TotalMinutes, 0, Math.Max(0, limit - Minutes));
        (Minutes, Tokens) = (Minutes + minutes, Tokens + minutes * output);
        CountedUntil = Pet == 0 || Minutes >= limit ? now : CountedUntil.AddMinutes(minutes);
    }

    public int Collect(DateTimeOffset now)
    {
        var found = Tokens;
        Tokens = 0;
        BeginDay(now);
        return found;
    }

    /// <summary>A clock that was set back begins no new day.</summary>
    private void BeginDay(DateTimeOffset now)
    {
        var today = DailyAllowance.DayOf(now);
        if (today <= Day) return;

        var midnight = DailyAllowance.Midnight(now, 0);
        (Day, Minutes) = (today, 0);
        if (CountedUntil < midnight) CountedUntil = midnight;
    }
}
