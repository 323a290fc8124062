namespace Brenvale.Server;

/// <summary>The odds of a gacha. Chances are weights; they read as percentages when they add up to 100.</summary>
internal sealed class DrawRules
{
    /// <summary>The chances of a model and of each form's piece.</summary>
    public Dictionary<PrizeKind, double> Collectibles { get; set; } = [];

    public List<GoodsChance> Goods { get; set; } = [];

    /// <summary>The favoured kit's share of models and pieces.</summary>
    public double FavouredPercent { get; set; } = 60;

    public int SureEvery { get; set; } = 10;

    /// <summary>The kinds of goods share the chance evenly.</summary>
    internal sealed record GoodsChance(int[] Ids, int Count, double Chance);
}
