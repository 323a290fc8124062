using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>The first entries of a list, and a checksum for the others.</summary>
internal static class ShortList
{
    public const string Separator = " | ";

    public static string Join(IReadOnlyList<string> entries, int most) => string.Join(Separator, Shorten(entries, most));

    public static IEnumerable<string> Shorten(IReadOnlyList<string> entries, int most) => entries.Count <= most ? entries
        : entries.Take(most).Append($"+{entries.Count - most} #{Checksum.Of(string.Join(Separator, entries.Skip(most)))}");
}
