namespace Brenvale.Game.Ui;

/// <summary>Coins that are sold for diamonds.</summary>
/// <param name="LargestNeed">The player lacks this many coins at the most.</param>
internal sealed record CoinPack(int LargestNeed, int Coins, int Diamonds)
{
    private static readonly CoinPack[] All =
    [
        new(6000, 6000, 30), new(19999, 20000, 100), new(49999, 50000, 250), new(int.MaxValue, 120000, 600),
    ];

    public static CoinPack For(int missing) => Array.Find(All, pack => missing <= pack.LargestNeed)!;
}
