/*
 * Adds no steps of its own to PuzzleModelActivity, but gives it the rules by which the shared code
 * runs: play mode, ranking, screens and currencies. KitMode must agree with the branch of
 * PuzzleModelActivity.Of that returns this Instance, or the levels of that mode would be traded in
 * another activity.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>The puzzle models of the present release.</summary>
public sealed class ClimbTowerPuzzleModelActivityManager() : PuzzleModelActivity(
    new(8, EditionBefore: 7, IsReleased: true, ActivityOpenStateType.PuzzleModel,
        OverallActivityType.PuzzleModel, VipEnterType.Puzzle)
    {
        KitMode = PlayMode.PlayMode_LasVegasPuzzle,
        RankList = ActRankListType.PuzzleModel,
        KitPlace = 210,
        Poster = GameState.PuzzleModelPublicPanel,
        PosterKey = "lastPopLasVegasTimeKey",
        Tickets = CommonAnimationType.Dice,
        Pieces = CommonAnimationType.ItemPieces,
        DiamondEntry = GameState.PuzzleModelBuyKeyPanel,
        CoinEntry = GameState.PuzzleModelCoinBuyKeyPanel,
        Leftovers = GameState.PuzzleModelExchangePanel,
        OldPieces = GameState.PuzzleModelCompensationPanel,
        PaymentScene = 16,
    })
{
    private static readonly AppLocal<ClimbTowerPuzzleModelActivityManager> instance = new(() => new());

    public static ClimbTowerPuzzleModelActivityManager Instance => instance.Value;
}
