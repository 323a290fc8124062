/*
 * Keeps a stored list of unconfirmed gains for the current user and sends them to the server. Keep
 * stores an entry before Send posts it; a reply either removes the entry or starts a delayed
 * retry. Resend sends again whatever is still stored.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Takes the gains of a purchase to the server. Each stays on the device until the server has confirmed it.</summary>
internal static class Settlements
{
    private const float RetrySeconds = 5;

    private static StoredText Stored => new("PendingSettlements_" + UserData.GetUserId(), KeyStore.Device);

    private static List<ReceiptSettlement> Pending
    {
        get => Json.TryRead<List<ReceiptSettlement>>(Stored.Value, out var pending) ? pending : [];
        set
        {
            Stored.Value = Json.Write(value);
            App.Current.Get<Settings>().Save();
        }
    }

    public static bool IsPending(string orderId) => Pending.Exists(settlement => settlement.orderId == orderId);

    /// <summary>Replaces what was kept for the same round of the receipt.</summary>
    public static void Keep(ReceiptSettlement settlement) => Pending = [.. AllBut(settlement), settlement];

    /// <summary>
    /// The getter parses a new list at each read, so changes to the stored one do not disturb this
    /// loop.
    /// </summary>
    public static void Resend() => Pending.ForEach(Send);

    public static void Send(ReceiptSettlement settlement)
    {
        var account = UserData.GetUserId();
        NetWorkManager.Instance.Send<List<GoodsSynInitItem>>(NetMessageId.RECEIPT_SETTLE, settlement, reply =>
        {
            // The storage key and the goods belong to the current user, so a reply that arrives
            // after an account switch is ignored.
            if (account == UserData.GetUserId()) Receive(settlement, reply);
        }, SendOptions.Silent with { InTurn = true });
    }

    private static void Receive(ReceiptSettlement settlement, NetReply<List<GoodsSynInitItem>> reply)
    {
        // INVALID_PARAM counts as final and removes the entry, since the same data would be sent
        // again; other failures are retried.
        if (!reply.IsOk && reply.Code != NetWorkErrorCode.INVALID_PARAM)
        {
            MethodInvoker.Instance.StartRoutine(Retry(settlement));
            return;
        }

        Pending = AllBut(settlement);

        // Goods that the server booked itself arrive this way.
        foreach (var item in reply.Data ?? [])
        {
            // Counts are only raised: with 30 on the device a reply of 50 sets 50, but 60 stays
            // 60.
            if (item.values > PlayerData.GetGoods((GoodsType)item.type)) PlayerData.SetGoods((GoodsType)item.type, item.values);
        }
    }

    private static List<ReceiptSettlement> AllBut(ReceiptSettlement settlement) =>
        Pending.FindAll(other => (other.orderId, other.round) != (settlement.orderId, settlement.round));

    private static IEnumerator Retry(ReceiptSettlement settlement)
    {
        yield return Wait.Seconds(RetrySeconds);
        if (IsPending(settlement.orderId)) Send(settlement);
    }
}
