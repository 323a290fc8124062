/*
 * Connects the championship messages to the classes that answer them, and fills the championship's
 * entry in the list of activities. Map registers each message through On, which checks the round,
 * builds a Championship for the request, opens it, runs the answer and keeps the result. Handlers
 * therefore share no object between requests; what lasts goes through Open and Keep. Messages
 * without alsoAfterwards are refused once the round stops running.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The championships' messages.</summary>
internal sealed class ChampionshipMessages() : ActivityMessages(ActivityOpenStateType.Championships)
{
    public override void Map(MessageRoutes routes)
    {
        On(routes, NetMessageId.CHAMPSHIP_GLOBAL_CONFIG, (ChampionshipsConfigReq _, Championship championship, Player player) =>
            Ok(new ChampionshipView(player, championship).Visit()), alsoAfterwards: true);
        On(routes, NetMessageId.CHAMPSHIP_CHALLENGE_LEVEL, (ChampionshipsLevelReq request, Championship championship, Player player) =>
            new ChampionshipLevel(player, championship).Start(request.levelId));
        On(routes, NetMessageId.CHAMPSHIP_CHALLENGE_RESULT,
            (ChampionshipsReqChallengeLevelReq request, Championship championship, Player player) =>
                new ChampionshipLevel(player, championship).Finish(request));
        On(routes, NetMessageId.CHAMPSHIP_QUERY_TOKEN, (ChampionshipsReq _, Championship championship, Player _) =>
            Ok(championship.Tokens.Describe(new ChampionshipsTokenData())));
        // Steps can be claimed while the round runs. Those left over are paid by a later visit,
        // which is why the page's message is also answered afterwards.
        On(routes, NetMessageId.CHAMPSHIP_TOKEN_REWARD, (ChampionshipsTokenRewardReq request, Championship championship, Player _) =>
            championship.Tokens.Claim(request.id));
        On(routes, NetMessageId.CHAMPSHIP_RANK_CONFIG, (ChampionshipsReq _, Championship championship, Player _) =>
            Ok(ChampionshipView.DescribePlaces(championship.Rules)), alsoAfterwards: true);
        // Arguments are evaluated from left to right, so the bill's totals are read after
        // PayPlaces has run.
        On(routes, NetMessageId.CHAMPSHIP_RECEIVE_RANK_REWARD, (ChampionshipsReq _, Championship championship, Player _) =>
            Ok(new ChampionshipsRankRewardData(championship.PayPlaces(), championship.Bill.Totals)), alsoAfterwards: true);
        On(routes, NetMessageId.CHAMPSHIP_PIECE_EXCHANGE, (ChampionshipsLevelReq request, Championship championship, Player player) =>
            new ChampionshipExchange(player, championship).Take(request.levelId), alsoAfterwards: true);
        On(routes, NetMessageId.CHAMPSHIP_QUERY_SALEGIFT, (ChampionshipsReq _, Championship championship, Player player) =>
            Ok(new ChampionshipPacks(player, championship).Describe()));
        // A pack bought in the last days can still be claimed after them: its models are looked up
        // by the time of the receipt, not by the current period.
        On(routes, NetMessageId.CHAMPSHIP_SALEGIFT_REWARD,
            (ChampionshipsSaleGiftRewardReq request, Championship championship, Player player) =>
                new ChampionshipPacks(player, championship).Claim(request), alsoAfterwards: true);
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        if (round.Number < 1) return;

        // This championship is just read for the entry: neither Open nor Keep is called on it.
        var championship = new Championship(player, round);
        record.activityId = championship.Row.Id;
        record.closeTime = round.NextStart.ToUnixTimeMilliseconds();
        record.redPoint = championship.HasReward ? 1 : 0;
    }

    /// <summary>
    /// Lets the compiler infer TData in On: inference doesn't look through the conversion from
    /// plain data to a Reply.
    /// </summary>
    private static Reply<T> Ok<T>(T data) => data;

    /// <param name="alsoAfterwards">Answered in the closing days, too.</param>
    private void On<TRequest, TData>(
        MessageRoutes routes, int message, Func<TRequest, Championship, Player, Reply<TData>> answer, bool alsoAfterwards = false) =>
        routes.On(message, Reply<TData> (Player player, TRequest request) =>
        {
            var round = RoundOf(player);
            // A round number below 1 refuses even the messages that are answered afterwards.
            if (round.Number < 1 || (!round.IsRunning && !alsoAfterwards))
                return NetWorkErrorCode.GACHA_ACTIVITY_END;

            var championship = new Championship(player, round);
            championship.Open();
            // Keep follows error replies too, so whatever an answer changed before it returned an
            // error is handed to Keep as well.
            var reply = answer(request, championship, player);
            championship.Keep();
            return reply;
        });
}
