namespace Brenvale.Server;

/// <summary>What the treasure hunt gives and asks for, beside its row in the tables.</summary>
internal sealed class TreasureHuntRules
{
    public int HoursPerEnergy { get; set; } = 2;

    /// <summary>A round starts with at least so much.</summary>
    public int Energy { get; set; } = 30;

    /// <summary>Given at the start of each round.</summary>
    public Dictionary<int, int> Props { get; set; } = [];

    public int LeastCoins { get; set; } = 10;

    public int MostCoins { get; set; } = 20;

    /// <summary>What a door pays whose model the player has already.</summary>
    public int DoorCoins { get; set; } = 60;

    /// <summary>What a challenge asks for each piece, times the number of the floor.</summary>
    public int GoalPerPiece { get; set; } = 75;

    /// <summary>Goods teams with their prices in diamonds.</summary>
    public Dictionary<int, int> Offers { get; set; } = [];
}
