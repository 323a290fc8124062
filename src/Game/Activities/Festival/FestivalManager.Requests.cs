using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>What the festival asks of the server. Only the asker gets a reply; all others see the changed state.</summary>
public sealed partial class FestivalManager
{
    /// <summary>Asks for the state without showing anything.</summary>
    public void LoadDataFromServer()
    {
        if (IsActivated() || IsShowFestivalPurchaseLimitItem())
            Send<FestivalConfigData>(NetMessageId.FESTIVAL_GLOBAL_CONFIG, StateRequest, null, null, SendOptions.Silent);
    }

    public void RequestActivityGlobalData(Component asker, Action<NetReply<FestivalConfigData>> onReply) =>
        Send(NetMessageId.FESTIVAL_GLOBAL_CONFIG, StateRequest, null, onReply, By(asker));

    /// <summary>Claims today's diamonds of some cards.</summary>
    public void RequestReceiveGift(Component asker, List<int> cards, Action<NetReply<FestivalConfigData>> onReply) =>
        Send(NetMessageId.FESTIVAL_RECEIVE_GIFT, new ReceiveGiftReq(cards, ID), FestivalScenes.Cards, onReply, By(asker));

    /// <summary>Claims a target of the daily gifts or of a track.</summary>
    /// <param name="taskId">0 for all that are reached.</param>
    public void RequestTaskReward(Component asker, FestivalTaskKind kind, int taskId, Action<NetReply<ReceiveTaskRewardData>> onReply)
    {
        var request = new ReceiveTaskRewardReq(taskId, ID, taskId == 0 ? ReceiveTaskRewardReq.All : ReceiveTaskRewardReq.One, kind);
        Send(NetMessageId.FESTIVAL_GET_TASK_REWARD, request, FestivalScenes.Targets, onReply, By(asker));
    }

    /// <summary>Opens a box with the chosen rows of its bag.</summary>
    public void RequestOpenBoxReward(Component asker, GoodsType box, List<int> choices, Action<NetReply<FestivalConfigData>> onReply) =>
        Send(NetMessageId.FESTIVAL_GET_OPEN_BOX, new ReceiveAutoBoxReq(ID, choices, (int)box), FestivalScenes.Boxes, onReply, By(asker));

    /// <summary>Opens a gift bag, and pays for it unless it was sold for money.</summary>
    public void RequestUnlockGift(Component? asker, int bag, Action<NetReply<ResUnlockGiftData>>? onReply) =>
        Send(NetMessageId.FESTIVAL_UNLOCK_GIFT, new ReqUnlockGift(ID, bag), FestivalScenes.Bags, onReply, By(asker));

    public void RequestCollectTaskReward(Component asker, int task, Action<NetReply<SpringCollectTaskRewardData>> onReply) =>
        Send(NetMessageId.FESTIVAL_COLLECT_TASK_REWARD, new SpringCollectTaskRewardReqData(ID, task), FestivalScenes.Tasks, onReply,
            By(asker));

    /// <summary>Buys an offer for goods.</summary>
    public void RequestBuySaleGift(Component asker, int offer, Action<NetReply<BuySpringSaleGiftData>> onReply) =>
        Send(NetMessageId.FESTIVAL_BUY_SALE_GIFT, new BuySpringSaleGiftReq(offer), FestivalScenes.Offers, onReply, By(asker));

    /// <summary>Every purchase gives tokens, and may have paid for the next gift bag or a card.</summary>
    public void PurchaseEndlessBagBuySuccess(PayProductEnum product)
    {
        FestivalReports.Bought(product);
        LoadDataFromServer();
    }

    private RequestGlobalCfgReq StateRequest => new(ID, [.. Data.springTaskList
        .Where(task => task.taskType == FestivalCollectTaskType.UnlockKit && FestivalTask.IsClaimable(task))
        .Select(task => (int)new FestivalTask(task).Kit)]);

    private static SendOptions By(Component? asker) => ActivityDialogs.Quiet with { Owner = asker };

    private void Send<T>(int message, object request, GoodsScenes? scenes, Action<NetReply<T>>? onReply, SendOptions options)
        where T : FestivalConfigData =>
        NetWorkManager.Instance.Send<T>(message, request, reply =>
        {
            if (reply.Data is { } state) Adopt(state);
            if (reply.IsOk) FestivalReports.Received(reply.Data);
            if (options.Owner is not { IsDestroyed: true }) onReply?.Invoke(reply);
        }, options with { Owner = null, Scenes = scenes });
}
