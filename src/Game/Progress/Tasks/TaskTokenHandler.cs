/*
 * Holds one item per config row for the handler's lifetime and lets server records change only its
 * status.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>The items that weekly tokens buy.</summary>
public sealed class TaskTokenHandler(IEnumerable<DailyTaskSystem_PaperExchange> rows)
{
    private readonly List<TaskTokenData> items =
        [.. rows.Select(row => new TaskTokenData(row.Id, (GoodsType)row.ExchangeItem, row.ExchangeNum, (GoodsType)row.ExchangeNeed))];

    public TaskTokenData? GetPlayerTokenDataById(int id) => items.Find(item => item.Id == id);

    public void SetTokenStatusFromServer(List<TaskTokenMsgData>? records)
    {
        foreach (var record in records ?? [])
        {
            // Null records and unknown ids match no item and are skipped; items without a record
            // keep their status.
            if (items.Find(item => item.Id == record?.id) is { } item) item.ExchangeStatus = (TokenExchangeStatus)record.status;
        }
    }
}
