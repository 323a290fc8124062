/*
 * Answers the anniversary round's messages and turns arena battles into its points. Requests,
 * battle counts and the activity list all get their celebration from Of, which first settles a
 * round that no longer pays. The work then changes that one object, and Keep stores it.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The arena's celebration. Every reply carries its whole state, refusals too.</summary>
internal sealed class CelebrationMessages() : ActivityMessages(ActivityOpenStateType.Anniversary), IActCounter
{
    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.ANNIVER2_GLOBAL_CONFIG, (Player player) => Answer(player, (_, _) => NetWorkErrorCode.OK));
        routes.On(NetMessageId.ANNIVER2_GET_TASK_REWARD, (Player player, AnniversaryTaskRewardReqData request) =>
            Answer(player, (celebration, data) => Claim(celebration, request, data)));
    }

    public void Count(Player player, PlayerAct act, int amount, int subject)
    {
        // A won battle reaches the points through two acts: with 1 point for a loss and 3 for a
        // win, the fight adds 1 and the win 2. Outside the round and its extension nothing is
        // added.
        if (act is not (PlayerAct.FightInArena or PlayerAct.WinInArena) || Of(player) is not { IsOpen: true } celebration) return;

        celebration.Count(act == PlayerAct.FightInArena ? amount : 0, act == PlayerAct.WinInArena ? amount : 0);
        celebration.Keep();
    }

    /// <summary>The state that the arena's replies repeat.</summary>
    public Celebration Of(Player player)
    {
        var celebration = new Celebration(player, RoundOf(player));
        celebration.Settle();
        return celebration;
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        var celebration = Of(player);
        var data = record.celebration = celebration.Describe(new AnniversaryConfigData());
        (record.redPoint, record.kitIds) = (data.redPoint, data.kitIds);
        // At most one of the two times is above 0, since the extension is on sale only until it is
        // bought. The larger is thus the one that runs, and it can only bring the change time
        // forward.
        if (Math.Max(data.buyDelayLeftSec, data.actDelayLeftSec) is > 0 and var left)
            record.changeTime = Math.Min(record.changeTime, player.Now.ToUnixTimeMilliseconds() + left);
        celebration.Keep();
    }

    protected override void StartRound(Player player, Round round)
    {
        Celebration.SettleBefore(player, round);
        new Celebration(player, round).Keep();
    }

    private static int Claim(Celebration celebration, AnniversaryTaskRewardReqData request, AnniversaryConfigData data)
    {
        if (!celebration.IsPaying) return NetWorkErrorCode.GACHA_ACTIVITY_END;

        data.taskRewardList = celebration.Claim(request.taskIdList);
        // The ids come from what was paid, not from what was asked. If 10 is already claimed and
        // 20 is reached, asking for both answers 20 alone with OK.
        data.taskIdList = data.taskRewardList.ConvertAll(reward => reward.id);
        return data.taskIdList.Count > 0 ? NetWorkErrorCode.OK : NetWorkErrorCode.ANNIVER_TASK_REWARD_REPEAT;
    }

    private Reply<AnniversaryConfigData> Answer(Player player, Func<Celebration, AnniversaryConfigData, int> work)
    {
        var (celebration, data) = (Of(player), new AnniversaryConfigData());
        player.Data.KeepSoFar();
        var code = work(celebration, data);
        celebration.Keep();
        return new(code, celebration.Describe(data));
    }
}
