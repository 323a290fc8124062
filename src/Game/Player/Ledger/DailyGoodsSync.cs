using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>Fetches the counts that the server reset or granted at the start of a day. A failure is tried again later.</summary>
internal sealed class DailyGoodsSync
{
    private bool isRequesting;

    private static CurrencyVerificationManager Ledger => CurrencyVerificationManager.Instance;

    private static string DoneToday => $"{Today}_1";

    private static string Today => PlayerDataManager.Instance.GetCurDate(out _);

    public static bool IsDue() => PlayerKeys.DailySync.Value != DoneToday;

    public void Send()
    {
        if (isRequesting) return;

        // A reply after midnight still belongs to the day of its request.
        var done = DoneToday;
        isRequesting = true;
        PlayerKeys.DailySync.Value = $"{Today}_0";
        FetchCounts(reply =>
        {
            isRequesting = false;
            if (reply.IsOk && reply.Data.itemList.Count > 0) PlayerKeys.DailySync.Value = done;

            var answer = new GoodsDailySynData { code = reply.Code, data = reply.Data, message = reply.Message };
            Ledger.DailySyncAnswered.Raise(reply.State, reply.IsOk || reply.IsRefused ? answer : null);
        });
    }

    /// <summary>Adopts the server's counts in the background, after the changes that are under way.</summary>
    public static void FetchCounts(Action<NetReply<GoodsDailySynSubData>>? onReply = null) =>
        NetWorkManager.Instance.Send<GoodsDailySynSubData>(NetMessageId.DAILY_SYN_GOODS_DATA, new { }, reply =>
        {
            if (reply.IsOk) reply.Data.itemList.ForEach(item => PlayerDataManager.Instance.SetGoods((GoodsType)item.itemId, item.itemNum));
            onReply?.Invoke(reply);
        }, SendOptions.Silent with { InTurn = true });
}
