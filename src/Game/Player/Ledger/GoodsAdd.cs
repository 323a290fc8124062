using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>Has the server add goods. After a failure the player tries again, or confirms twice that the goods are given up.</summary>
internal sealed class GoodsAdd(GoodsSynOperateData operation)
{
    private readonly FailureDialogs dialogs = Ledger.Dialogs;

    private static CurrencyVerificationManager Ledger => CurrencyVerificationManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Start()
    {
        Ledger.Unanswered.Add(new UnansweredRequest(operation.uuid, add: Body(), isOwed: !operation.isClaimedInCallback));
        Send();
    }

    private void Send() => NetWorkManager.Instance.Send<GoodsSynInitSubData>(
        NetMessageId.PLAYER_GOODS_SYNGOODS, Body(), Receive, new() { Uuid = operation.uuid, AlertOnFailure = false, InTurn = true });

    private GoodsSynAddSubData Body() => new()
    {
        addResourceBodyList = operation.goodsChangeList.ConvertAll(change => new GoodsSynAddItem
        {
            type = (int)change.type,
            values = Player.GetGoods(change.type),
            addValues = change.changeNum,
            configId = (int)change.synScene,
        }),
        type = operation.rewardFlag?.type ?? 0,
        id = operation.rewardFlag?.id ?? 0,
        isCanRewardMulty = operation.rewardFlag?.isCanRewardMulty ?? 1,
        costAds = operation.isCostAds ? 1 : 0,
    };

    private void Receive(NetReply<GoodsSynInitSubData> reply)
    {
        if (reply is { Code: NetWorkErrorCode.OK or NetWorkErrorCode.USER_REQUEST_REPEAT, Data: { } counts }) Adopt(counts);
        else AskToRetry();
    }

    private void Adopt(GoodsSynInitSubData counts)
    {
        foreach (var count in counts.initResourceBodyList)
        {
            var type = (GoodsType)count.type;
            Player.SetGoods(type, count.values, operation.goodsChangeList.Find(change => change.type == type)?.scene ?? 0);
        }

        App.Current.Get<ServerSdk>().SaveTogether(() =>
        {
            operation.callBack.Raise(true);
            Ledger.Unanswered.Remove(operation.uuid);
        });
    }

    private void AskToRetry() => dialogs.Ask(
        Texts.Get(TextId.ConnectionLost),
        Send,
        () => dialogs.Ask(Texts.Get(TextId.GoodsGiveUpQuestion), GiveUp, AskToRetry, onOver: Leave),
        Texts.Get(TextId.Retry),
        Texts.Get(TextId.Cancel),
        Leave);

    /// <summary>Leaves the request to the account's next login, which settles it.</summary>
    private void Leave()
    {
        Ledger.Unanswered.Abandon(operation.uuid);
        operation.callBack(false);
    }

    private void GiveUp()
    {
        if (!operation.isClaimedInCallback) Ledger.Unanswered.Remove(operation.uuid);
        Leave();
        if (UIManager.Instance.IsOpenPanel(GameState.AdPropsUsePanel)) UIManager.Instance.HideUI(GameState.AdPropsUsePanel);
    }
}
