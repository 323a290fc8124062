/*
 * Carries one purchase from its record among the unanswered requests to its callback. Start
 * records the spend, then Send either answers at once or hands the request to the ledger, whose
 * reply comes to Receive. A failed reply opens a dialog that leads back to Send with the same uuid
 * or gives up. Each way out passes through End, which runs the callback and then closes the
 * record.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>Buys an item of the diamond price table; the server knows its price. Other currencies are paid on the device.</summary>
internal sealed class ItemPurchase(RequestCostGoodsData request, int goodsId, Action<CostRecoveredGoodsCallBackData> callBack)
{
    private const int CoinPurchaseScene = 21;
    private const int CoinsFromPurchaseScene = 20;
    private readonly FailureDialogs dialogs = Ledger.Dialogs;

    private static CurrencyVerificationManager Ledger => CurrencyVerificationManager.Instance;

    public void Start()
    {
        Ledger.Unanswered.AddSpend(request);
        Send();
    }

    private void Send()
    {
        // A price in another currency is answered with OK and the count worked out on the device,
        // without a request.
        if (request.CostType != GoodsType.Diamond) End(CostRecoveredGoodsResCode.OK, request.AfterCostNumLocal);
        else if (CurrencyVerifyWebRequestManager.TellIfOffline()) End(CostRecoveredGoodsResCode.NETWORK_ERROR);
        else Ledger.Pay(HttpUrlConfig.CostGoodsItemSyncUrl, () => new GoodsBuyItemData { id = goodsId }, request.Uuid, Receive);
    }

    private void Receive(VerifiedReply reply)
    {
        var (player, code) = (PlayerDataManager.Instance, (CostRecoveredGoodsResCode)reply.Code);
        if (code == CostRecoveredGoodsResCode.USER_DIAMOND_NOTENOUGH)
        {
            // The server has refused, so there is nothing to settle. Without this, End would only
            // abandon the record, and the next login would send it.
            Ledger.Unanswered.Remove(request.Uuid);
            UserClassifyManager.Instance.ShowBuyDiamondDialog(
                request.CostNum, null, null, null, PushScene.Fortune_BuyDiamond, UIGroup.SECOND);
            End(code);
            return;
        }

        if (code == CostRecoveredGoodsResCode.OK && reply.Number("diamond") is { } left)
        {
            if (reply.Number("coin") is { } coins)
                player.SetGoods(GoodsType.Coin, coins, request.CostBusinessType == CoinPurchaseScene ? CoinsFromPurchaseScene : 0);

            // A reply without an id counts as one for this item. On a match the diamonds left go
            // to the callback as FinalNum; otherwise they are stored below, since End is not
            // reached yet.
            if ((reply.Number("id") ?? goodsId) == goodsId)
            {
                End(code, left, reply);
                return;
            }

            player.SetGoods(GoodsType.Diamond, left, request.CostBusinessType);
        }

        dialogs.Ask(Texts.Get(TextId.GoodsPaymentFailed), Send, () => End(CostRecoveredGoodsResCode.USER_CANCEL), Texts.Get(TextId.Retry));
    }

    /// <summary>
    /// A left of -1 tells the callback that no new count is known.
    /// </summary>
    private void End(CostRecoveredGoodsResCode code, int left = -1, VerifiedReply? reply = null) =>
        App.Current.Get<ServerSdk>().SaveTogether(() => Answer(code, left, reply));

    private void Answer(CostRecoveredGoodsResCode code, int left, VerifiedReply? reply)
    {
        callBack.Raise(new CostRecoveredGoodsCallBackData
        {
            ResCode = (int)code,
            CostType = request.CostType,
            FinalNum = left,
            GoodsId = goodsId,
            ComeOnGiftDiamond = reply?.Number("comeOnGiftDiamond") ?? 0,
            BrushNum = reply?.Number("brushNum") ?? 0,
        });
        // Comes after the callback, so that a game killed in between still has the record. Codes
        // other than OK only abandon it.
        Ledger.Unanswered.EndSpend(request, code == CostRecoveredGoodsResCode.OK);
    }
}
