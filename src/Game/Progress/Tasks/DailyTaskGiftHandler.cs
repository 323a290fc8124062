/*
 * Builds the gift boxes from the exchange table once, then sets their status from the ids and the
 * count that the server sends.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>The gift boxes of the day.</summary>
public sealed class DailyTaskGiftHandler(List<DailyTaskSystem_Exchange> rows)
{
    private const int UnusedRows = 3;
    private const int FewestRows = 5;

    /// <summary>
    /// Five rows give two boxes, as the first three are skipped; four rows give none.
    /// </summary>
    public List<DailyTaskGiftData> Gifts { get; } = rows.Count < FewestRows
        ? []
        : [.. rows.Skip(UnusedRows).Select(row => new DailyTaskGiftData(row.Id, row.RewardGoodsIdAnd, row.ExchageNum, row.RewardVipBuff))];

    public int FinishedTaskNum { get; private set; }

    /// <summary>A negative count changes only the opened boxes.</summary>
    public void SetGiftStatueFromServer(List<int>? openedIds, int finishedTaskCount)
    {
        FinishedTaskNum = finishedTaskCount;
        foreach (var gift in Gifts)
        {
            // An opened box stays received whatever the count. Otherwise, with 4 finished tasks, a
            // box that needs 3 can be received and one that needs 5 cannot.
            if (openedIds?.Contains(gift.GiftId) == true) gift.TaskStatus = DailyTaskStatus.Received;
            else if (finishedTaskCount >= gift.GiftConditionNum) gift.TaskStatus = DailyTaskStatus.CanReceive;
            else if (finishedTaskCount >= 0) gift.TaskStatus = DailyTaskStatus.UnReceive;
        }
    }
}
