using Brenvale.Desktop.Scripting;
using Brenvale.Game.Player;

namespace Brenvale.Game.Tests.KillPlay;

/// <summary>The player's goods and levels, and the count of completed levels that unlocks features.</summary>
internal sealed record Holdings(string Words, int Completed)
{
    public Holdings(IEnumerable<string> belongings, int completed)
        : this(string.Join(' ', belongings.Where(word => !IsPiece(word))), completed)
    {
    }

    public static Holdings Now() => new(Belongings.List(), PlayerDataManager.Instance.GetLevelCompleteCount());

    public static bool IsPiece(string word) => word.StartsWith(Belongings.Piece, StringComparison.Ordinal);

    public void AssertSame(Holdings expected, string when) =>
        Assert.True(this == expected, $"The player has [{Beyond(expected)}] in place of [{expected.Beyond(this)}] {when}.");

    private string Beyond(Holdings other) => string.Join(' ', All().Except(other.All()));

    private string[] All() => [.. Words.Split(' '), $"completed={Completed}"];
}
