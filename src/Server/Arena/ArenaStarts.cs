namespace Brenvale.Server;

/// <summary>
/// What the start of a week or a season takes. Who comes back to an earlier one, because the clock was wrong, gets it back until the later
/// one starts again.
/// </summary>
internal static class ArenaStarts
{
    public static void Take(Arena arena)
    {
        var (state, now) = (arena.State, arena.Week);
        foreach (var (_, week) in Between(state.Weeks, state.Week, now.Number)) TakeHonor(arena, week);
        foreach (var (round, season) in Between(state.Seasons, state.Round, now.Round))
            if (arena.Rules.HasOwnNumber(round)) TakeTokens(arena.Player.Goods, season);
    }

    public static void GiveBack(Arena arena)
    {
        var (state, now, goods) = (arena.State, arena.Week, arena.Player.Goods);
        state.Honor = Math.Max(state.Honor + Between(state.Weeks, now.Number, state.Week).Sum(week => week.Value.HonorTaken), 0);
        foreach (var (_, season) in Between(state.Seasons, now.Round, state.Round).Reverse())
        {
            season.TokensLeft = goods.Count(Arena.Token);
            Exchange(goods, Arena.Token2, Arena.Token, Math.Min(season.TokensTaken, goods.Count(Arena.Token2)));
        }
    }

    /// <summary>A week that starts again goes on with no less honor than the player had when leaving it.</summary>
    private static void TakeHonor(Arena arena, ArenaWeekState week)
    {
        var honor = arena.State.Honor;
        arena.State.Honor = Math.Max(arena.Ranks.StartAfter(honor), week.LastHonor);
        week.HonorTaken = honor - arena.State.Honor;
    }

    private static void TakeTokens(GoodsLedger goods, ArenaSeasonState season)
    {
        season.TokensTaken = Math.Max(goods.Count(Arena.Token) - season.TokensLeft, 0);
        Exchange(goods, Arena.Token, Arena.Token2, season.TokensTaken);
    }

    private static void Exchange(GoodsLedger goods, int from, int to, int count)
    {
        if (goods.Spend(from, count)) goods.Add(to, count);
    }

    /// <summary>The periods after the first number, up to the last.</summary>
    private static IEnumerable<KeyValuePair<int, T>> Between<T>(ByPeriod<T> periods, int first, int last)
        where T : new() => periods.Where(period => period.Key > first && period.Key <= last);
}
