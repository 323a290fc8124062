/*
 * Turns the hunt's steps into analytics events with numeric codes. CountResult is the exception:
 * it sends nothing, but keeps a count per level in the account's storage, which FloorLeft reads
 * back and sends when the player leaves the floor.
 */
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>What analytics hears of the treasure hunt.</summary>
internal static class TreasureHuntReports
{
    private const int Opened = 1, Done = 2;
    private const int Id = 24, ForDiamonds = 2;

    /// <summary>
    /// The order sets the code that Bought sends, the index plus one: Energy 1, Hammer 2, Magic 3,
    /// and 0 for goods not listed.
    /// </summary>
    private static readonly GoodsType[] goodsForSale = [GoodsType.Energy, GoodsType.Hammer, GoodsType.Magic];

    /// <summary>
    /// Any use but Hammer and Eye is sent as 1, including the None that stands for a challenge
    /// attempt.
    /// </summary>
    public static void Used(TreasureHuntUseType use, int floor) => ThinkingMgr.Instance.Dispatch(
        ThinkingEventKey.event_hunt_use, floor, use switch { TreasureHuntUseType.Hammer => 2, TreasureHuntUseType.Eye => 3, _ => 1 }, 1);

    /// <summary>
    /// Needs the board and floor being left, which EnterNextFloor therefore reads before it asks
    /// the server.
    /// </summary>
    public static void FloorLeft(TreasureHuntBoard board, int floor)
    {
        // Relies on the order of the enum's values: OpenedNotFinish and those after it count as
        // open.
        var open = board.Cells.Where(cell => cell.state >= TreasureHuntGridStatus.OpenedNotFinish).ToList();
        // Challenges and obstacles are done only when finished, other cells as soon as they are
        // open: five open cells with one unfinished challenge give 5 opened and 4 done.
        var done = open.Count(cell => cell.state == TreasureHuntGridStatus.OpenedAndFinished || !IsBlocker(cell));
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_hunt_finishfloor, Opened, floor, open.Count);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_hunt_finishfloor, Done, floor, done);
        // Each floor has one model behind its door, so leaving floor 3 reports 3.
        ModelsWon(floor);
        foreach (var cell in open.Where(cell => cell.type == TreasureHuntGridType.ChallengeLevel))
        {
            var state = cell.state == TreasureHuntGridStatus.OpenedAndFinished ? Done : Opened;
            var results = UserDataManager.Instance.GetInt(KeyOf((PuzzleName)cell.rewardId), 0, KeyStore.Account);
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_hunt_challenge, state, cell.rewardId, results);
        }
    }

    /// <param name="count">Of the hunt's kit: those behind the doors so far, or all that were bought.</param>
    /// <param name="edition">Whose kit they are of.</param>
    public static void ModelsWon(int count, int edition = Id) =>
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_hunt_reward, edition, count);

    /// <summary>Counts the results of a challenge's level.</summary>
    public static void CountResult(PuzzleName level) => UserDataManager.Instance.SetInt(
        KeyOf(level), UserDataManager.Instance.GetInt(KeyOf(level), 0, KeyStore.Account) + 1, KeyStore.Account);

    public static void Bought(TreasureHuntBuyCasePropData offer, int count)
    {
        // Both the first item obtained and the first price are needed, so a reply without either
        // is not reported.
        if (offer is not { obtainItemList: [var got, ..], consumeItemList: [var price, ..] }) return;

        ThinkingMgr.Instance.Dispatch(
            ThinkingEventKey.event_hunt_buy, ForDiamonds, Array.IndexOf(goodsForSale, (GoodsType)got.itemId) + 1, price.itemNum * count);
    }

    /// <summary>
    /// Sends how many have been traded so far: 3 in total with 1 left gives 2.
    /// </summary>
    public static void Traded(ShopItemData row) =>
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_hunt_redeem, row.id, row.totalSum - row.surplusSum);

    /// <summary>
    /// Shared by the writer and the reader of the count, for example reportLevelKey_24_Windmill.
    /// Another format, or a renamed level, would lose touch with the counts already stored.
    /// </summary>
    private static string KeyOf(PuzzleName level) => $"reportLevelKey_{Id}_{level}";

    private static bool IsBlocker(TreasureHuntCaseData cell) =>
        cell.type is TreasureHuntGridType.ChallengeLevel or TreasureHuntGridType.Obstacle;
}
