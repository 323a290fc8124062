using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The desktop's purchase kit: it takes no money, and books a receipt at the game server for every confirmed payment.</summary>
public sealed class PracticeStore : AppPart
{
    private readonly PurchaseRecovery recovery;
    private string receiver = "";
    private OrderGoods? shown;

    public PracticeStore() => recovery = new(this);

    /// <summary>The status with which the next confirmed payment ends; 0 for the true one.</summary>
    public int NextStatus { get; set; }

    /// <summary>The next payment is booked, but its result never arrives.</summary>
    public bool WithholdsResult { get; set; }

    /// <summary>True from the question whether to pay until its outcome is known.</summary>
    internal bool IsBuying { get; private set; }

    internal static SendOptions Options => SendOptions.Silent with { TimeoutSeconds = 10 };

    private static PurchaseSuccess Success => PayMgr.Instance.Success;

    internal void Init(string receiver)
    {
        this.receiver = receiver;
        Success.DialogClosing.Add(() => shown?.Watch());
        Success.DialogClosed.Add(OnDialogClosed);
    }

    /// <summary>The other channels take their prices from the table, whose entries a list would replace.</summary>
    internal void SendProducts()
    {
        var products = ProductTable.Rows.Where(entry => entry.Value.Status == 0 && Channel.IsHuaWeiOverSeas()).Select(entry => new
        {
            productId = entry.Key,
            type = "inapp",
            price = FormattableString.Invariant($"${entry.Value.Price:0.00}"),
            price_amount = FormattableString.Invariant($"{entry.Value.Price:0.00}"),
            price_amount_micros = FormattableString.Invariant($"{(decimal)entry.Value.Price * 1_000_000:0}"),
            price_currency_code = "USD",
            title = entry.Value.Title,
            description = entry.Value.Title,
        });
        KitAnswer.Send(receiver, nameof(PellixChinaPayUtils.onSendProductInfo), Json.Write(products.ToList()));
    }

    internal void Buy(string productId)
    {
        if (IsBuying) return;
        IsBuying = true;
        PaymentSheet.Show(productId, isConfirmed =>
        {
            if (isConfirmed) Book(productId);
            else Fail(productId, PayStatus.Cancelled);
        });
    }

    internal void Restore() => NetWorkManager.Instance.Send<ReceiptListData>(NetMessageId.RECEIPT_LIST, null, reply =>
    {
        if (reply.IsOk)
        {
            var owned = reply.Data.owned;
            AnswerRestore(owned.Select(ProductTable.IdOf), owned.Count > 0 ? PayStatus.Restored : PayStatus.NothingRestored);
            return;
        }

        // An answer without a status only ends the waiting.
        AnswerRestore([], null);
        RequestDialogs.AskToRetry(TextId.NoConnection, Restore);
    }, Options);

    internal void Recover()
    {
        if (receiver != "") recovery.Start();
    }

    private void Book(string productId)
    {
        var (forced, withholds) = (NextStatus, WithholdsResult);
        (NextStatus, WithholdsResult) = (0, false);
        if (forced is not (0 or (>= PayStatus.Paid and <= PayStatus.LastSuccess)))
        {
            Fail(productId, forced);
            return;
        }

        var order = new ReceiptData(recovery.BeginOrder(productId), ProductTable.Find(productId)?.Id ?? 0);
        NetWorkManager.Instance.Send(NetMessageId.RECEIPT_BOOK, order, reply =>
        {
            IsBuying = false;
            if (reply.IsOk || reply.IsRefused) recovery.EndOrder(order.orderId);
            else recovery.AwaitBooking();

            if (withholds) HideIfOpen(GameState.Loading);
            else if (reply.IsOk) Deliver(order.orderId, productId, forced == 0 ? PayStatus.Paid : forced);
            else if (reply.Code == NetWorkErrorCode.GOODS_BUY_COUNT_NOTENOUGH) RestoreOwned(productId);
            else Fail(productId, PayStatus.Failed, mayBeBooked: !reply.IsRefused);
        }, Options with { Uuid = order.orderId });
    }

    /// <summary>The result is handed over inside the call, so that the grant and its record are saved together.</summary>
    internal void Deliver(string orderId, string productId, int status)
    {
        Success.OnDialogGone();
        var (goods, changes) = (new OrderGoods(orderId), GrantChanges.Hold());
        Success.Granted.Add(OnGranted);
        App.World.Send(receiver, nameof(PellixChinaPayUtils.onPayCallBack), Json.Write(new { status = $"{status}", productId }));
        Success.Granted.Remove(OnGranted);
        changes.Commit(keepRecord: () => { });

        // The selling screen may have added goods of its own, and may add more when the dialog closes.
        if (Success.IsDialogShown) (shown = goods).Keep(round: 2);
        else goods.Send(round: 2);

        void OnGranted()
        {
            changes.Commit(() => goods.Keep(round: 1));
            goods.Send(round: 1);
        }
    }

    private void OnDialogClosed()
    {
        shown?.Send(round: 2);
        shown = null;
    }

    private void RestoreOwned(string productId)
    {
        Fail(productId, PayStatus.Restoring);
        AnswerRestore([productId], PayStatus.Restored);
    }

    private void Fail(string productId, int status, bool mayBeBooked = false)
    {
        IsBuying = false;
        var result = new { status = $"{status}", productId, isClientSuccess = mayBeBooked ? "1" : "0" };
        KitAnswer.Send(receiver, nameof(PellixChinaPayUtils.onPayCallBack), Json.Write(result));
    }

    private void AnswerRestore(IEnumerable<string> productIds, int? status) => KitAnswer.Send(
        receiver,
        nameof(PellixChinaPayUtils.onRestoreProductsWithResult),
        Json.Write(new { status = $"{status}", result = productIds.Select(productId => new { productId }).ToList() }));
}
