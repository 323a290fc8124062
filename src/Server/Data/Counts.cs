namespace Brenvale.Server;

/// <summary>Counts by kind, as features store them.</summary>
internal static class Counts
{
    /// <summary>Adds to a count, which stops at the largest number: the game can report any amount.</summary>
    public static void Raise<T>(this Dictionary<T, int> counts, T kind, int amount) where T : notnull =>
        counts[kind] = (int)Math.Min((long)counts.GetValueOrDefault(kind) + amount, int.MaxValue);
}
