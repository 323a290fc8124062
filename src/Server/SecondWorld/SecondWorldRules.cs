namespace Brenvale.Server;

/// <summary>What results of the second world pay; the file Rules/SecondWorld.json can change it.</summary>
internal sealed class SecondWorldRules
{
    /// <summary>Coins for every new star, for each piece of the model.</summary>
    public int CoinsPerPiece { get; set; } = 10;

    /// <summary>Goods and count for the first star of a level whose row names no reward.</summary>
    public string FirstStar { get; set; } = "701,3";

    /// <summary>Every box of this number is golden.</summary>
    public int GoldenBox { get; set; } = 10;

    /// <summary>How many levels with three stars it takes for a wheel; the first brings one at once.</summary>
    public int LevelsPerWheel { get; set; } = 2;
}
