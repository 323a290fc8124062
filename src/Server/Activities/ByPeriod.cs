namespace Brenvale.Server;

/// <summary>
/// A feature's state of each of the newest days, weeks or rounds, by their numbers: a clock that was wrong and is right again finds each as
/// it was left.
/// </summary>
internal sealed class ByPeriod<T> : SortedDictionary<int, T>
    where T : new()
{
    private const int Kept = 10;

    /// <summary>The state of a period, which is new at first.</summary>
    public T Of(int number)
    {
        if (TryGetValue(number, out var state)) return state;

        // Only earlier periods count: those of a clock that was ahead must push out none whose reward is still due.
        while (Keys.Count(earlier => earlier < number) >= Kept) Remove(Keys.First());
        return this[number] = new();
    }
}
