using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What a counted week brings: the reward for the rank or the place, the winners' diamonds and their likes.</summary>
internal static class ArenaWeekEnds
{
    private const int FirstPlace = -5, LastPlaces = -2;
    private const int FirstFrame = 501, Frames = 24, PlacesWithFrame = 3;
    private const double LikeChance = 0.15;

    /// <summary>Notes how the last week of the player ended, after paying what is left of the one before.</summary>
    public static void Close(Arena arena)
    {
        var (player, state) = (arena.Player, arena.State);
        TakeReward(arena);
        TakePrize(arena);
        var week = ArenaWeek.Of(player, state.Week);
        var place = state.BestPlace == 0 ? 0 : PlaceIn(ArenaList.Of(player, week), player, state.Honor);
        state.LastWeek = new() { Week = state.Week, Honor = state.Honor, Place = arena.Rules.PrizePlace(place), IsRewarded = place == 0 };
        if (week.IsLast && place > 0) ArenaBadges.AwardPlace(player, place);
    }

    /// <summary>Pays the reward once, and answers its goods team; null when there is none.</summary>
    public static int? TakeReward(Arena arena)
    {
        if (arena.State.LastWeek is not { IsRewarded: false } last) return null;

        last.IsRewarded = true;
        var team = TeamOf(arena, last);
        StoreGoods.Add(arena.Player, StoreGoods.Team(arena.Player, team));
        return team;
    }

    /// <summary>The winners' diamonds; none for any other place.</summary>
    public static List<CBagItem> PrizeOf(Arena arena) => arena.State.LastWeek is { IsPrizePaid: false, Place: >= 0 } last
        && arena.Rules.Prizes.ElementAtOrDefault(last.Place) is > 0 and var diamonds
            ? [StoreGoods.Item(Goods.Diamond, diamonds)]
            : [];

    /// <summary>Pays the diamonds once, and answers the new count; nothing when there are none.</summary>
    public static List<CBagItem> TakePrize(Arena arena)
    {
        var prize = PrizeOf(arena);
        if (arena.State.LastWeek is { } last) last.IsPrizePaid = true;
        return StoreGoods.Add(arena.Player, prize);
    }

    /// <summary>Residents like the first three on each day after the count.</summary>
    public static void TakeLikes(Arena arena)
    {
        if (arena.State.LastWeek is not { Place: >= 0 and < PlacesWithFrame } last) return;

        var since = (int)(arena.Player.Now - ArenaWeek.Of(arena.Player, last.Week).End).TotalDays;
        var days = Math.Min(since, 6);
        if (days <= last.DaysOfLikes) return;

        var likes = Enumerable.Range(last.DaysOfLikes, days - last.DaysOfLikes).Sum(day => Residents.All(arena.Player)
            .Count(resident => resident.Draw($"arena/{last.Week}/like/{last.Place}/{day}") < LikeChance / (last.Place + 1)));
        last.DaysOfLikes = days;
        ProfileState.Change(arena.Player, profile => profile.Likes += likes);
        arena.Keep();
    }

    /// <summary>After a wrong clock, the last battles may be in the list of another week.</summary>
    private static int PlaceIn(RankList list, Player player, int honor)
    {
        if (list.Of(player.UserId)?.Score != honor) list.Enter(new(player.UserId, honor, player.Now.ToUnixTimeMilliseconds()));
        return list.PlaceOf(player.UserId);
    }

    /// <summary>A team of the first places is followed by those that hold one of the frames, too.</summary>
    private static int TeamOf(Arena arena, ArenaWeekEnd last)
    {
        var season = ArenaWeek.Of(arena.Player, last.Week).Season;
        var tier = last.Place < 0 ? arena.Ranks.Of(last.Honor) : Math.Min(FirstPlace + last.Place, LastPlaces);
        var rewards = arena.Player.Tables.Rows<BattleArea_ArenaTierReward>();
        var team = rewards.Find(row => row.AreanId == season && row.TierId == tier)?.TierReward ?? 0;
        if (last.Place is < 0 or >= PlacesWithFrame) return team;

        var missing = Enumerable.Range(0, Frames).FirstOrDefault(frame => arena.Player.Goods.Count(FirstFrame + frame) == 0, -1);
        return team + missing + 1;
    }
}
