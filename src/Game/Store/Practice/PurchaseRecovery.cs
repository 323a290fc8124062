using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Delivers what the server has booked but the game has not granted: after a login, and when a booking had no answer.</summary>
internal sealed class PurchaseRecovery(PracticeStore store)
{
    private const float RetrySeconds = 5;
    private const float LongestRetrySeconds = 80;
    private const float BusySeconds = 0.5f;

    /// <summary>How long the server may take to book an order that the game no longer waits for.</summary>
    private static readonly TimeSpan latestBooking = TimeSpan.FromMinutes(1);

    /// <summary>The products of the orders whose booking had no answer yet.</summary>
    private readonly AccountLocal<Dictionary<string, string>> unanswered = new(() => []);

    /// <summary>No order is delivered twice, not even if the server keeps it open.</summary>
    private readonly AccountLocal<HashSet<string>> delivered = new(() => []);

    private readonly AccountLocal<Deadline> lastLook = new();

    /// <summary>Doubles with each failure in a row: a login that has ended fails until the player logs in again.</summary>
    private float retrySeconds = RetrySeconds;

    /// <summary>Resends the gains that the server has not confirmed, then finishes the purchases that were left open.</summary>
    public void Start()
    {
        retrySeconds = RetrySeconds;
        Settlements.Resend();
        DeliverNext();
    }

    /// <summary>Whoever buys a product again because its booking had no answer pays only once.</summary>
    public string BeginOrder(string productId)
    {
        var orderId = unanswered.Value.FirstOrDefault(order => order.Value == productId).Key ?? U2Utils.GetGuid();
        unanswered.Value[orderId] = productId;
        return orderId;
    }

    public void EndOrder(string orderId) => unanswered.Value.Remove(orderId);

    /// <summary>Looks for an order whose booking had no answer: the server may have booked it, or may do so yet.</summary>
    public void AwaitBooking()
    {
        lastLook.Value = Deadline.In(latestBooking);
        retrySeconds = RetrySeconds;
        ContinueAfter(BusySeconds);
    }

    private void ContinueAfter(float seconds)
    {
        MethodInvoker.Instance.CancelCalls(Continue);
        MethodInvoker.Instance.CallLater(Continue, seconds);
    }

    private void Continue()
    {
        if (store.IsBuying || Panels.IsOpenPanel(GameState.CommonDialog)) ContinueAfter(BusySeconds);
        else DeliverNext();
    }

    /// <summary>A grant adds to the counts on the device, so each waits for the totals that the one before brings.</summary>
    private void DeliverNext() => NetWorkManager.Instance.Send<ReceiptListData>(NetMessageId.RECEIPT_LIST, null, reply =>
    {
        if (!reply.IsOk)
        {
            ContinueAfter(retrySeconds);
            retrySeconds = Math.Min(retrySeconds * 2, LongestRetrySeconds);
            return;
        }

        retrySeconds = RetrySeconds;
        if (store.IsBuying)
        {
            // The player may be buying one of these again.
            ContinueAfter(BusySeconds);
        }
        else if (reply.Data.open.Find(IsUndelivered) is { } order)
        {
            Deliver(order);
            DeliverNext();
        }
        else
        {
            reply.Data.unclaimedGifts.ForEach(SaleGiftManager.ClaimPaid);
            if (!lastLook.Value.IsOver) ContinueAfter(RetrySeconds);
        }
    }, PracticeStore.Options with { InTurn = true });

    private bool IsUndelivered(ReceiptData order) => !Settlements.IsPending(order.orderId) && !delivered.Value.Contains(order.orderId);

    private void Deliver(ReceiptData order)
    {
        EndOrder(order.orderId);
        delivered.Value.Add(order.orderId);
        store.Deliver(order.orderId, ProductTable.IdOf(order.product), PayStatus.Remedied);
    }
}
