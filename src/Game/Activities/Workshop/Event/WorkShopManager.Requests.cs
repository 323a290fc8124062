using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>What the workshop asks of the server. Every reply carries the whole state.</summary>
public sealed partial class WorkShopManager
{
    /// <summary>Asks for the state.</summary>
    public void RequestGlobalResData(Action<NetReply<WorkShopResData>> onDone) =>
        Send(NetMessageId.WORKSHOP_GLOBAL_CONFIG, new WorkShopReq(ActivityId), onDone);

    /// <summary>Asks for the state without a loading panel or a dialog.</summary>
    public void Refresh() => Refresh(() => { });

    public void Refresh(Action onAnswered) =>
        Send(NetMessageId.WORKSHOP_GLOBAL_CONFIG, new WorkShopReq(ActivityId), _ => onAnswered(), SendOptions.Silent);

    public void RequestConsumeTickets(WorkShopTicketType type, Action<NetReply<WorkShopResData>> onDone)
    {
        // Only one round's report is kept, so the last one has to arrive before the next round is paid.
        var scenes = new GoodsScenes(type == WorkShopTicketType.Coins ? CoinsForTickets : 0);
        if (!HasReport) Send(
            NetMessageId.WORKSHOP_CONSUME_TICKETS, new ConsumeTicketsReq(ActivityId, type), onDone,
            ActivityDialogs.Quiet with { Scenes = scenes });
        else SendReport(reply =>
        {
            if (HasReport) onDone(reply);
            else RequestConsumeTickets(type, onDone);
        }, ActivityDialogs.Quiet);
    }

    /// <param name="flowerCoins">The coins for missing flowers; 0 when none are missing.</param>
    public void RequestExchangeModel(PuzzleName level, int flowerCoins, Action<NetReply<WorkShopResData>> onDone)
    {
        var type = flowerCoins > 0 ? WorkShopExchangeModelReqData.WithFlowersForCoins : WorkShopExchangeModelReqData.Plain;
        Send(NetMessageId.WORKSHOP_EXCHANGE_MODEL, new WorkShopExchangeModelReqData(ActivityId, (int)level, type, flowerCoins), reply =>
        {
            if (reply.IsOk || reply.Code == NetWorkErrorCode.BUSINESS_ERROR) UnlockModel(level, flowerCoins);
            onDone(reply);
        });
    }

    /// <summary>
    /// Reports what a round has won. Until the server has it, it stays on the device and is sent again at every visit and login.
    /// </summary>
    public void RequestReceiveMaterials(bool isVip, List<CBagItem> materials)
    {
        WorkShopKeys.Report.Value = Json.Write(new WorkShopReport(Guid.NewGuid().ToString(), isVip, materials));
        App.Current.Get<Settings>().SaveAgainstKill();
        SendReport(options: ActivityDialogs.Quiet);
    }

    /// <summary>Sends the last round's report if the server has not got it yet.</summary>
    public void SendReport(Action<NetReply<WorkShopResData>>? onDone = null, SendOptions? options = null)
    {
        if (WorkShopKeys.Report.ReadRecord<WorkShopReport>() is not { } report) return;

        var request = new ReceiveMaterialsReq(ActivityId, report.IsVip ? 1 : 0, report.Materials);
        Send(NetMessageId.WORKSHOP_RECEIVE_MATERIALS, request, reply =>
        {
            if (reply.IsOk || reply.IsRefused) WorkShopKeys.Report.Value = "";
            onDone?.Invoke(reply);
        }, (options ?? SendOptions.Silent) with { Uuid = report.Uuid });
    }

    /// <summary>True for a good reply; otherwise the player is told.</summary>
    internal static bool Accept(NetReply reply)
    {
        if (reply.Code != NetWorkErrorCode.WORKSHOP_ACTIVITY_ERROR) return ActivityDialogs.Accept(reply);
        ActivityDialogs.ShowEnded();
        return false;
    }

    private void UnlockModel(PuzzleName level, int coins)
    {
        if (Player.GetIsUnlocked(level)) return;
        PrizeBooking.UnlockMissing([(int)level]);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_workshop_exchange, IsFinished() ? 1 : 0, coins, UnlockedCount);
        if (IsFinished())
        {
            DailyTaskDataModule.Instance.Count(DailyTaskType.CompleteActivity, DailyTaskActivityType.WorkShop);
            OstrelMgr.Instance.SendAfData($"theme_{GetReportKeyWords()}", "1");
        }

        ModelUnlocked.Raise(level);
    }

    private void Send(int message, object request, Action<NetReply<WorkShopResData>> onDone, SendOptions? options = null) =>
        NetWorkManager.Instance.Send<WorkShopResData>(message, request, reply =>
        {
            Adopt(reply.Data);
            onDone(reply);
        }, options ?? ActivityDialogs.Quiet);

    private void Adopt(WorkShopResData? reply)
    {
        if (reply is null) return;

        data.Value = reply;
        leftoverCoins.Value += reply.wasteResourcesGold;
        UpdateActivityOpenState(reply.openState);
        Changed.Raise();
    }
}
