/*
 * Gives a gift for each day of a week-long round and lets one request collect all the days missed
 * so far. Fill works out two day numbers, the last one that may be signed and the last one that
 * was; Describe, Read and Sign all rely on it. The signed days are stored as a counter for each
 * round number, so a new round starts from 0.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A week of gifts between two festivals. A missed day can be signed later.</summary>
internal sealed class AnniversarySignMessages() : ActivityMessages(ActivityOpenStateType.AnniversarySign)
{
    private const int Week = 1;
    private const string LastDay = "week of gifts";

    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.ANNIVERSARY_GET_SIGN_DATA, Read);
        routes.On(NetMessageId.ANNIVERSARY_SIGN_DATA, Sign);
    }

    /// <summary>The game asks again at midnight, when the next gift waits.</summary>
    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        if (!round.IsRunning) return;

        record.redPoint = Fill(player, round, new AnniversaryGetSignData()).CanSign ? 1 : 0;
        // Takes the earlier of the two times, so a change that was already due before midnight is
        // kept.
        record.changeTime = Math.Min(record.changeTime, player.Days.Midnight(player.Now).ToUnixTimeMilliseconds());
    }

    /// <summary>
    /// Generic so that the question and the signing fill their different replies by the same rule.
    /// </summary>
    private static T Fill<T>(Player player, Round round, T state)
        where T : AnniversaryGetSignData
    {
        state.configId = Week;
        // Days count from 1: a round that began on day 100 allows 3 on day 102. The cap keeps a
        // longer round from going past the last gift.
        state.canSignDay = Math.Min(player.Today - player.Days.Of(round.Start) + 1, AnniversaryGetSignData.Days);
        state.lastSignDay = PurchaseCount.Read(player, LastDay, round.Number);
        return state;
    }

    private Reply<AnniversaryGetSignData> Read(Player player)
    {
        var round = RoundOf(player);
        return round.IsRunning ? Fill(player, round, new AnniversaryGetSignData()) : NetWorkErrorCode.GACHA_ACTIVITY_END;
    }

    private Reply<AnniversarySignData> Sign(Player player)
    {
        var round = RoundOf(player);
        if (!round.IsRunning) return NetWorkErrorCode.GACHA_ACTIVITY_END;

        var reply = Fill(player, round, new AnniversarySignData());
        if (!reply.CanSign) return NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR;

        // Takes the days after the last signed one up to today: with 2 signed and 5 allowed, these
        // are 3, 4 and 5.
        reply.rewardIDS = [.. player.Tables.Rows<SevenDaysSignIn_SevenDaysSignInRewardItems>()
            .Where(day => day.EventId == Week && day.Id > reply.lastSignDay && day.Id <= reply.canSignDay)
            .Select(day => day.RewardID)];
        reply.changeItemList = StoreGoods.Add(player, [.. reply.rewardIDS.SelectMany(team => StoreGoods.Team(player, team))]);
        // Adds one to the stored counter for each day paid and brings the reply's lastSignDay up
        // to canSignDay. It has to follow the choice of rewards, which would find no days left
        // afterwards.
        for (; reply.lastSignDay < reply.canSignDay; reply.lastSignDay++) PurchaseCount.Add(player, LastDay, round.Number);
        return reply;
    }
}
