namespace Brenvale.Server;

/// <summary>Simulated players without a login: they have a save and a summary like anybody else.</summary>
internal static class Residents
{
    /// <summary>All residents with today's progress, in the order of the rules.</summary>
    public static List<Resident> All(Visitor visitor)
    {
        Update(visitor);
        return Read(visitor, $"SELECT number, user_id, first_day FROM residents ORDER BY number");
    }

    /// <summary>Creates the missing residents and advances the others to today.</summary>
    public static void Update(Visitor visitor)
    {
        var rules = visitor.Rules.On<ResidentRules>("Residents");
        var today = visitor.Today;
        var known = visitor.Data.Value<int>($"SELECT count(*) FROM residents");
        for (var number = known; number < rules.Residents.Count; number++)
            visitor.Data.Change($"INSERT INTO residents VALUES ({number}, {new AccountStore(visitor).Create()}, {today}, 0)");

        foreach (var resident in Read(visitor, $"SELECT number, user_id, first_day FROM residents WHERE day < {today}"))
        {
            new ResidentProgress(visitor, resident, today).Write();
            visitor.Data.Change($"UPDATE residents SET day = {today} WHERE user_id = {resident.UserId}");
        }
    }

    /// <summary>Residents that the rules no longer name are left out.</summary>
    private static List<Resident> Read(Visitor visitor, FormattableString query)
    {
        var rules = visitor.Rules.On<ResidentRules>("Residents");
        return visitor.Data.Rows(query, row => (Number: row.GetInt32(0), UserId: row.GetInt32(1), FirstDay: row.GetInt32(2)))
            .FindAll(row => row.Number < rules.Residents.Count)
            .ConvertAll(row => new Resident(row.UserId, rules.Seed + row.Number, row.FirstDay, rules.Residents[row.Number]));
    }
}
