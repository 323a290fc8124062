/*
 * Connects the festival's messages and round changes to the Festival object. A request passes
 * through Answer, which builds the festival, counts the day, runs the work given by the route,
 * stores the note and fills the reply. Work returns a result code and may write its own fields
 * into the reply first. Opening and closing a round, and the overview of activities, build a
 * festival of their own and must call Keep themselves.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The festival's messages. Every reply carries its whole state, refusals too.</summary>
internal sealed class FestivalMessages() : ActivityMessages(ActivityOpenStateType.Festival)
{
    public override void Map(MessageRoutes routes)
    {
        // Outside a running round the finished tasks are not noted, and the reply carries the
        // refusal code together with the state.
        routes.On(NetMessageId.FESTIVAL_GLOBAL_CONFIG, (Player player, RequestGlobalCfgReq request) =>
            Answer(player, new FestivalConfigData(), (festival, _) =>
                WhileRunning(festival, () => festival.Tasks.NoteKits(request.finishedTaskId))));
        // Not bound to a running round, since cards pay on after it.
        routes.On(NetMessageId.FESTIVAL_RECEIVE_GIFT, (Player player, ReceiveGiftReq request) =>
            Answer(player, new FestivalConfigData(), (festival, data) => ClaimCards(festival, request, data)));
        routes.On(NetMessageId.FESTIVAL_GET_TASK_REWARD, (Player player, ReceiveTaskRewardReq request) =>
            Answer(player, new ReceiveTaskRewardData { taskType = request.taskType }, (festival, data) =>
                WhileRunning(festival, () => ClaimTargets(festival, request, data))));
        routes.On(NetMessageId.FESTIVAL_GET_OPEN_BOX, (Player player, ReceiveAutoBoxReq request) =>
            Answer(player, new FestivalConfigData(), (festival, _) => ChoiceBoxes.Open(player, festival.Bill, request)));
        routes.On(NetMessageId.FESTIVAL_UNLOCK_GIFT, (Player player, ReqUnlockGift request) =>
            Answer(player, new ResUnlockGiftData { rewardId = request.rewardId }, (festival, data) =>
                WhileRunning(festival, () => festival.Bags.Claim(request.rewardId, data.rewardItemList))));
        routes.On(NetMessageId.FESTIVAL_COLLECT_TASK_REWARD, (Player player, SpringCollectTaskRewardReqData request) =>
            Answer(player, new SpringCollectTaskRewardData { taskId = request.taskId }, (festival, _) =>
                WhileRunning(festival, () => festival.Tasks.Claim(request.taskId))));
        routes.On(NetMessageId.FESTIVAL_BUY_SALE_GIFT, (Player player, BuySpringSaleGiftReq request) =>
            Answer(player, new BuySpringSaleGiftData { giftId = request.id }, (festival, data) =>
                festival.Offers.Buy(request.id, data.itemList)));
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        var festival = new Festival(player, round);
        // Today is counted before the state is described, so a login target reached by this very
        // visit already shows.
        festival.CountDay();
        record.festival = festival.Describe(new FestivalConfigData());
        record.redPoint = record.festival.redPoint;
        festival.Keep();
    }

    protected override void StartRound(Player player, Round round)
    {
        var festival = new Festival(player, round);
        festival.Start();
        festival.Keep();
    }

    protected override void CloseRound(Player player, int number)
    {
        // Looked up by number, because the round being closed need not be the current one.
        var festival = new Festival(player, Calendar.Find(player, Type, number));
        var known = festival.Won.Count;
        festival.Settle();
        // Only prizes that Settle added go into the payout: with 4 known before and 6 now, the
        // last 2. This relies on new prizes being put at the end of the list.
        RoundPayout.Add(player, Type, number, festival.Won.Skip(known));
        festival.Keep();
    }

    private static int WhileRunning(Festival festival, Func<int> work) =>
        festival.Round.IsRunning ? work() : NetWorkErrorCode.GACHA_ACTIVITY_END;

    private static int ClaimCards(Festival festival, ReceiveGiftReq request, FestivalConfigData data)
    {
        // One unknown id refuses the whole request before anything is paid. An empty list passes
        // here and is refused below, as nothing was claimed.
        if (!request.goodId.TrueForAll(festival.Cards.Exists)) return FestivalCode.NoSuchCard;

        data.receiveGiftId = festival.Cards.Claim(request.goodId);
        // One paid card is enough for success, even when others in the request were not due.
        return data.receiveGiftId.Count > 0 ? NetWorkErrorCode.OK : NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR;
    }

    private static int ClaimTargets(Festival festival, ReceiveTaskRewardReq request, ReceiveTaskRewardData data)
    {
        // Id 0 stands for all targets of the kind, as in Festival.Settle.
        data.taskRewardList = festival.Targets.Claim(request.taskType, request.type == ReceiveTaskRewardReq.All ? 0 : request.taskId);
        return data.taskRewardList.Count > 0 ? NetWorkErrorCode.OK : FestivalCode.NothingToClaim;
    }

    private Reply<T> Answer<T>(Player player, T data, Func<Festival, T, int> work)
        where T : FestivalConfigData
    {
        var festival = new Festival(player, RoundOf(player));
        festival.CountDay();
        var code = work(festival, data);
        // Stored even when the work was refused, because the day counted above must last.
        // Describing comes after the work so that the reply shows its results.
        festival.Keep();
        return new(code, festival.Describe(data));
    }
}
