using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>Has the server take goods. After a failure the player tries again or cancels.</summary>
internal sealed class GoodsSpend(RequestCostGoodsData request, Action<CostGoodsCallBackData> callBack)
{
    private const int CorrectionScene = -1;
    private readonly FailureDialogs dialogs = Ledger.Dialogs;

    private static CurrencyVerificationManager Ledger => CurrencyVerificationManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Start()
    {
        Ledger.Unanswered.AddSpend(request);
        Send();
    }

    private void Send()
    {
        if (CurrencyVerifyWebRequestManager.TellIfOffline(() => Ledger.ConnectionFailed.Raise())) End(CostGoodsResCode.NETWORK_ERROR);
        else Ledger.Pay(HttpUrlConfig.CostGoodsSyncUrl, Body, request.Uuid, Receive);
    }

    private GoodsSynCostData Body() => new()
    {
        costType = (int)request.CostType,
        costBusinessType = request.CostBusinessType,
        costNum = request.CostNum,
        initDiamond = Player.GetGoods(GoodsType.Diamond),
        initResourceBodyList = [new() { type = (int)request.CostType, values = Player.GetGoods(request.CostType) }],
        addResourceBodyList = request.AddResourceBodyList,
    };

    private void Receive(VerifiedReply reply)
    {
        var (code, left) = ((CostGoodsResCode)reply.Code, reply.Number("finalNum") ?? -1);
        if (code is CostGoodsResCode.OK or CostGoodsResCode.USER_DIAMOND_RESERVEHANDLE)
        {
            End(CostGoodsResCode.OK, left);
            return;
        }

        if (left >= 0) Player.SetGoods(request.CostType, left, CorrectionScene);
        switch (code)
        {
            case CostGoodsResCode.USER_DIAMOND_NOTENOUGH:
                dialogs.Ask(Texts.Get(TextId.GoodsTooFewDiamonds), Cancel);
                break;
            case CostGoodsResCode.USER_RESOURCE_NOTENOUGH:
                foreach (var count in reply.Counts()) Player.SetGoods((GoodsType)count.type, count.values);
                dialogs.Ask(GoodItemsManager.Instance.TooFew(request.CostType), Send, Cancel, Texts.Get(TextId.Retry));
                break;
            default:
                dialogs.Ask(Texts.Get(TextId.GoodsPaymentFailed), Send, Cancel, Texts.Get(TextId.Retry));
                break;
        }
    }

    private void Cancel() => End(CostGoodsResCode.USER_CANCEL);

    private void End(CostGoodsResCode code, int left = -1) => App.Current.Get<ServerSdk>().SaveTogether(() =>
    {
        callBack.Raise(new CostGoodsCallBackData { ResCode = (int)code, CostType = request.CostType, FinalNum = left });
        Ledger.Unanswered.EndSpend(request, code == CostGoodsResCode.OK);
    });
}
