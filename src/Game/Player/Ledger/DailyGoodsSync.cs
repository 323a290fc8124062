using Brenvale.Engine;
using Brenvale.Game.Network;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>Fetches the counts that the server reset or granted at the start of a day. A failure is tried again later.</summary>
internal sealed class DailyGoodsSync
{
    private bool isRequesting;

    private static string DoneToday => $"{Today}_1";

    private static string Today => PlayerDataManager.Instance.GetCurDate(out _);

    public static bool IsDue() => PlayerKeys.DailySync.Value != DoneToday;

    public void Send()
    {
        if (isRequesting) return;

        isRequesting = true;
        PlayerKeys.DailySync.Value = $"{Today}_0";
        var ledger = CurrencyVerificationManager.Instance;
        ledger.Queue.Enqueue(done => NetWorkManager.Instance.Send<GoodsDailySynSubData>(NetMessageId.DAILY_SYN_GOODS_DATA, new { }, reply =>
        {
            isRequesting = false;
            var answer = new GoodsDailySynData { code = reply.Code, data = reply.Data, message = reply.Message };
            ledger.DailySynGoodsDataCompletedAction.Raise(reply.State, reply.IsOk || reply.IsRefused ? answer : null);
            if (reply.IsOk) Adopt(reply.Data.itemList);
            done();
        }, SendOptions.Silent));
    }

    private static void Adopt(List<GoodsDailySynItemData> items)
    {
        foreach (var item in items) PlayerDataManager.Instance.SetGoods((GoodsType)item.itemId, item.itemNum);
        if (items.Count > 0) PlayerKeys.DailySync.Value = DoneToday;
    }
}
