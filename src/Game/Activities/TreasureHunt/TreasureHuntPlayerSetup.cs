/*
 * Brings a player part of the way into the hunt and supplies sample data for its screens. PlayHalf
 * works through the real manager and so needs the server's replies, while DataOf builds its
 * objects locally, without a request.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>Prepares players for the treasure hunt.</summary>
public sealed class TreasureHuntPlayerSetup()
    : EventPlayerSetup(OverallActivityType.TreasureHunt, TreasureHuntManager.AnnouncedKey, GuideIdType.TreasureHunt)
{
    private const int EnergyTeam = 20401, EyeTeam = 20402;
    private const int Steps = 5;

    private static TreasureHuntManager Hunt => TreasureHuntManager.Instance;

    protected override void PlayHalf()
    {
        new TreasureHuntDebugOptions().GetHuntSupplies();
        // The supplies come first, to pay for the steps below, and the query second, because the
        // board has no cells before the first reply.
        IPlayerSetup.Wait(done => Hunt.Query(_ => done()));
        for (var step = 0; step < Steps; step++)
        {
            // The board is read again at each step, since the last reply may have changed which
            // cells can be opened. With none left to open, fewer than five steps are made.
            if (Hunt.Board.Cells.FirstOrDefault(cell => TreasureHuntBoard.Allows(TreasureHuntUseType.Open, cell)) is not { } cell) return;

            IPlayerSetup.Wait(done => Hunt.Use(TreasureHuntUseType.Open, cell.pos, _ => done()));
        }
    }

    /// <summary>
    /// Gives the input that a screen expects when it is opened directly; null stands for a screen
    /// that has no sample here.
    /// </summary>
    protected override object? DataOf(GameState state) => state switch
    {
        GameState.BuyEnergyDialog => new TreasureHuntBuyCasePropData
        {
            caseGoodsId = EnergyTeam,
            energySum = 10,
            consumeItemList = [new() { itemId = (int)GoodsType.Diamond, itemNum = 20 }],
        },
        GameState.TreasureHuntExchangeGoodsPanel => new TreasureHuntBuyCasePropData
        {
            caseGoodsId = EyeTeam,
            consumeItemList = [new() { itemId = (int)GoodsType.Diamond, itemNum = 25 }],
        },
        GameState.TreasureHuntStorePanel => new SelectShopData { itemList = [.. Enumerable.Range(1, 6).Select(Entry)] },
        GameState.TreasureHuntRewardKitPanel => CollectionProgress.Of(PuzzleName.PirateCoveSkullRock),
        GameState.THCharacterChoicePanel => new TreasureHuntChallengeLevelData
        {
            levelId = (int)PuzzleName.Windmill,
            totalScore = 600,
            goalScore = 1500,
            levelScore = 3000,
            firstFight = 1,
            characterMainProperty = 1,
        },
        _ => null,
    };

    /// <summary>
    /// Takes ids 1 to 6 only, as the id picks from six goods. Prices rise from 20 to 120 coins, and
    /// surplusSum runs 1, 2, 0, 1, 2, 0 of 3, so rows 3 and 6 have none left.
    /// </summary>
    private static ShopItemData Entry(int id) => new()
    {
        id = id,
        goodsId = new[] { 11, 10, 3, 701, 702, 1 }[id - 1],
        costItemList = [new() { itemId = (int)GoodsType.FCoin, itemNum = 20 * id }],
        cycleType = 3,
        surplusSum = id % 3,
        totalSum = 3,
    };
}
