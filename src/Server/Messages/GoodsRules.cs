using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What players are given, as counts by kind of goods.</summary>
internal sealed class GoodsRules
{
    /// <summary>With a new account.</summary>
    public Dictionary<int, int> Start { get; set; } = [];

    /// <summary>Every day with the month card or the subscription.</summary>
    public Dictionary<int, int> Daily { get; set; } = [];

    /// <summary>What the game sells for diamonds in one request.</summary>
    public int CoinsPerDiamond { get; set; }

    public List<DiamondPack> DiamondPacks { get; set; } = [];

    /// <summary>The photos that a city of the first world costs.</summary>
    public int CityPhotos { get; set; } = 20;

    /// <summary>Whether that many diamonds buy the goods.</summary>
    public bool Sells(CBagItem goods, int diamonds) => goods.itemId == Goods.Coin
        ? goods.itemNum <= (long)diamonds * CoinsPerDiamond
        : DiamondPacks.Contains(new(goods.itemId, goods.itemNum, diamonds));

    internal sealed record DiamondPack(int Goods, int Count, int Diamonds);
}
