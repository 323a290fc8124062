/*
 * Answers the requests for the arena's state, tickets, matches, battles and weekly reward. Each
 * handler builds an Arena for the player, lets it or a helper such as ArenaBattle or ArenaWeekEnds
 * do the work, and has ArenaView describe most of the outcome. Handlers that change the match or
 * take the weekly reward call arena.Keep before they reply, while refusals mostly return earlier.
 * A match must be waiting before a skip card can be used or a battle fought.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The arena's season, its battles and the rewards of a week.</summary>
internal sealed class ArenaMessages : IMessages
{
    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.ARENA_STATE_MESSAGE, (Player player) => Ok(ArenaView.State(new Arena(player))));
        routes.On(NetMessageId.ARENA_GLOABLE_MESSAGE, Read);
        routes.On(NetMessageId.ARENA_REQUEST_BYBATTLETICKET_MESSAGE, BuyTicket);
        routes.On(NetMessageId.ARENA_MATCH_OPPONENT_MESSAGE, Match);
        routes.On(NetMessageId.ARENA_REFRESH_OPPONENT_MESSAGE, ChangeOpponent);
        routes.On(NetMessageId.USE_PACK_ITEM, UseSkipCard);
        routes.On(NetMessageId.ARENA_BATTLE_RESULT_MESSAGE, (Player player) => new ArenaBattle(new Arena(player)).Fight());
        routes.On(NetMessageId.ARENA_RESULT_RESULT_MESSAGE, TakeWeekReward);
        routes.AtProfile(AddRank);
    }

    /// <summary>
    /// Turns plain data into a Reply through the implicit conversion, so that the lambda in Map has
    /// a Reply as its return type.
    /// </summary>
    private static Reply<T> Ok<T>(T data) => data;

    /// <summary>Adds the best rank of this season and the last; residents have that of their week.</summary>
    private static void AddRank(Player viewed, OtherPlayerDataMsgData card)
    {
        var state = viewed.Note<ArenaState>(Arena.Name);
        var place = ArenaList.Of(viewed, ArenaWeek.Now(viewed)).Of(viewed.UserId);
        // Somebody without a place in this week's list counts as rank 0 here, so the stored best
        // rank decides.
        var rank = place is null ? 0 : new ArenaRanks(viewed).Of(place.Score);
        var best = Math.Max(rank, state.BestRank());
        card.cardList.Add(new() { type = AchievementCardType.ArenaTier, curNum = best });
    }

    private static Reply<ArenaGloableMessageData> Read(Player player)
    {
        var arena = new Arena(player);
        // Goes before the view is built, so that the view is made from the arena after the likes
        // were taken.
        ArenaWeekEnds.TakeLikes(arena);
        return ArenaView.Of(arena);
    }

    private static IReply BuyTicket(Player player)
    {
        var (arena, bill) = (new Arena(player), new Bill(player));
        var code = arena.Tickets.Buy(bill);
        // A shortage has a reply of its own, made by the bill. Any other code, a refusal included,
        // is sent along with the current tickets and diamonds.
        if (code == NetWorkErrorCode.USER_RESOURCE_NOTENOUGH) return bill.Shortage;
        return new Reply<ArenaBuyChallengeCountData>(
            code, new() { arenaResource = ArenaView.Resource(arena), diamond = player.Goods.Count(Goods.Diamond) });
    }

    private static Reply<ArenaMatchData> Match(Player player, ArenaMatchRequest request)
    {
        var arena = new Arena(player);
        // Must be read before arena.Match is called, because afterwards a newly found match could
        // not be told from one that was already waiting.
        var isOld = arena.State.Match is not null;
        // The pattern binds the code only if it is not OK; such a code is returned at once,
        // without arena.Keep.
        if (arena.Match(request.guide) is not NetWorkErrorCode.OK and var code) return code;

        arena.Keep();
        return ArenaView.Match(arena, isOld);
    }

    private static IReply ChangeOpponent(Player player)
    {
        var (arena, bill) = (new Arena(player), new Bill(player));
        var code = arena.ChangeOpponent(bill);
        if (code == NetWorkErrorCode.USER_RESOURCE_NOTENOUGH) return bill.Shortage;

        arena.Keep();
        var match = arena.State.Match;
        // A refusal other than a shortage gets here too, possibly with no match waiting; the
        // opponent is then null and the changes are 0.
        return new Reply<ArenaSwitchOpponentData>(code, new() { opponent = match?.Opponent, switchOpponentTime = match?.Changes ?? 0 });
    }

    /// <summary>A card that was spent on the waiting battle is not taken again.</summary>
    private static Reply<UsePackItemData> UseSkipCard(Player player, UsePackItemRequest request)
    {
        var arena = new Arena(player);
        if (request is not { useItemId: Arena.SkipCard, useNum: 1 }) return NetWorkErrorCode.INVALID_PARAM;
        if (arena.State.Match is not { } match || arena.Status != ArenaStatus.OPENING) return NetWorkErrorCode.ARENA_END;
        // The flag is tested first, so Spend isn't called for a battle that already has its card,
        // and a repeated request succeeds at no cost. The checks above come before it, so no card
        // is spent without a match in an open arena.
        if (!match.HasSkipCard && !player.Goods.Spend(Arena.SkipCard, 1)) return NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH;

        match.HasSkipCard = true;
        arena.Keep();
        return new UsePackItemData { useItemId = Arena.SkipCard, changeItemList = [arena.SkipCards] };
    }

    /// <summary>The game adds the team itself; the counts are those with it.</summary>
    private static IReply TakeWeekReward(Player player)
    {
        var arena = new Arena(player);
        // Null means that there is no reward to take. The refusal still carries the player's
        // counts of coins and both tokens, in a reply of another type, which is why the method
        // returns IReply.
        if (ArenaWeekEnds.TakeReward(arena, arena.LastWeek) is not { } team)
        {
            return new Reply<List<GoodsSynInitItem>>(NetWorkErrorCode.Arnea_WEEK_REWARDED,
            [
                .. new[] { Goods.Coin, Arena.Token, Arena.Token2 }
                    .Select(type => new GoodsSynInitItem { type = type, values = player.Goods.Count(type) }),
            ]);
        }

        arena.Keep();
        return new Reply<ArenaWeekRewardResponseData>(NetWorkErrorCode.OK, new()
        {
            goodsTeamConfigId = team,
            diamond = player.Goods.Count(Goods.Diamond),
            token = player.Goods.Count(Arena.Token),
            token2 = player.Goods.Count(Arena.Token2),
        });
    }
}
