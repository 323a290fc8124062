/*
 * Runs the top-up gifts, whose tiers unlock levels. Nothing is added up in storage: TasksOf works
 * the sums out from the receipts on each call, and only claimed tiers leave a mark. Describe, Read
 * and Claim all take a tier's status from TasksOf, so the red point, the list and the claim agree.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;
using static Brenvale.Protocol.CumulateRechargeTaskMsgData;

namespace Brenvale.Server;

/// <summary>
/// The top-up gifts: tiers that the sum of one round's receipts reaches. A tier that was reached stays so, and is claimed once.
/// </summary>
internal sealed class RechargeMessages() : ActivityMessages(ActivityOpenStateType.CumulateRecharge)
{
    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.CUML_RECHARGE_GLOBLE_CONFIG, Read);
        routes.On(NetMessageId.CUML_RECHARGE_GET_TASK_REWARD, Claim);
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request) =>
        record.redPoint = RedPoint(TasksOf(player));

    private static int RedPoint(List<CumulateRechargeTaskMsgData> tasks) => tasks.Exists(task => task.status == Claimable) ? 1 : 0;

    /// <summary>
    /// The name holds no round, so a claimed tier stays claimed in later rounds.
    /// </summary>
    private static string Mark(int tier) => $"recharge/{tier}";

    private static List<CumulateRechargeConfig_CumulateRechargeConfigExchange> Tiers(Player player) =>
        player.Tables.Rows<CumulateRechargeConfig_CumulateRechargeConfigExchange>();

    private List<CumulateRechargeTaskMsgData> TasksOf(Player player)
    {
        // Each receipt counts for the round in which it was made, so the sums of different rounds
        // never mix.
        var sums = new Receipts(player).All()
            .GroupBy(receipt => Calendar.RoundAt(player, Type, receipt.Made).Number, receipt => RechargeCents.Of(receipt.Cents / 100f))
            .ToDictionary(round => round.Key, round => round.Sum());
        // The game is shown this round's sum, but the best round decides. After rounds of 800 and
        // 100, a tier of 500 is claimable though spent is 100. Without receipts both are 0.
        var (spent, most) = (sums.GetValueOrDefault(Calendar.RoundOf(player, Type).Number), sums.Values.DefaultIfEmpty().Max());
        return Tiers(player).ConvertAll(tier => new CumulateRechargeTaskMsgData(
            tier.Id, player.Marks.Made(Mark(tier.Id)) is not null ? Claimed : most >= tier.LevelExchageNum ? Claimable : Unreached, spent,
            tier.LevelExchageNum));
    }

    private Reply<CumulateRechargeGlobalData> Read(Player player, CumulateRechargeQueryReqData request)
    {
        var (round, tasks) = (RoundOf(player), TasksOf(player));
        return new CumulateRechargeGlobalData((int)round.State, round.MillisecondsLeft(player.Now), RedPoint(tasks), tasks);
    }

    private Reply<CumulateRechargeRewardData> Claim(Player player, CumulateRechargeReqGetReward request)
    {
        // A tier reached in an earlier round can be claimed too, but only while a round is
        // running.
        if (!RoundOf(player).IsRunning) return NetWorkErrorCode.RECHANGE_NotOpening;
        if (Tiers(player).Find(tier => tier.Id == request.taskId) is not { } row) return NetWorkErrorCode.RECHANGE_NoConfigDATA;
        if (!TasksOf(player).Exists(task => task.taskId == row.Id && task.status == Claimable)) return NetWorkErrorCode.INVALID_PARAM;
        // Marked before the level is granted; from then on TasksOf answers Claimed.
        player.Marks.Make(Mark(row.Id));
        Unlocks.GrantLevel(player, row.LevelID);
        return new CumulateRechargeRewardData(request.activityId, row.Id, row.LevelID);
    }
}
