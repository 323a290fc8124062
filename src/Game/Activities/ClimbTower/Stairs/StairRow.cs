namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>One stair, read from its table.</summary>
/// <param name="Reward">What it pays, in the words of its activity.</param>
/// <param name="Seconds">The time for each level.</param>
internal sealed record StairRow(int Id, string Reward, List<int> Levels, List<int> Seconds)
{
    /// <summary>What a revival adds.</summary>
    public int ExtraSeconds { get; init; }

    /// <summary>The reward board on which it turns a card; 0 for none.</summary>
    public int Board { get; init; }
}
