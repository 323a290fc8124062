namespace Brenvale.Server;

/// <summary>The arena's rank lists: one a week, by honor.</summary>
internal static class ArenaList
{
    /// <summary>The list as it stands now, or as a past week has left it.</summary>
    public static RankList Of(Visitor visitor, ArenaWeek week)
    {
        var (ranks, reactions) = (new ArenaRanks(visitor), ReactionsIn(visitor, week));
        return new RankList(visitor, "arena", week.Number, resident =>
        {
            if (Find(visitor, week, resident) is not { } fighter) return null;

            var result = fighter.Result(ranks);
            return result with { Score = Math.Max(result.Score + reactions.GetValueOrDefault(result.UserId), 0) };
        });
    }

    /// <summary>Null for a real account, and for a resident that never plays.</summary>
    public static ArenaResident? Find(Visitor visitor, ArenaWeek week, int userId) =>
        Residents.All(visitor).Find(resident => resident.UserId == userId) is { } found ? Find(visitor, week, found) : null;

    /// <summary>Moves a resident's honor after a battle with a player; that of a real account stays.</summary>
    public static void React(Visitor visitor, ArenaWeek week, int userId, bool hasWon)
    {
        if (Find(visitor, week, userId) is null) return;

        var honor = Of(visitor, week).Of(userId)?.Score ?? 0;
        var change = new ArenaRanks(visitor).After(honor, hasWon) - honor;
        visitor.Data.Change($"""
            INSERT INTO arena_reactions VALUES ({week.Number}, {userId}, {change})
            ON CONFLICT DO UPDATE SET honor = honor + excluded.honor
            """);
    }

    private static ArenaResident? Find(Visitor visitor, ArenaWeek week, Resident resident) => resident.Rule.Progress == 0
        ? null
        : new ArenaResident(visitor, resident, week);

    private static Dictionary<int, int> ReactionsIn(Visitor visitor, ArenaWeek week) => visitor.Data.Rows(
        $"SELECT user_id, honor FROM arena_reactions WHERE week = {week.Number}", row => (User: row.GetInt32(0), Honor: row.GetInt32(1)))
        .ToDictionary(row => row.User, row => row.Honor);
}
