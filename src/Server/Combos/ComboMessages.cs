/*
 * Routes the combo challenge's requests to handlers that work on a ComboChallenge made for the
 * player and the round. WhileOpen answers ACTEND_ERROR unless the round is running, and otherwise
 * passes on to Work, which runs the handler's step and then stores the challenge. Actions that
 * answer with the whole ComboRecord go through Change first, which calls WhileOpen. Finish and
 * TakeGift call Work directly, so the end of a round does not stop them. Describe stands apart
 * from this path and only sets the red point.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The combo challenge's messages. The result of a run that was paid for counts after the end of its round, too.</summary>
internal sealed class ComboMessages() : ActivityMessages(ActivityOpenStateType.CombosPop)
{
    public override void Map(MessageRoutes routes)
    {
        // Asks for no change, yet takes the same path as the actions: the answer is the whole
        // record, or ACTEND_ERROR outside a running round.
        OnState(NetMessageId.COMBOSPOP_GLOBAL_CONFIG, _ => NetWorkErrorCode.OK);
        OnState(NetMessageId.COMBOSPOP_EXCHANGELEVEL_CONFIG, challenge => challenge.Exchange());
        OnState(NetMessageId.COMBOSPOP_GIVEUP_CONFIG, challenge => challenge.GiveUp());
        OnState(NetMessageId.COMBOSPOP_BUYCOMONONPACK_CONFIG, challenge => challenge.BuyPack());
        OnState(NetMessageId.COMBOSPOP_EXCHANGECOIN_CONFIG, challenge => challenge.SellLeftovers());
        // Registered apart from OnState, which drops the request, because BuyMissing needs its
        // currencyType.
        routes.On(NetMessageId.COMBOSPOP_BUYPOPITEMS_CONFIG, (Player player, CombosPopBuyPopsReqData request) =>
            Change(player, challenge => challenge.BuyMissing(request.currencyType)));
        routes.On(NetMessageId.COMBOSPOP_COMONONPACK_CONFIG, DescribePack);
        routes.On(NetMessageId.COMBOSPOP_CHALLENGES_CONFIG, Draw);
        routes.On(NetMessageId.COMBOSPOP_CHANGETICKET_CONFIG, Enter);
        routes.On(NetMessageId.COMBOSPOP_RESULTSSYNC_CONFIG, Finish);
        routes.On(NetMessageId.COMBOSPOP_GETGIFTBAG_CONFIG, TakeGift);
        routes.On(NetMessageId.COMBOSPOP_AD_GETSTAR, TakeVideoStars);

        void OnState(int message, Func<ComboChallenge, int> change) =>
            routes.On(message, (Player player, CombosPopReqData _) => Change(player, change));
    }

    /// <summary>
    /// IsRunning is tested first, so no challenge is built for a round that is not running. Keep is
    /// not called, so this stores nothing.
    /// </summary>
    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request) =>
        record.redPoint = round.IsRunning && ComboRecord.HasSomethingToDo(new ComboChallenge(player, round)) ? 1 : 0;

    /// <summary>Works on the player's challenge and stores it; a refusal undoes both.</summary>
    private static Reply<T> Work<T>(Player player, Round round, Func<ComboChallenge, Reply<T>> work)
    {
        var challenge = new ComboChallenge(player, round);
        var reply = work(challenge);
        // Must follow work, to store what it changed; an exception from work skips it.
        challenge.Keep();
        return reply;
    }

    private Reply<T> WhileOpen<T>(Player player, Func<ComboChallenge, Reply<T>> work) =>
        RoundOf(player) is { IsRunning: true } round ? Work(player, round, work) : NetWorkErrorCode.ACTEND_ERROR;

    /// <summary>
    /// The record is built after the change, so its counts already show it. Any code but OK becomes
    /// the reply in its place.
    /// </summary>
    private Reply<CombosPopGlobalData> Change(Player player, Func<ComboChallenge, int> change) =>
        WhileOpen<CombosPopGlobalData>(player, challenge => change(challenge) is var code and not NetWorkErrorCode.OK
            ? code
            : ComboRecord.Of(player, challenge));

    private Reply<CombosPopComonOnPackData> DescribePack(Player player, CombosPopReqData request) =>
        WhileOpen<CombosPopComonOnPackData>(player, challenge =>
            new CombosPopComonOnPackData(challenge.Rules.Pack.ToList(), challenge.Rules.PackPrice));

    private Reply<CombosPopChallengesData> Draw(Player player, CombosPopReqData request) =>
        WhileOpen<CombosPopChallengesData>(player, challenge => challenge.Draw());

    /// <summary>An entry that is still open counts only once for the tasks.</summary>
    private Reply<CombosPopChangeTicketData> Enter(Player player, CombosPopReqData request)
    {
        var isNew = false;
        var reply = WhileOpen<CombosPopChangeTicketData>(player, challenge =>
        {
            // Must be read before Enter, which can change the state: afterwards a new entry could
            // not be told from one that was already open.
            isNew = !challenge.State.IsEntryOpen;
            var code = challenge.Enter();
            return code == NetWorkErrorCode.OK ? new CombosPopChangeTicketData(player.Goods.Count(Goods.Diamond)) : code;
        });
        // When the round is closed the lambda does not run and isNew stays false; the code rules
        // out an entry that was refused.
        if (isNew && reply.Code == NetWorkErrorCode.OK) player.Did(PlayerAct.EnterComboChallenge);
        return reply;
    }

    /// <summary>
    /// A null from the challenge's Finish means that there is no result to give, and becomes
    /// COMBOS_NOTCHALLENGETIMES.
    /// </summary>
    private Reply<CombosPopResultsSyncData> Finish(Player player, CombosPopResultsReqData sent) =>
        Work<CombosPopResultsSyncData>(player, RoundOf(player), challenge =>
            challenge.Finish(sent) is { } result ? result : NetWorkErrorCode.COMBOS_NOTCHALLENGETIMES);

    private Reply<CombosPopGetGiftBagData> TakeGift(Player player, CombosPopGetGiftBagReqData request) =>
        Work<CombosPopGetGiftBagData>(player, RoundOf(player), challenge =>
        {
            // Taken before TakeGift, as the stored result lasts only until its gift is settled.
            // Without a result the list is empty.
            var gift = challenge.State.Result?.giftData.giftReward ?? [];
            var code = challenge.TakeGift(request.giftType);
            // Read after TakeGift, so that the answer shows the counts as it left them. A code
            // other than OK also goes out inside this data, with the counts beside it.
            var items = challenge.Items;
            return new CombosPopGetGiftBagData
            {
                code = code,
                popsItem = request.giftType == CombosGiftType.None ? [] : gift,
                coin = player.Goods.Count(Goods.Coin),
                diamond = player.Goods.Count(Goods.Diamond),
                giftType = request.giftType,
                star = items.Stars,
                heart = items.Hearts,
                like = items.Likes,
            };
        });

    private Reply<object> TakeVideoStars(Player player, CombosPopAdGetStarReqData request) => WhileOpen<object>(player, challenge =>
    {
        var bill = new Bill(player);
        // Comes before the payment, so that a player with no videos left pays nothing.
        if (challenge.VideosLeft == 0) return NetWorkErrorCode.COMBOS_NO_VIDEO_LEFT;
        if (!bill.PayForVideo(request.costAds)) return bill.Shortage;

        // Must precede the answer, which reads the videos left and the stars as they are after
        // this one.
        challenge.TakeVideoStars();
        return new CombosPopAdGetStarData
        {
            adsFreeTimes = challenge.VideosLeft,
            starNum = challenge.Items.Stars,
            rewardStar = challenge.Rules.StarsPerVideo,
            changeItemList = bill.Totals,
        };
    });
}
