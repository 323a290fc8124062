/*
 * Plays a player some way into the adventure board and supplies sample input for its panels.
 * PlayHalf gets dice and then sends its requests one after another, while DataOf matches a panel's
 * state to an offer or result whose callbacks do nothing.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>Prepares players for the adventure board.</summary>
public sealed class AdventurePlayerSetup()
    : EventPlayerSetup(OverallActivityType.Adventure, AdventureManager.AnnouncedKey, GuideIdType.Adventure)
{
    private const int Rolls = 5;

    /// <summary>
    /// The order matters, as DataOf picks by index: 0 is five ordinary dice, 1 is one red dice.
    /// </summary>
    private static List<CBagItem> Pack =>
        [new() { itemId = (int)GoodsType.Adventure_Dice, itemNum = 5 }, new() { itemId = (int)GoodsType.Adventure_Red_Dice, itemNum = 1 }];

    protected override void PlayHalf()
    {
        new AdventureDebugOptions().GetManyDice();
        // Asked before rolling, because the manager has no Data until then and could not move the
        // player to a next floor.
        IPlayerSetup.Wait(done => AdventureManager.Instance.Query(_ => done()));
        // Each roll waits for the reply to the one before. A failed reply counts as well, so these
        // are five requests, not five sure moves.
        for (var roll = 0; roll < Rolls; roll++) IPlayerSetup.Wait(done => AdventureManager.Instance.Roll(_ => done()));
    }

    protected override object? DataOf(GameState state) => state switch
    {
        GameState.AdventureBuyDicePanel => new PieceOffer(GoodsType.Adventure_Dice, () => (600, 480), _ => { }),
        GameState.AdventureComeOnBagPanel => new PackOffer(() => Pack, () => 60, _ => { }),
        GameState.AdventureGiftReceivePanel => new GiftBoxOffer(
            Texts.Get(TextId.GiftNumber, 2), Texts.Get(TextId.RollsToGift, 1), Pack[1], Pack[0], 1000, (_, _) => { }),
        GameState.AdventureRewardInfoPanel => new WonGoods([Pack[0]], () => { }),
        GameState.AdventureDiceAniPanel => new ShownRoll(new() { number = 5, costType = AdventureRollCost.Dice }, () => { }),
        GameState.AdventureDiceLotteryPanel => new DrawnMove(-3, () => { }),
        GameState.AdventureUseRedDicePanel => new RedDiceChoice(_ => { }),
        GameState.AdventureLevelRewardPanel => new WonModel(PuzzleName.MountainRailwaySummitTrain, () => { }),
        GameState.AdventureRewardKitPanel => CollectionProgress.Of(PuzzleName.MountainRailwaySummitTrain),
        GameState.AdventureStorePanel => new AdventureShopData { itemList = [.. Enumerable.Range(0, 5).Select(Entry)] },
        _ => null,
    };

    /// <summary>
    /// The index must be 0 to 4, the length of both arrays. Entry 4 offers 500 of goods 2 for 300
    /// tokens, with cycle type 1 and 1 of 3 left; entries 0 and 3 have none left.
    /// </summary>
    private static AdventureShopItemData Entry(int i) => new()
    {
        id = i,
        goodsId = new[] { 115, 116, 3, 701, 2 }[i],
        rewardNum = new[] { 1, 1, 1, 10, 500 }[i],
        costItemList = [new() { itemId = (int)GoodsType.Adventure_Token, itemNum = 100 + 50 * i }],
        cycleType = 1 + i % 2,
        surplusSum = i % 3,
        totalSum = 3,
    };
}
