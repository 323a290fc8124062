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
        foreach (var (number, week) in Between(state.Weeks, state.Week, now.Number)) TakeHonor(arena, number, week);
        foreach (var (round, season) in Between(state.Seasons, state.Round, now.Round))
            if (arena.Rules.HasOwnNumber(round)) TakeTokens(arena.Player.Goods, season);
    }

    public static void GiveBack(Arena arena)
    {
        var (state, now, goods) = (arena.State, arena.Week, arena.Player.Goods);
        state.Honor += Between(state.Weeks, now.Number, state.Week).Sum(week => week.Value.HonorTaken);
        foreach (var (_, season) in Between(state.Seasons, now.Round, state.Round).Reverse())
        {
            season.TokensLeft = goods.Count(Arena.Token);
            Exchange(goods, Arena.Token2, Arena.Token, Math.Min(season.TokensTaken, goods.Count(Arena.Token2)));
        }
    }

    /// <summary>What was won already in this week and later ones, by a clock that was ahead, stays.</summary>
    private static void TakeHonor(Arena arena, int number, ArenaWeekState week)
    {
        var (state, before) = (arena.State, arena.State.Honor);
        var won = state.Weeks.Where(later => later.Key >= number).Sum(later => later.Value.HonorWon);
        state.Honor = Math.Max(arena.Ranks.StartAfter(Math.Max(before - won, 0)) + won, 0);
        week.HonorTaken = before - state.Honor;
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
