namespace Brenvale.Server;

/// <summary>What is stored of a player in one period of a championship.</summary>
internal sealed class ChampionshipScores
{
    /// <summary>Its places are counted, and nothing was scored since.</summary>
    public bool IsCounted { get; set; }

    /// <summary>The points by which the room measures itself.</summary>
    public int Measure { get; set; }

    /// <summary>The best score on each model; none before the period has begun for the player.</summary>
    public Dictionary<int, int> Scores { get; set; } = [];

    public int Tokens { get; set; }

    /// <summary>The claimed steps of the token rewards.</summary>
    public List<int> Steps { get; set; } = [];

    public int Total => Scores.Values.Sum();
}
