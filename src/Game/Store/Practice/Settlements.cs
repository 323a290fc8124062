using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Store;

/// <summary>Takes the counts after a purchase to the server. Each stays on the device until the server has confirmed it.</summary>
internal sealed class Settlements
{
    private const float RetrySeconds = 5;

    private static Settings Device => App.Current.Get<Settings>();

    private static string Key => "PendingSettlements_" + UserData.GetUserId();

    private static List<ReceiptSettlement> Pending
    {
        get => Json.TryRead<List<ReceiptSettlement>>(Device.GetText(Key), out var pending) ? pending : [];
        set
        {
            Device.Set(Key, Json.Write(value));
            Device.Save();
        }
    }

    public static bool IsPending(string orderId) => Pending.Exists(settlement => settlement.orderId == orderId);

    /// <summary>Keeps the present counts for a receipt, in place of earlier ones.</summary>
    public ReceiptSettlement Record(string orderId, int round)
    {
        var settlement = new ReceiptSettlement(orderId, round, LoginSyncRequest.Counts().FindAll(item => item.values > 0));
        Pending = [.. Pending.Where(other => other.orderId != orderId), settlement];
        return settlement;
    }

    public void Send(string orderId, int round) => Send(Record(orderId, round));

    public void Resend(Action onSent)
    {
        Pending.ForEach(Send);
        CurrencyVerificationManager.Instance.Queue.Enqueue(done =>
        {
            done();
            onSent();
        });
    }

    private void Send(ReceiptSettlement settlement)
    {
        var key = Key;
        CurrencyVerificationManager.Instance.Queue.Enqueue(done => NetWorkManager.Instance.Send<List<GoodsSynInitItem>>(
            NetMessageId.RECEIPT_SETTLE,
            settlement,
            reply =>
            {
                if (key == Key) Receive(settlement, reply);
                done();
            },
            SendOptions.Silent));
    }

    private void Receive(ReceiptSettlement settlement, NetReply<List<GoodsSynInitItem>> reply)
    {
        if (!reply.IsOk && reply.Code != NetWorkErrorCode.INVALID_PARAM)
        {
            MethodInvoker.Instance.StartRoutine(Retry(settlement));
            return;
        }

        Pending = Pending.FindAll(other => other.orderId != settlement.orderId || other.round > settlement.round);

        // Goods that the server booked itself arrive this way.
        foreach (var item in reply.Data ?? [])
        {
            if (item.values > PlayerData.GetGoods((GoodsType)item.type)) PlayerData.SetGoods((GoodsType)item.type, item.values);
        }
    }

    private IEnumerator Retry(ReceiptSettlement settlement)
    {
        yield return Wait.Seconds(RetrySeconds);
        if (IsPending(settlement.orderId)) Send(settlement);
    }
}
