using Brenvale.Desktop.Scripting;

namespace Brenvale.Game.Tests.KillPlay;

/// <summary>The player's <see cref="Belongings"/> without the placed pieces, and without what only pages tell unless one is open.</summary>
internal sealed record Holdings(string Words)
{
    public static Holdings Of(IEnumerable<string> belongings, bool withPages) => new(string.Join(
        ' ', belongings.Where(word => !IsPiece(word) && (withPages || !word.StartsWith(Belongings.OnPage, StringComparison.Ordinal)))));

    public static bool IsPiece(string word) => word.StartsWith(Belongings.Piece, StringComparison.Ordinal);

    public void AssertSame(Holdings expected, string when) =>
        Assert.True(this == expected, $"The player has [{Beyond(expected)}] in place of [{expected.Beyond(this)}] {when}.");

    /// <summary>What the others lack of it.</summary>
    public string Beyond(Holdings other) => string.Join(' ', Words.Split(' ').Except(other.Words.Split(' ')));
}
