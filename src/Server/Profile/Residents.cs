namespace Brenvale.Server;

/// <summary>Simulated players without a login: they have a save and a summary like anybody else.</summary>
internal static class Residents
{
    /// <summary>All residents with today's progress, in the order of the rules.</summary>
    public static List<Player> All(Visitor visitor)
    {
        Update(visitor);
        return visitor.Data.Rows($"SELECT user_id FROM residents ORDER BY number", row => new Player(visitor, row.GetInt32(0), ""));
    }

    /// <summary>Creates the missing residents and advances the others to today.</summary>
    public static void Update(Visitor visitor)
    {
        var rules = visitor.Rules.On<ResidentRules>("Residents");
        var today = DateOnly.FromDateTime(visitor.Now.UtcDateTime).DayNumber;
        var known = visitor.Data.Value<int>($"SELECT count(*) FROM residents");
        for (var number = known; number < rules.Residents.Count; number++)
            visitor.Data.Change($"INSERT INTO residents VALUES ({number}, {new AccountStore(visitor).Create()}, {today}, 0)");

        var stale = visitor.Data.Rows(
            $"SELECT number, user_id, first_day FROM residents WHERE day < {today} AND number < {rules.Residents.Count}",
            row => (row.GetInt32(0), row.GetInt32(1), row.GetInt32(2)));
        foreach (var (number, userId, firstDay) in stale)
        {
            new ResidentProgress(new Player(visitor, userId, ""), rules.Residents[number], rules.Seed + number, today - firstDay).Write();
            visitor.Data.Change($"UPDATE residents SET day = {today} WHERE number = {number}");
        }
    }
}
