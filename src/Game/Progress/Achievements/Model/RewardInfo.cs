namespace Brenvale.Game.Progress;

/// <summary>What an achievement pays.</summary>
public readonly record struct RewardInfo(int Diamonds, int Coins)
{
    /// <summary>Goods other than diamonds and coins are ignored.</summary>
    public static RewardInfo Of(IEnumerable<(GoodsType Type, int Count)> goods)
    {
        var counts = goods.Where(item => item.Count > 0).ToLookup(item => item.Type, item => item.Count);
        return new(counts[GoodsType.Diamond].Sum(), counts[GoodsType.Coin].Sum());
    }

    /// <summary>Reads "1_20,2_500".</summary>
    public static RewardInfo Parse(string prizeContent) =>
        Of(prizeContent.Split(',').Select(IdList.Parse).Where(pair => pair.Count == 2).Select(pair => ((GoodsType)pair[0], pair[1])));
}
