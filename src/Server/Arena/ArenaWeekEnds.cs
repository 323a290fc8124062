using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What a counted week brings: the reward for the rank or the place, the winners' diamonds and their likes.</summary>
internal static class ArenaWeekEnds
{
    private const int FirstPlace = -5, LastPlaces = -2;
    private const int FirstFrame = 501, Frames = 24, PlacesWithFrame = 3;
    private const double LikeChance = 0.15;

    /// <summary>Notes the places of the past weeks, and pays what is left of all but the last.</summary>
    public static void Close(Arena arena)
    {
        foreach (var week in arena.PastWeeks.Where(HasReward)) NotePlace(arena, week);
        foreach (var week in arena.PastWeeks.SkipLast(1))
        {
            TakeReward(arena, week);
            TakePrize(arena, week);
        }
    }

    public static bool HasReward(ArenaWeekState? week) => week is { BestPlace: > 0, IsRewarded: false };

    /// <summary>Pays the reward once, and answers its goods team; null when there is none.</summary>
    public static int? TakeReward(Arena arena, ArenaWeekState? week)
    {
        if (week is null || !HasReward(week)) return null;

        week.IsRewarded = true;
        var team = TeamOf(arena, week);
        StoreGoods.Add(arena.Player, StoreGoods.Team(arena.Player, team));
        return team;
    }

    /// <summary>The winners' diamonds; none for any other place.</summary>
    public static List<CBagItem> PrizeOf(Arena arena, ArenaWeekState? week) =>
        week is { IsPrizePaid: false, Place: >= 0 } && arena.Rules.Prizes.ElementAtOrDefault(week.Place) is > 0 and var diamonds
            ? [StoreGoods.Item(Goods.Diamond, diamonds)]
            : [];

    /// <summary>Pays the diamonds once, and answers the new count; nothing when there are none.</summary>
    public static List<CBagItem> TakePrize(Arena arena, ArenaWeekState? week)
    {
        var prize = PrizeOf(arena, week);
        if (week is not null) week.IsPrizePaid = true;
        return StoreGoods.Add(arena.Player, prize);
    }

    /// <summary>Residents like the first three on each day after the count.</summary>
    public static void TakeLikes(Arena arena)
    {
        if (arena.LastWeek is not { Place: >= 0 and < PlacesWithFrame } last) return;

        var since = arena.Player.Today - arena.Player.Days.Of(ArenaWeek.Of(arena.Player, last.Number).End);
        var days = Math.Min(since, 6);
        if (days <= last.DaysOfLikes) return;

        var likes = Enumerable.Range(last.DaysOfLikes, days - last.DaysOfLikes).Sum(day => Residents.All(arena.Player)
            .Count(resident => resident.Draw($"arena/{last.Number}/like/{last.Place}/{day}") < LikeChance / (last.Place + 1)));
        last.DaysOfLikes = days;
        ProfileState.Change(arena.Player, profile => profile.Likes += likes);
        arena.Keep();
    }

    private static void NotePlace(Arena arena, ArenaWeekState week)
    {
        var (player, ended) = (arena.Player, ArenaWeek.Of(arena.Player, week.Number));
        var place = PlaceIn(ArenaList.Of(player, ended), player, week.LastHonor);
        week.Place = arena.Rules.PrizePlace(place);
        if (!ended.IsLast || week.HasBadge) return;

        week.HasBadge = true;
        ArenaBadges.AwardPlace(player, place);
    }

    /// <summary>After a wrong clock, what was won in later weeks may have come to the honor since the last battle.</summary>
    private static int PlaceIn(RankList list, Player player, int honor)
    {
        if (list.Of(player.UserId)?.Score != honor) list.Enter(new(player.UserId, honor, player.Now.ToUnixTimeMilliseconds()));
        return list.PlaceOf(player.UserId);
    }

    /// <summary>A team of the first places is followed by those that hold one of the frames, too.</summary>
    private static int TeamOf(Arena arena, ArenaWeekState week)
    {
        var season = ArenaWeek.Of(arena.Player, week.Number).Season;
        var tier = week.Place < 0 ? arena.Ranks.Of(week.LastHonor) : Math.Min(FirstPlace + week.Place, LastPlaces);
        var rewards = arena.Player.Tables.Rows<BattleArea_ArenaTierReward>();
        var team = rewards.Find(row => row.AreanId == season && row.TierId == tier)?.TierReward ?? 0;
        if (week.Place is < 0 or >= PlacesWithFrame) return team;

        var missing = Enumerable.Range(0, Frames).FirstOrDefault(frame => arena.Player.Goods.Count(FirstFrame + frame) == 0, -1);
        return team + missing + 1;
    }
}
