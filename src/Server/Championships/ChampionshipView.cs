/*
 * Gathers what the championship page shows: times, models, bonuses, rankings and waiting rewards.
 * Visit is more than a description, since it also pays late steps and exchanges spare materials
 * through the championship's bill. It then adds the period's terms and the current and previous
 * rankings, and reads the bill last. DescribePlaces needs the rules alone and serves a message of
 * its own.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Describes a championship for its page.</summary>
internal sealed class ChampionshipView(Player player, Championship championship)
{
    private readonly ChampionshipState state = championship.State;

    public static ChampionshipsRankConfigDataList DescribePlaces(ChampionshipRules rules) => new([.. rules.Places.Select((place, index) =>
    {
        // A range begins after the previous place's end, so Places must be sorted by To. Ends of
        // 1, 3 and 10 give "1", "2-3" and "4-10".
        var from = index == 0 ? 1 : rules.Places[index - 1].To + 1;
        var goods = ChampionshipPrizes.Describe(place.Boxes, place.Goods).Select(item => $"{item.itemId}_{item.itemNum}");
        return new ChampionshipsRankConfigData(index + 1, from == place.To ? $"{from}" : $"{from}-{place.To}", string.Join('|', goods));
    })]);

    /// <summary>The visit also pays what has waited for it.</summary>
    public ChampionshipsConfigData Visit()
    {
        var (round, period, now) = (championship.Round, championship.Period, player.Now);
        var packs = new ChampionshipPacks(player, championship);
        // PayLateSteps and ExchangeSpareMaterials act while this object is being filled. The
        // rewards for places are merely shown here and wait for their own claim.
        var data = new ChampionshipsConfigData
        {
            id = championship.Row.Id,
            resTimes = round.MillisecondsLeft(now),
            closeTime = round.NextStart.ToUnixTimeMilliseconds(),
            closeRemainderTime = round.IsRunning ? 0 : (long)(round.NextStart - now).TotalMilliseconds,
            openState = (int)round.State,
            settleAccountsStatus = championship.IsCounting ? 1 : 0,
            settleRestTime = championship.IsCounting ? (long)(period.End - now).TotalMilliseconds : 0,
            startActivityTime = round.StartTime,
            endActivityTime = round.EndTime,
            isScoreRedBool = round.IsRunning && championship.Tokens.Reached.Count > 0 ? 1 : 0,
            champShipModel = championship.Models,
            buySaleGiftFlag = packs.IsBought ? 1 : 0,
            unclaimedPack = packs.Unclaimed,
            tokenRewardList = championship.PayLateSteps(),
            goldNum = championship.ExchangeSpareMaterials(),
            rankRewardList = state.Places,
            modelList = championship.KitModels,
            curDays = player.Today - player.Days.Of(round.Start) + 1,
            roomId = period.Number,
        };
        DescribeTerms(data, championship.Terms);
        DescribeRanks(data);
        // Has to come after the payments above, or the totals would lack them.
        data.changeItemList = championship.Bill.Totals;
        return data;
    }

    private void DescribeTerms(ChampionshipsConfigData data, ChampionshipTerms terms)
    {
        (data.astrologyAdd, data.astrologyAddIndex) = (championship.Rules.SignBonus, terms.Sign);
        (data.propertyAdd, data.guardianCharList) = (terms.Favoured, terms.Guards);
    }

    private void DescribeRanks(ChampionshipsConfigData data)
    {
        var room = championship.Room();
        (data.champRankList, data.myRank) = (room.Describe(), room.Own);
        // Without a last room the previous ranking's fields keep their defaults.
        if (championship.LastRoom() is not { } last) return;

        (data.preRankList, data.preRoomId) = (last.Describe(), state.LastPeriod);
        (data.preRank, data.preScore) = (last.Own.rank, last.Own.score);
        // The number counts across rounds, so it is turned back into a day of its own round: with
        // two periods of three days per round, number 4 is the second period of round 2 and gives
        // day 4.
        data.preRankDays = ChampionshipPeriod.Find(player, state.LastPeriod).Day;
    }
}
