using Microsoft.Data.Sqlite;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Reads from the server's own records what the player owns, and lists gains and expenses by occupation.</summary>
internal sealed class Purse : IDisposable
{
    private readonly SqliteConnection server;
    private readonly SqliteCommand query;
    private Dictionary<int, (long Gained, long Count)> last = [];

    public Purse(string file)
    {
        var source = new SqliteConnectionStringBuilder { DataSource = file, Mode = SqliteOpenMode.ReadOnly, Pooling = false };
        server = new(source.ConnectionString);
        server.Open();
        query = server.CreateCommand();
        query.CommandText = "SELECT type, coalesce(total, 0), count FROM goods LEFT JOIN gains USING (user_id, type)";
        Update();
    }

    public string Occupation { get; set; } = "start";

    /// <summary>What was gained and spent since the last <see cref="StartPeriod"/>, by goods and occupation.</summary>
    public Dictionary<(int Goods, string Occupation), (long Gained, long Spent)> Flows { get; private set; } = [];

    public int Count(int goods) => (int)last.GetValueOrDefault(goods).Count;

    public void StartPeriod() => Flows = [];

    public void Update()
    {
        Dictionary<int, (long Gained, long Count)> now = [];
        using (var reader = query.ExecuteReader())
        {
            while (reader.Read()) now[reader.GetInt32(0)] = (reader.GetInt64(1), reader.GetInt64(2));
        }

        foreach (var (goods, (total, count)) in now)
        {
            var before = last.GetValueOrDefault(goods);
            var gained = total - before.Gained;
            var spent = before.Count + gained - count;
            if (gained == 0 && spent == 0) continue;

            // Counts that the server sets without booking them, such as those of a new account.
            if (spent < 0) (gained, spent) = (gained - spent, 0);
            var flow = Flows.GetValueOrDefault((goods, Occupation));
            Flows[(goods, Occupation)] = (flow.Gained + gained, flow.Spent + spent);
        }

        last = now;
    }

    public void Dispose()
    {
        query.Dispose();
        server.Dispose();
    }
}
