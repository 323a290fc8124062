/*
 * Connects the pass, its tasks and the island's boxes to the network messages, the rounds and the
 * counting of player acts. Four of the requests run through Answer, which builds the pass for the
 * present round, does the work only while the round runs, stores the pass and fills in the common
 * reply. OpenBox goes its own way, because its reply describes boxes and rooms instead of the
 * pass. Starting and closing a round go through Change, which stores the pass in the same manner.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The messages of the pet home's pass. Every reply, a refusal as well, carries its present state.</summary>
internal sealed class HomePassMessages() : ActivityMessages(ActivityOpenStateType.PetHomeBattle), IActCounter
{
    protected override int TokenOf(Player player) => HomePass.Heart;

    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.PETHOME_BATTLE_CONFIG, Read);
        routes.On(NetMessageId.PETHOME_BATTLE_TASK_REWARD, ClaimTask);
        routes.On(NetMessageId.PETHOME_BATTLE_HEART_REWARD, TakeRewards);
        routes.On(NetMessageId.PETHOME_BATTLE_BUY_HEART, BuyHearts);
        routes.On(NetMessageId.PETHOME_GET_RANDOM_BOX, OpenBox);
    }

    public void Count(Player player, PlayerAct act, int amount, int subject) => HomePassTasks.Count(player, act, amount, subject);

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        var pass = new HomePass(player, round.Number);
        record.changeItemList = [StoreGoods.Item(HomePass.Heart, pass.Hearts)];
        // Fill works here on a throwaway reply, just to get the red point by the same rule as in
        // the other replies. Outside a running round the point stays dark.
        record.redPoint = round.IsRunning ? pass.Fill(new HomeBattleState()).redPoint : 0;
        record.randomGiftStatus = new HomeBoxes(player).IsThere ? 1 : 0;
        pass.Keep();
    }

    protected override void StartRound(Player player, Round round) => Change(player, round.Number, pass => pass.Start());

    /// <summary>
    /// The number is that of the round to be closed, so its own season pays out even if another one
    /// is current.
    /// </summary>
    protected override void CloseRound(Player player, int number) => Change(player, number, pass => pass.Close());

    private static void Change(Player player, int season, Action<HomePass> change)
    {
        var pass = new HomePass(player, season);
        change(pass);
        pass.Keep();
    }

    private static Reply<GetPetHomeRadBoxResData> OpenBox(Player player, GetPetHomeRadBoxReq request)
    {
        var (boxes, bill, found) = (new HomeBoxes(player), new Bill(player), new List<CBagItem>());
        // No check of the round is needed here: outside a running round no boxes are left, and
        // Open answers NoBox. The reply is put together afterwards, so its counts and times
        // include this opening; on a refusal the list of finds stays empty.
        var code = boxes.Open(request.type, bill, found);
        var room = new Room(player);
        return new(code, new GetPetHomeRadBoxResData
        {
            totalGiftSum = boxes.PerDay,
            surplusGiftSum = boxes.Left,
            surplusTime = boxes.SecondsLeft,
            randomGiftStatus = boxes.IsThere ? 1 : 0,
            changeItemList = bill.Totals,
            awardList = found,
            roomModeList = room.States(ofFloors: false),
            roomGroundList = room.States(ofFloors: true),
        });
    }

    private Reply<HomeBattleConfigData> Read(Player player, HomeBattleConfigReq request) =>
        Answer(player, new HomeBattleConfigData { activityId = HomePass.Id }, (_, reply) =>
        {
            // This runs only during a round; otherwise the reply keeps its default times and
            // state, and the code says that the activity has ended.
            var round = RoundOf(player);
            (reply.startTime, reply.endTime, reply.resTimes) = (round.StartTime, round.EndTime, round.MillisecondsLeft(player.Now));
            (reply.openState, reply.dayLeftTime) = ((int)round.State, DailyAllowance.SecondsLeft(player));
            return NetWorkErrorCode.OK;
        });

    private Reply<HomeBattleGetTaskRewardData> ClaimTask(Player player, HomeBattleGetTaskRewardReq request) =>
        Answer(player, new HomeBattleGetTaskRewardData { rewardId = request.rewardId }, (pass, reply) =>
        {
            // A refused or repeated claim answers 0 hearts, so the next line needs no check of the
            // code. Claim stores the task's mark itself; the hearts are left to the pass.
            reply.rewardToken = pass.Tasks.Claim(request.rewardId, out var code);
            pass.GiveHearts(reply.rewardToken);
            return code;
        });

    private Reply<HomeBattleTokenRewardResData> TakeRewards(Player player, HomeBattleTokenRewardReq request)
    {
        var empty = new HomeBattleTokenRewardResData { isBp = request.isBp, isReceiveAll = request.isReceiveAll };
        return Answer(player, empty, (pass, reply) =>
        {
            // With isReceiveAll at 1 the level and the row of the request are ignored, and the
            // answer is OK even when nothing was ready.
            if (request.isReceiveAll != 1) return pass.Take(request.taskId, request.isBp == 1, reply.taskRewardList);

            pass.TakeAll(reply.taskRewardList);
            return NetWorkErrorCode.OK;
        });
    }

    private Reply<HomeBattleBuyHeartData> BuyHearts(Player player, HomeBattleBuyHeartReq request) =>
        Answer(player, new HomeBattleBuyHeartData { activityId = HomePass.Id }, (pass, reply) =>
        {
            // The size of a purchase comes from the table of tasks, not from the request. The
            // reply names these hearts only if the sale succeeded.
            var hearts = pass.Tasks.HeartsToBuy;
            var code = pass.BuyHearts(hearts);
            (reply.buyGiftTimes, reply.rewardToken) = (pass.Purchases, code == NetWorkErrorCode.OK ? hearts : 0);
            return code;
        });

    private Reply<T> Answer<T>(Player player, T reply, Func<HomePass, T, int> work)
        where T : HomeBattleState
    {
        // A refusal undoes the request, so an ended round is left to be closed by the next question for the open states.
        var round = Calendar.RoundOf(player, Type);
        // Called for its effect, not its result, and before the pass is built, so that the pass
        // reads what this call has stored.
        if (round.IsRunning) RoundOf(player);
        var pass = new HomePass(player, round.Number);
        var code = round.IsRunning ? work(pass, reply) : NetWorkErrorCode.GACHA_ACTIVITY_END;
        pass.Keep();
        // Filled last and for refusals too, so the reply shows the state after the work.
        pass.Fill(reply);
        return new(code, reply);
    }
}
