namespace Brenvale.Game.Framework;

/// <summary>Null-safe list helpers.</summary>
public static partial class U2Utils
{
    public static bool ArrayIsNullOrEmpty(Array? arr) => arr is not { Length: > 0 };

    public static bool ListIsNullOrEmpty<T>(IReadOnlyCollection<T>? list) => ListCounts(list) == 0;

    public static int ListCounts<T>(IReadOnlyCollection<T>? list) => list?.Count ?? 0;

    public static bool CompareArrays<T>(T[] arr1, T[] arr2) => arr1.AsSpan().SequenceEqual(arr2);

    /// <summary>A copy of the list without nulls; null instead of an empty one.</summary>
    public static List<T>? ConvertIListToList<T>(IReadOnlyCollection<T?>? gbList)
        where T : class => ListIsNullOrEmpty(gbList) ? null : [.. gbList!.OfType<T>()];
}
