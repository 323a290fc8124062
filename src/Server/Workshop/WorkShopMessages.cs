/*
 * Connects the workshop's requests to WorkShop and reports its state for the activity list.
 * Reading, paying and trading go through Answer, which builds a workshop for the request, does the
 * work only in a running round and wraps the code in a full reply. Receive goes its own way
 * because it must also work after the end.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The workshop's messages. Every reply carries its whole state.</summary>
internal sealed class WorkShopMessages() : ActivityMessages(ActivityOpenStateType.WorkShop)
{
    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.WORKSHOP_GLOBAL_CONFIG, Read);
        routes.On(NetMessageId.WORKSHOP_CONSUME_TICKETS, PayRound);
        routes.On(NetMessageId.WORKSHOP_EXCHANGE_MODEL, Trade);
        routes.On(NetMessageId.WORKSHOP_RECEIVE_MATERIALS, Receive);
        // Packs are also handed out at login, whether or not a round is running; no workshop reply
        // is made here.
        routes.AtLogin((player, _, _) => new WorkShop(player, RoundOf(player)).GiveBoosters());
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        var workshop = new WorkShop(player, round);
        record.isFinish = workshop.IsFinished ? 1 : 0;
        record.redPoint = round.IsRunning && workshop.WantsAttention ? 1 : 0;
    }

    private Reply<WorkShopResData> Read(Player player, WorkShopReq request) => Answer(player, workshop =>
    {
        // Reading is not passive: it hands out paid packs and, once all models are owned, sells
        // the leftover fragments.
        workshop.GiveBoosters();
        workshop.SellLeftovers();
        return NetWorkErrorCode.OK;
    });

    private Reply<WorkShopResData> PayRound(Player player, ConsumeTicketsReq request) =>
        Answer(player, workshop => workshop.PayRound(request.type));

    private Reply<WorkShopResData> Trade(Player player, WorkShopExchangeModelReqData request) => Answer(player, workshop =>
        workshop.Trade(request.levelId, paysForFlowers: request.type == WorkShopExchangeModelReqData.WithFlowersForCoins));

    /// <summary>What a paid round has won counts after the event's end, too.</summary>
    private Reply<WorkShopResData> Receive(Player player, ReceiveMaterialsReq request)
    {
        var workshop = new WorkShop(player, RoundOf(player));
        return workshop.Reply(workshop.Receive(request.materialList));
    }

    private Reply<WorkShopResData> Answer(Player player, Func<WorkShop, int> work)
    {
        var round = RoundOf(player);
        var workshop = new WorkShop(player, round);
        // The work runs before Reply builds its data, so the answer shows the state after it.
        // Outside a round the state is sent all the same, with the error code.
        return workshop.Reply(round.IsRunning ? work(workshop) : NetWorkErrorCode.WORKSHOP_ACTIVITY_ERROR);
    }
}
