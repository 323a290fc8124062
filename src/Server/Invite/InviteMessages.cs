/*
 * Answers the three invite messages and sets the red point of the invite activity. The handlers
 * take the round from RoundOf and leave the facts to a fresh Invitations object. Read answers in
 * any state of the round and reports that state, while Bind and Claim first insist on a running
 * round.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Invitations: binding a friend's code and the rewards of both. They outlast the rounds, so each is paid once for ever.</summary>
internal sealed class InviteMessages() : ActivityMessages(ActivityOpenStateType.Invite)
{
    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.INVITE_GET_TASK_REWARD_LIST, Read);
        routes.On(NetMessageId.INVITE_BIND_CODE, Bind);
        routes.On(NetMessageId.INVITE_GET_REWARD, Claim);
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request) =>
        record.redPoint = new Invitations(player).Tasks().Exists(task => task.isReceive == InviteTaskData.CanClaim) ? 1 : 0;

    /// <summary>
    /// The first matching reason wins. AlreadyBound has to come first because Bind treats it
    /// differently from the other refusals. Mutual keeps two players from being each other's
    /// inviter.
    /// </summary>
    private static int Refusal(Player player, Invitations invitations, int friend) =>
        invitations.Inviter != 0 ? InviteCode.AlreadyBound
        : friend == 0 ? InviteCode.UnknownCode
        : friend == player.UserId ? InviteCode.OwnCode
        : invitations.InviterOf(friend) == player.UserId ? InviteCode.Mutual
        : !invitations.IsNewPlayer ? InviteCode.NotAllowed
        : NetWorkErrorCode.OK;

    private Reply<ResInviteTaskData> Read(Player player, ReqGetInviteTaskList request)
    {
        var (round, own) = (RoundOf(player), new Invitations(player));
        return new ResInviteTaskData(
            own.Tasks(ofBinding: false), own.Tasks(ofBinding: true), own.Inviter, own.InvitedBy(player.UserId).Count, own.InviterName,
            own.OwnCode(), (int)round.State, round.StartTime, round.EndTime, round.MillisecondsLeft(player.Now));
    }

    private Reply<ResBindData> Bind(Player player, ReqBindCode request)
    {
        if (!RoundOf(player).IsRunning) return InviteCode.Ended;

        var own = new Invitations(player);
        var friend = own.OwnerOf(request.codeid.Trim());
        var code = Refusal(player, own, friend);
        // A player who is already bound gets the AlreadyBound code together with the tasks and the
        // inviter; the other refusals return their code alone.
        if (code == NetWorkErrorCode.OK) own.Bind(friend);
        else if (code != InviteCode.AlreadyBound) return code;

        return new(code,
            new(own.Tasks(ofBinding: false), own.Tasks(ofBinding: true), own.Inviter, own.InviterName, own.InvitedBy(own.Inviter).Count));
    }

    private Reply<ResGetInviteData> Claim(Player player, ReqGetInviteReward request)
    {
        if (!RoundOf(player).IsRunning) return InviteCode.Ended;
        // An unknown id and an unreached task are refused here. A claimed task passes, so that it
        // can be answered with RewardTaken below.
        if (new Invitations(player).Tasks().Find(each => each.id == request.id) is not { isReceive: not InviteTaskData.NotReached } task)
            return InviteCode.NotAllowed;

        // The mark decides whether anything is paid. On a repeated claim the same goods are
        // listed, but 0 of each is added.
        var isNew = player.Marks.Make(Invitations.MarkOf(task.id));
        var goods = task.RewardGoods();
        var counts = goods.ConvertAll(item =>
            new CBagItem { itemId = item.itemId, itemNum = player.Goods.Add(item.itemId, isNew ? item.itemNum : 0) });
        Unlocks.GrantLevel(player, task.taskRewardModel);
        return new(isNew ? NetWorkErrorCode.OK : InviteCode.RewardTaken, new(goods, counts, task.taskRewardModel, task.id));
    }
}
