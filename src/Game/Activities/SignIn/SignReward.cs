/*
 * Holds the fixed gifts of the week and turns each into the change that SignManager.Claim books.
 */
using System.Collections.Immutable;

namespace Brenvale.Game.Activities.SignIn;

/// <summary>One of the seven gifts of <see cref="SignManager"/>.</summary>
/// <param name="Scene">Where the goods come from, for analytics.</param>
public sealed record SignReward(
    GoodsType Type, int Count, int Scene, GoodsProductSynScene SynScene = GoodsProductSynScene.NONE)
{
    private const int Coins = 6;
    private const int Props = 2;

    /// <summary>
    /// The position is the number of gifts taken before, so after two claims Week[2] comes next.
    /// Reordering changes what players in mid-week get, and the length decides when SignManager
    /// ends.
    /// </summary>
    public static readonly ImmutableArray<SignReward> Week =
    [
        new(GoodsType.Coin, 600, Coins, GoodsProductSynScene.Coins_Sign),
        new(GoodsType.Coin, 800, Coins, GoodsProductSynScene.Coins_Sign),
        new(GoodsType.Tip, 3, Props),
        new(GoodsType.Coin, 1200, Coins),
        new(GoodsType.Delay, 2, Props),
        new(GoodsType.Coin, 2400, Coins),
        new(GoodsType.Coin, 3600, Coins, GoodsProductSynScene.Coins_Sign),
    ];

    public GoodsChangeData Change => new() { Type = Type, ChangeNum = Count, Scene = Scene, SynScene = SynScene };
}
