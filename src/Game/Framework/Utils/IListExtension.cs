/*
 * Reorders and shortens the caller's own list through its indexer and RemoveAt, without a copy.
 */
namespace Brenvale.Game.Framework;

/// <summary>Changes lists in place.</summary>
public static class IListExtension
{
    public static void Shuffle<T>(this IList<T> list)
    {
        var random = ThreadSafeRandom.ThisThreadsRandom;
        // Each pass settles place left - 1; the draw may hit that place itself, which keeps all
        // orders equally likely.
        for (var left = list.Count; left > 1; left--) list.Swap(random.Next(left), left - 1);
    }

    public static void Swap<T>(this IList<T> list, int indexA, int indexB) => (list[indexA], list[indexB]) = (list[indexB], list[indexA]);

    /// <summary>Truncates the list.</summary>
    public static void ShortTo<T>(this IList<T> list, int len)
    {
        while (list.Count > len) list.RemoveAt(list.Count - 1);
    }
}
