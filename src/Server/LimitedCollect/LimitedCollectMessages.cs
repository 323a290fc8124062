/*
 * Ties the limited collection to its messages, to the counting of obtained levels, and to the
 * start and close of a round. Each path builds a LimitedCollection, lets it work on the stored
 * note and calls Keep if it changed something. The three messages share Answer, which checks the
 * round and fills the reply with the whole state. Tokens are first credited as waiting, then
 * received, and only then count towards targets.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The limited collection: its state, receiving tokens and claiming targets.</summary>
internal sealed class LimitedCollectMessages() : ActivityMessages(ActivityOpenStateType.LimitedCollect), IActCounter
{
    protected override int TokenOf(Player player) => LimitedCollection.Token;

    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.LIMITED_COLLECT_GLOBAL_CONFIG, Read);
        routes.On(NetMessageId.LIMITED_COLLECT_GET_SCORE, Receive);
        routes.On(NetMessageId.LIMITED_COLLECT_GET_TASK_REWARD, Claim);
    }

    /// <summary>Credits newly obtained levels.</summary>
    public void Count(Player player, PlayerAct act, int amount, int subject)
    {
        // The subject of an ObtainModel act is the level's number; other acts and levels obtained
        // outside a running round earn nothing here.
        if (act != PlayerAct.ObtainModel || !RoundOf(player).IsRunning) return;

        var collection = new LimitedCollection(player);
        collection.Credit([subject]);
        collection.Keep();
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        var collection = new LimitedCollection(player);
        record.redPoint = round.IsRunning && collection.Waiting().Count + collection.Reached().Count > 0 ? 1 : 0;
        record.changeItemList = [player.Goods.Total(LimitedCollection.Token)];
    }

    /// <summary>
    /// A round starts with no tokens, and with the present piece gains as the baseline, so pieces
    /// gained earlier earn nothing in it.
    /// </summary>
    protected override void StartRound(Player player, Round round)
    {
        var collection = new LimitedCollection(player);
        collection.CountPieces();
        collection.Keep();
        player.Goods.Set(LimitedCollection.Token, 0);
    }

    protected override void CloseRound(Player player, int number)
    {
        // The closed round is looked up by its number, because the claims, the kit and the end of
        // the buffs must be those of that round and not of the present one.
        var collection = new LimitedCollection(player, Calendar.Find(player, Type, number));
        // Waiting tokens are received first, so that they still help to reach targets before the
        // unclaimed ones are paid.
        collection.Receive();
        var reached = collection.Reached();
        // There is no request to answer, so the reply that Pay writes into is thrown away.
        reached.ForEach(target => collection.Pay(target, new()));
        // Pay has already handled every kind of target; only the buffs are passed on to the
        // round's payout as well.
        RoundPayout.Add(player, Type, number, reached.FindAll(target => target.exchageType == LimitedCollectRewardType.Buff)
            .ConvertAll(buff => new SpringRewardItemData(0, buff.typeId, FestivalRewardType.Goods, buff.exchageBuffLevel)));
        collection.Keep();
    }

    private Reply<LimitedCollectConfigData> Read(Player player, LimitedCollectConfigReqData request) =>
        Answer(player, (_, _) => NetWorkErrorCode.OK);

    private Reply<LimitedCollectConfigData> Receive(Player player, LimitedCollectConfigReqData request) => Answer(player, (collection, _) =>
    {
        collection.Receive();
        return NetWorkErrorCode.OK;
    });

    private Reply<LimitedCollectConfigData> Claim(Player player, LimitedCollectGetRewardReqData request) =>
        Answer(player, (collection, reply) =>
    {
        // Reached leaves out claimed and unreached targets, so asking for one of those, or for an
        // unknown id, gives an empty list and RewardTaken. A request for all takes every reached
        // target.
        var targets = collection.Reached()
            .FindAll(target => request.type == LimitedCollectGetRewardReqData.All || target.id == request.taskId);
        targets.ForEach(target => collection.Pay(target, reply));
        return targets.Count > 0 ? NetWorkErrorCode.OK : InviteCode.RewardTaken;
    });

    private Reply<LimitedCollectConfigData> Answer(Player player, Func<LimitedCollection, LimitedCollectConfigData, int> work)
    {
        // A refusal undoes the request, so an ended round is left to be closed by the next question for the open states.
        var isRunning = Calendar.RoundOf(player, Type).IsRunning;
        if (isRunning) RoundOf(player);
        var (collection, reply) = (new LimitedCollection(player), new LimitedCollectConfigData());
        // Outside a running round the work is skipped, but the reply still describes the whole
        // state beside the error code.
        var code = isRunning ? work(collection, reply) : NetWorkErrorCode.GACHA_ACTIVITY_END;
        collection.Keep();
        return new(code, collection.Describe(reply));
    }
}
