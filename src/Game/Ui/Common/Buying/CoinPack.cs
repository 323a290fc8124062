using Brenvale.Protocol;

namespace Brenvale.Game.Ui;

/// <summary>Coins that are sold for diamonds.</summary>
/// <param name="LargestNeed">The player lacks this many coins at the most.</param>
internal sealed record CoinPack(int LargestNeed, int Diamonds)
{
    private static readonly CoinPack[] All =
    [
        new(6000, 30), new(19999, 100), new(49999, 250), new(int.MaxValue, 600),
    ];

    public int Coins => Diamonds * DiamondExchange.CoinsPerDiamond;

    public static CoinPack For(int missing) => Array.Find(All, pack => missing <= pack.LargestNeed)!;
}
