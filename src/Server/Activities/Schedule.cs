namespace Brenvale.Server;

/// <summary>Rounds of whole days that recur for ever, or a single one that starts with the player.</summary>
/// <param name="Pause">The days between two rounds.</param>
/// <param name="Offset">The days from 1 January 2024, a Monday, to the first round.</param>
/// <param name="Kits">The rounds take these in turn; a player gets the first one that is not complete (<see cref="KitTurns"/>).</param>
/// <param name="NewKitsAfter">
/// The days for which a new player waits for the second kit, the third and so on, so that they last longer. The last number counts for all
/// further ones.
/// </param>
/// <param name="OncePerPlayer">One round only, from the day on which the player joins.</param>
internal sealed record Schedule(
    int Days, int Pause = 0, int Offset = 0, int[]? Kits = null, int[]? NewKitsAfter = null, bool OncePerPlayer = false)
{
    private static readonly int Epoch = new DateOnly(2024, 1, 1).DayNumber;

    /// <summary>The kits that a player may get who joined so long ago; always the first one.</summary>
    public int[] KitsAfter(TimeSpan membership) =>
        [.. (Kits ?? []).Where((_, index) => Math.Max(membership.TotalDays, 0) >= DaysBefore(index))];

    /// <summary>A round by its number.</summary>
    public Round Of(LocalDays days, int number) => At(days, days.StartOf(Epoch + Offset + (number - 1) * (Days + Pause)));

    /// <summary>The only round of a player who joined at that time.</summary>
    public Round From(LocalDays days, DateTimeOffset joined, DateTimeOffset now)
    {
        var (start, end) = (days.Midnight(joined, 0), days.Midnight(joined, Days));
        return new Round(1, now < end, start, end, default, Kits?.FirstOrDefault() ?? 0);
    }

    public Round At(LocalDays days, DateTimeOffset now)
    {
        var (today, first) = (days.Of(now), Epoch + Offset);
        if (Days < 1 || Pause < 0 || today < first) return default;

        var (index, passed) = Math.DivRem(today - first, Days + Pause);
        var (start, end) = (today - passed, today - passed + Days);
        return new Round(
            index + 1, passed < Days, days.StartOf(start), days.StartOf(end), days.StartOf(end + Pause),
            Kits is [_, ..] ? Kits[index % Kits.Length] : 0);
    }

    private int DaysBefore(int kit) => kit > 0 && NewKitsAfter is [_, ..] ? NewKitsAfter[Math.Min(kit, NewKitsAfter.Length) - 1] : 0;
}
