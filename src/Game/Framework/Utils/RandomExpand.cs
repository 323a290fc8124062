namespace Brenvale.Game.Framework;

/// <summary>Random picks that avoid repetition.</summary>
public static class RandomExpand
{
    /// <summary>
    /// A number from <paramref name="min"/> up to, but not including, <paramref name="max"/>, other than the last one if there is any.
    /// </summary>
    public static int Next(this Random random, int min, int max, int last)
    {
        if (last < min || last >= max) return random.Next(min, max);
        if (max - min == 1) return last;
        var drawn = random.Next(min, max - 1);
        return drawn < last ? drawn : drawn + 1;
    }

    /// <summary>
    /// Shuffles a list and returns it. Not all orders are equally likely: no item changes places with the last one before its turn.
    /// </summary>
    public static List<T> ListRandom<T>(this Random random, List<T> myList)
    {
        for (var i = 0; i < myList.Count; i++) myList.Swap(i, random.Next(0, myList.Count - 1));
        return myList;
    }

    /// <summary>Several numbers of a range; none at all when the range has too few that differ.</summary>
    public static int[] ArrayIndex(this Random random, int min, int max, int count, bool repeat)
    {
        if (!repeat && max - min < count) return [];
        var drawn = new List<int>(count);
        while (drawn.Count < count)
        {
            var next = random.Next(min, max);
            if (repeat || !drawn.Contains(next)) drawn.Add(next);
        }

        return [.. drawn];
    }
}
