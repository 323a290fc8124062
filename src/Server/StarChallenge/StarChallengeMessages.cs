/*
 * Connects the star challenge to the game's messages, the login, the activity list and the start
 * of a round. Requests go through Answer, which builds a StarChallenge for the current round, runs
 * the work if the round allows it and keeps the result. Change is the short form for work that
 * yields only a code. Use does the same without a reply and without asking whether the round is
 * running.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The star challenge's messages. Every reply carries the time and the goods.</summary>
internal sealed class StarChallengeMessages() : ActivityMessages(ActivityOpenStateType.ChallengeStar), IActCounter
{
    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.CHALLENGESTAR_GLOBAL_CONFIG, (Player player, ChallengeStarConfigReqData request) =>
            Change(player, challenge => challenge.Visit(request.levelModleList), new ChallengeStarConfigData()));
        routes.On(NetMessageId.CHALLENGESTAR_LIGHTUP_LEVEL, (Player player, ChallengeStarOpenGridReq request) =>
            Change(player, challenge => challenge.LightByCard(request.floorId, request.poolId), new ChallengeStarConfigData()));
        routes.On(NetMessageId.CHALLENGESTAR_UPDATE_LEVEL, (Player player, ChallengeStarUpdataLevelReq request) =>
            Change(player, challenge => challenge.Close(request), new ChallengeStarUpdataLevelData { closeType = request.closeType }));
        routes.On(NetMessageId.CHALLENGESTAR_WATCHAD_ADDTIME, (Player player, ChallengeStarLookAdReq request) =>
            Answer(player, challenge => challenge.TakeVideoSeconds(request)));
        routes.On(NetMessageId.CHALLENGESTAR_TASK_LIST, (Player player, ChallengeStarTaskListReq _) =>
            Answer(player, challenge => challenge.ListTasks()));
        routes.On(NetMessageId.CHALLENGESTAR_TASK_REWARD, (Player player, ChallengeStarReceiveTaskReq request) =>
            Answer(player, challenge => challenge.ClaimTask(request.id)));
        // A pack is paid for, so it can still be claimed when the round is over.
        routes.On(NetMessageId.CHALLENGESTAR_BUY_PROPS_GIFT, (Player player, ChallengeStarBuyPropsGiftReq request) =>
            Answer(player, challenge => challenge.ClaimPack(request), alsoAfterTheRound: true));
        routes.AtLogin((player, _, _) => Use(player, challenge => challenge.GivePaidPacks()));
    }

    /// <summary>
    /// The subject plays no part in the tasks; only the act and its amount are passed on.
    /// </summary>
    public void Count(Player player, PlayerAct act, int amount, int subject) => StarTasks.Count(player, act, amount);

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        // Without a numbered round there are no floors to settle or show, and the record stays as
        // it came.
        if (round.Number < 1) return;

        Use(player, challenge =>
        {
            // Settling can light a star and change the time, so it precedes the goods, models and
            // marks read below.
            challenge.Settle(request);
            (record.changeItemList, record.starModels) = (challenge.Totals, challenge.Models);
            record.isFinish = challenge.IsFinished ? 1 : 0;
            record.redPoint = round.IsRunning && challenge.WantsAttention ? 1 : 0;
        });
    }

    /// <summary>
    /// Uses the round that was handed in and keeps the challenge itself, as the dealt floors would
    /// otherwise not be stored.
    /// </summary>
    protected override void StartRound(Player player, Round round)
    {
        var challenge = new StarChallenge(player, round);
        challenge.Start();
        challenge.Keep();
    }

    private void Use(Player player, Action<StarChallenge> work)
    {
        var challenge = new StarChallenge(player, RoundOf(player));
        work(challenge);
        challenge.Keep();
    }

    /// <summary>
    /// The change runs while the arguments of Reply are evaluated, so the reply already shows its
    /// effect.
    /// </summary>
    private Reply<object> Change<T>(Player player, Func<StarChallenge, int> change, T data)
        where T : ChallengeStarState => Answer(player, challenge => challenge.Reply(change(challenge), data));

    private Reply<object> Answer(Player player, Func<StarChallenge, Reply<object>> work, bool alsoAfterTheRound = false)
    {
        var round = RoundOf(player);
        var challenge = new StarChallenge(player, round);
        // What the constructor gave, such as a new day's seconds, is kept before the work starts
        // and does not hang on its outcome. The second Keep stores what the work changed.
        challenge.Keep();
        player.Data.KeepSoFar();
        var reply = round.IsRunning || alsoAfterTheRound
            ? work(challenge)
            : challenge.Reply(NetWorkErrorCode.GACHA_ACTIVITY_END, new ChallengeStarState());
        challenge.Keep();
        return reply;
    }
}
