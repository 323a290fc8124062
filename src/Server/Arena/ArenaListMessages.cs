/*
 * Answers the requests around the arena's rank lists: pages of the running and the last counted
 * week, likes, the prize for last week, and hints for the weekly theme. Each handler builds its
 * own Arena or week from the player, so nothing is shared between requests. The lists are
 * described by ArenaRows, and prizes are settled by ArenaWeekEnds, after which TakePrize calls
 * arena.Keep.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The arena's rank lists, likes and winners' prizes, and its advice on winning.</summary>
internal sealed class ArenaListMessages : IMessages
{
    private const int GardenTip = 2;

    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.ARENA_RANKLIST_MESSAGE, ReadList);
        routes.On(NetMessageId.ARENA_NEW_LAST_SEASON_RANKLIST_MESSAGE, ReadLastList);
        routes.On(NetMessageId.ARENA_LIKE, (Player player, ArenaLikeReqData request) => new ArenaLikes(new Arena(player)).Give(request));
        routes.On(NetMessageId.ARENA_GET_LAST_RANK_REWARD, TakePrize);
        routes.On(NetMessageId.ARENA_SUCCESS_TIP, Advise);
        routes.On(NetMessageId.ARENA_CHANGE_MODEL, SuggestKits);
    }

    private static Reply<ArenaRankContentData> ReadList(Player player, ArenaRankPageRequest request)
    {
        var (arena, last) = (new Arena(player), ArenaWeek.LastCounted(player));
        // Steps count from 0 inside and from 1 in the reply, so step 0 is sent as 1. Without a
        // counted week the sum is null and becomes 0, as do the status and the season.
        return new ArenaRankContentData
        {
            rankList = ArenaRows.Page(player, ArenaList.Of(player, arena.Week), request.start, request.end),
            preRankStaus = last is null ? 0 : 1,
            preRankSeasonId = last?.Season ?? 0,
            preRankStepId = last?.Step + 1 ?? 0,
        };
    }

    private static Reply<ArenaLastRankData> ReadLastList(Player player, ArenaLastRankPageRequest request)
    {
        var arena = new Arena(player);
        // Before any week has been counted there is no list to page, so the reply carries just the
        // likes left.
        if (ArenaWeek.LastCounted(player) is not { } week) return new ArenaLastRankData { leftLikeNum = new ArenaLikes(arena).Left };

        return new ArenaLastRankData
        {
            rankDataList = ArenaRows.Page(player, ArenaList.Of(player, week), request.start, request.end),
            seasonId = week.Season,
            stepId = week.Step + 1,
            leftLikeNum = new ArenaLikes(arena).Left,
            totalLike = ProfileState.Of(player).Likes,
        };
    }

    private static Reply<ArenaLastRankRewardData> TakePrize(Player player)
    {
        var arena = new Arena(player);
        // The pattern asks for at least one item, so null and an empty list are both answered as
        // already rewarded, and arena.Keep is not reached.
        if (ArenaWeekEnds.TakePrize(arena, arena.LastWeek) is not [_, ..] totals) return NetWorkErrorCode.Arnea_WEEK_REWARDED;

        arena.Keep();
        return new ArenaLastRankRewardData { changeItemList = totals };
    }

    /// <summary>Only of the garden does the game not know what it adds this week.</summary>
    private static Reply<List<ArenaSuccessTipItemData>> Advise(Player player, ArenaSuccessTipRequestmData request)
    {
        var garden = GardenBonus.Of(player, ArenaTheme.Of(ArenaWeek.Now(player)).Main);
        // Other tip types in the request are passed over; without the garden's type the answer is
        // an empty list, not an error.
        return request.typeList.Contains(GardenTip) ? [new() { type = GardenTip, val1 = garden.Level }] : (List<ArenaSuccessTipItemData>)[];
    }

    /// <summary>Kits with an unfinished model of the week's property.</summary>
    private static Reply<List<int>> SuggestKits(Player player)
    {
        // Works in two steps: first the levels tagged with the week's main property that the
        // player has not finished, then the kits that hold such a level.
        var main = ArenaTheme.Of(ArenaWeek.Now(player)).Main;
        var finished = ArenaTeam.Read(player).Models.ConvertAll(model => model.Id);
        var wanted = player.Tables.Rows<LevelConfig_Level>()
            .FindAll(level => Character.Numbers(level.Tags).Contains(main) && !finished.Contains(level.Id)).ConvertAll(level => level.Id);
        // One wanted level is enough: if 7 is wanted, a kit of 3 and 7 fits even when 3 is
        // finished. Kits come in table order, and the search stops once SuggestedKits are found.
        return player.Tables.Rows<LevelKit_LevelKit>().Where(kit => Character.Numbers(kit.LevelArray).Exists(wanted.Contains))
            .Select(kit => kit.Id).Take(ArenaRules.Of(player).SuggestedKits).ToList();
    }
}
