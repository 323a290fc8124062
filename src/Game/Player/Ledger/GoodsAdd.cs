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
        Ledger.Unanswered.Add(new UnansweredRequest(operation.Uuid, add: Body(), isOwed: !operation.IsClaimedInCallback));
        Send();
    }

    private void Send() => NetWorkManager.Instance.Send<GoodsSynInitSubData>(
        NetMessageId.PLAYER_GOODS_SYNGOODS, Body(), Receive, new() { Uuid = operation.Uuid, AlertOnFailure = false, InTurn = true });

    private GoodsSynAddSubData Body() => new()
    {
        addResourceBodyList = operation.GoodsChangeList.ConvertAll(change => new GoodsSynAddItem
        {
            type = (int)change.Type,
            values = Player.GetGoods(change.Type),
            addValues = change.ChangeNum,
            configId = (int)change.SynScene,
        }),
        type = operation.RewardFlag?.Type ?? 0,
        id = operation.RewardFlag?.Id ?? 0,
        isCanRewardMulty = operation.RewardFlag?.IsCanRewardMulti ?? 1,
        costAds = operation.IsCostAds ? 1 : 0,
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
            Player.SetGoods(type, count.values, operation.GoodsChangeList.Find(change => change.Type == type)?.Scene ?? 0);
        }

        App.Current.Get<ServerSdk>().SaveTogether(() =>
        {
            operation.CallBack.Raise(true);
            Ledger.Unanswered.Remove(operation.Uuid);
        });
    }

    private void AskToRetry() => dialogs.Ask(
        Texts.Get(TextId.RequestFailed),
        Send,
        () => dialogs.Ask(Texts.Get(TextId.GoodsGiveUpQuestion), GiveUp, AskToRetry, onOver: Leave),
        Texts.Get(TextId.Retry),
        Texts.Get(TextId.Cancel),
        Leave);

    /// <summary>Leaves the request to the account's next login, which settles it.</summary>
    private void Leave()
    {
        Ledger.Unanswered.Abandon(operation.Uuid);
        operation.CallBack(false);
    }

    private void GiveUp()
    {
        if (!operation.IsClaimedInCallback) Ledger.Unanswered.Remove(operation.Uuid);
        Leave();
        if (UIManager.Instance.IsOpenPanel(GameState.AdPropsUsePanel)) UIManager.Instance.HideUI(GameState.AdPropsUsePanel);
    }
}
