/*
 * Binds the treasure hunt's requests to the hunt, its shop and its challenges, and reports the
 * hunt's state for the activity list. Map hands each message to the private On, which looks up the
 * round, builds a fresh TreasureHunt for the request, enters it, runs the given answer and stores
 * the result. The lambdas in Map therefore hold only the step that is special to a message, and
 * can count on a running round and an entered hunt.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The treasure hunt's messages. The server works out the floor by itself, whatever changes the game lists.</summary>
internal sealed class TreasureHuntMessages() : ActivityMessages(ActivityOpenStateType.TreasureHunt)
{
    public override void Map(MessageRoutes routes)
    {
        On<TreasureHuntConfigReqData, TreasureHuntConfigData>(routes, NetMessageId.TREASURE_HUNT_QUERY_DATA, (hunt, _) => hunt.Visit());
        On<TreasureHuntOpenCaseReqData, TreasureHuntConfigData>(
            routes, NetMessageId.TREASURE_HUNT_OPEN_CASE, (hunt, request) => hunt.Use(request.useType, request.pos));
        On<TreasureHuntGetRewardReqData, TreasureHuntConfigData>(
            routes, NetMessageId.TREASURE_HUNT_GET_CASE_REWARD, (hunt, request) => hunt.Take(request.pos));
        On<TreasureHuntNextFloorReqData, TreasureHuntConfigData>(
            routes, NetMessageId.TREASURE_HUNT_NEXT_FLOOR, (hunt, request) => hunt.Leave(request.curFloorId));
        // Find gives null when the cell has no challenge to offer; the reply is then
        // INVALID_PARAM. The next two routes work the same way.
        On<TreasureHuntGetChallengeLevelReqData, TreasureHuntChallengeLevelData>(
            routes, NetMessageId.TREASURE_HUNT_START_CHALLENGE,
            (hunt, request) => TreasureHuntChallenge.Find(hunt, request.pos)?.Describe() ?? NotThere<TreasureHuntChallengeLevelData>());
        On<TreasureHuntCostPowerReqData, TreasureHuntCostPowerData>(
            routes, NetMessageId.TREASURE_HUNT_COST_POWER,
            (hunt, request) => TreasureHuntChallenge.Find(hunt, request.pos)?.Start() ?? NotThere<TreasureHuntCostPowerData>());
        On<TreasureHuntReqChallengeLevel, TreasureHuntChallengeLevelFinishData>(
            routes, NetMessageId.TREASURE_HUNT_LEVEL_CHALLENGE,
            (hunt, request) => TreasureHuntChallenge.Find(hunt, request.pos)?.Book(request)
                ?? NotThere<TreasureHuntChallengeLevelFinishData>());
        On<SelectShopReqData, SelectShopData>(routes, NetMessageId.TREASURE_HUNT_SELECT_SHOP, (hunt, _) => hunt.Shop.Describe());
        On<BuyShopReqData, SelectShopData>(
            routes, NetMessageId.TREASURE_HUNT_BUY_SHOP, (hunt, request) => hunt.Shop.Trade(request.id));
        On<TreasureHuntBuyCasePropReqData, TreasureHuntBuyCasePropData>(
            routes, NetMessageId.TREASURE_HUNT_BUY_CASEPROP, (hunt, request) => hunt.Shop.Buy(request.propsId, request.propsSum));
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        // Built without Enter or Keep, so listing the activities neither enters the player nor
        // stores the hunt here.
        var hunt = new TreasureHunt(player, round);
        record.isFinish = hunt.IsFinished ? 1 : 0;
        record.redPoint = round.IsRunning && !hunt.IsFinished && hunt.HasEnergy ? 1 : 0;
    }

    private static Reply<T> NotThere<T>() => NetWorkErrorCode.INVALID_PARAM;

    /// <summary>Works on the player's hunt and stores it. A refusal undoes the work, but not the energy that has come back.</summary>
    private void On<TRequest, TData>(MessageRoutes routes, int message, Func<TreasureHunt, TRequest, Reply<TData>> answer)
        where TData : class => routes.On(message, (Player player, TRequest request) =>
    {
        var round = RoundOf(player);
        // Checked before the hunt is built, so a request after the end changes nothing.
        if (!round.IsRunning) return NetWorkErrorCode.GACHA_ACTIVITY_END;

        var hunt = new TreasureHunt(player, round);
        hunt.Enter();
        // The order matters: what Enter did is stored and made lasting by KeepSoFar before the
        // answer runs, so a refusal falls back to this point. The second Keep stores what the
        // answer changed.
        hunt.Keep();
        player.Data.KeepSoFar();
        var reply = answer(hunt, request);
        hunt.Keep();
        return reply;
    });
}
