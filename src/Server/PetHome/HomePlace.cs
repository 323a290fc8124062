namespace Brenvale.Server;

/// <summary>
/// A place on the island, where a pet finds tokens for some hours a day, and stops when as many hours' worth waits to be collected.
/// </summary>
internal sealed class HomePlace
{
    /// <summary>0 when the place is free.</summary>
    public int Pet { get; set; }

    /// <summary>What waits to be collected.</summary>
    public int Tokens { get; set; }

    /// <summary>The minutes of search since something was collected.</summary>
    public int Waiting { get; set; }

    /// <summary>The minutes of search on <see cref="Day"/>.</summary>
    public int Minutes { get; set; }

    public int Day { get; set; }

    /// <summary>Up to when the search is counted.</summary>
    public DateTimeOffset CountedUntil { get; set; }

    /// <summary>Nothing more is found until tomorrow.</summary>
    public bool IsResting(int limit) => Tokens == 0 && Minutes >= limit;

    /// <summary>Counts the search up to now.</summary>
    /// <param name="limit">The minutes that the place gives a day.</param>
    /// <param name="output">The tokens that the pet finds in a minute.</param>
    public void Search(Visitor visitor, int limit, int output)
    {
        if (Day != visitor.Today)
        {
            var (firstMidnight, lastMidnight) = (visitor.Days.Midnight(CountedUntil), visitor.Days.StartOf(visitor.Today));
            Count(firstMidnight < lastMidnight ? firstMidnight : lastMidnight, limit, output);
            Minutes = 0;
            // However many days lie between, one of them fills the place.
            Count(lastMidnight, limit, output);
            (Day, Minutes) = (visitor.Today, 0);
        }

        Count(visitor.Now, limit, output);
    }

    public int Collect()
    {
        var found = Tokens;
        (Tokens, Waiting) = (0, 0);
        return found;
    }

    private void Count(DateTimeOffset until, int limit, int output)
    {
        if (until <= CountedUntil) return;

        var most = Pet == 0 ? 0 : Math.Max(0, limit - Math.Max(Minutes, Waiting));
        var minutes = (int)Math.Min((until - CountedUntil).TotalMinutes, most);
        (Minutes, Waiting, Tokens) = (Minutes + minutes, Waiting + minutes, Tokens + minutes * output);
        CountedUntil = minutes == most ? until : CountedUntil.AddMinutes(minutes);
    }
}
