namespace Brenvale.Game.Puzzle;

/// <summary>What the last finish has earned.</summary>
/// <param name="IsDue">The result has to pay the coins.</param>
public sealed record LevelReward(int Coins, bool IsDue)
{
    public static LevelReward None { get; } = new(0, IsDue: false);
}
