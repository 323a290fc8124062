namespace Brenvale.Server;

/// <summary>What players are given, as counts by kind of goods.</summary>
internal sealed class GoodsRules
{
    /// <summary>With a new account.</summary>
    public Dictionary<int, int> Start { get; set; } = [];

    /// <summary>The photos that a city of the first world costs.</summary>
    public int CityPhotos { get; set; } = 20;
}
