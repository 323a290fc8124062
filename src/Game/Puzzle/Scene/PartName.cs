namespace Brenvale.Game.Puzzle;

/// <summary>Slots, pieces and tray pictures belong together when their names are equal up to the first underscore.</summary>
public static class PartName
{
    public static ReadOnlySpan<char> Of(string name) => name.IndexOf('_') is >= 0 and var end ? name.AsSpan(0, end) : name;

    public static bool Match(string one, string other) => Of(one).SequenceEqual(Of(other));
}
