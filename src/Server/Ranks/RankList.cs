namespace Brenvale.Server;

/// <summary>
/// One rank list in one period. The results of players are stored, and stay when the period is over; those of the residents follow
/// from a rule, which answers nothing for who takes no part.
/// </summary>
internal sealed class RankList(Visitor visitor, string name, int period, Func<Resident, RankResult?> residents)
{
    private const int PodiumSteps = 3;
    private readonly Dictionary<int, PlayerLooks> podium = [];
    private List<RankResult>? results;

    /// <summary>All results, the best first. The same moment always gives the same order.</summary>
    public List<RankResult> Results => results ??=
    [
        .. Stored().Concat(Residents.All(visitor).Select(residents).OfType<RankResult>())
            .OrderByDescending(result => result.Score)
            .ThenBy(result => result.Time)
            .ThenBy(result => result.UserId),
    ];

    /// <summary>A player's place, from 1; 0 for who is not in the list.</summary>
    public int PlaceOf(int userId) => Results.FindIndex(result => result.UserId == userId) + 1;

    public RankResult? Of(int userId) => Results.Find(result => result.UserId == userId);

    /// <summary>How a player appears in this list. The first three, on a podium, show different heads and characters.</summary>
    public PlayerLooks LooksOf(int userId)
    {
        if (podium.Count == 0) FillPodium();
        return podium.GetValueOrDefault(userId) ?? PlayerLooks.Of(visitor, userId);
    }

    /// <summary>Replaces a player's result.</summary>
    public void Enter(RankResult result)
    {
        visitor.Data.Change($"""
            INSERT INTO ranks VALUES ({name}, {period}, {result.UserId}, {result.Score}, {result.Time})
            ON CONFLICT DO UPDATE SET score = excluded.score, time = excluded.time
            """);
        results = null;
        podium.Clear();
    }

    /// <summary>Who asks for the list keeps the own favourite.</summary>
    private void FillPodium()
    {
        var asking = (visitor as Player)?.UserId;
        foreach (var result in Results.Take(PodiumSteps).OrderByDescending(result => result.UserId == asking))
            podium[result.UserId] = PlayerLooks.Of(visitor, result.UserId, [.. podium.Values]);
    }

    private List<RankResult> Stored() => visitor.Data.Rows(
        $"SELECT user_id, score, time FROM ranks WHERE list = {name} AND period = {period}",
        row => new RankResult(row.GetInt32(0), row.GetInt32(1), row.GetInt64(2)));
}
