/*
 * Runs the same shared code as the other puzzle-model activity, with a separate set of rules.
 * PosterKey names a stored daily flag, so it must differ between the two, or silencing one poster
 * would silence both. PaymentScene goes along with each purchase of an entry for diamonds.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>The puzzle models of other releases.</summary>
public sealed class ClimbTowerPuzzleModelDiversifiedActivityManager() : PuzzleModelActivity(
    new(7, EditionBefore: 6, IsReleased: false, ActivityOpenStateType.PuzzleDiversified,
        OverallActivityType.PuzzleDiversified, VipEnterType.PuzzleDiversified)
    {
        KitMode = PlayMode.PlayMode_LasVegasPuzzleDiversified,
        RankList = ActRankListType.PuzzleDiversified,
        KitPlace = 130,
        Poster = GameState.PuzzleModelDiversifiedPublicPanel,
        PosterKey = "lastPopLasVegasDiversifiedTimeKey",
        Tickets = CommonAnimationType.DiceDiversifiedTicket,
        Pieces = CommonAnimationType.ItemPiecesDiversified,
        DiamondEntry = GameState.PuzzleModelDiversifiedBuyKeyPanel,
        CoinEntry = GameState.PuzzleModelDiversifiedCoinBuyKeyPanel,
        Leftovers = GameState.PuzzleModelDiversifiedExchangePanel,
        OldPieces = GameState.PuzzleModelDiversifiedCompensationPanel,
        PaymentScene = 9,
    })
{
    // PuzzleModelActivity.Of reaches this object through Instance for
    // PlayMode_LasVegasPuzzleDiversified.
    private static readonly AppLocal<ClimbTowerPuzzleModelDiversifiedActivityManager> instance = new(() => new());

    public static ClimbTowerPuzzleModelDiversifiedActivityManager Instance => instance.Value;
}
