namespace Brenvale.Server;

/// <summary>What the pet home's pass decides by, beside the tables IslandBPConfig.</summary>
internal sealed class HomePassRules
{
    /// <summary>The products that open the paid row, in every season.</summary>
    public int[] Products { get; set; } = [];

    /// <summary>Season tokens that replace a reward which the player owned at the start of the season.</summary>
    public int TokensForOwned { get; set; } = 10;

    /// <summary>The price of a box of the island.</summary>
    public int BoxCoins { get; set; } = 500;

    public static HomePassRules Of(Player player) => player.Rules.On<HomePassRules>("HomePass");
}
