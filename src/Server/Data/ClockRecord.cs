namespace Brenvale.Server;

/// <summary>Notices that the server's clock was ahead and has been set back.</summary>
internal sealed class ClockRecord(Database data, TimeProvider clock)
{
    private static readonly TimeSpan writeInterval = TimeSpan.FromMinutes(1);

    /// <summary>No purchase lasts longer.</summary>
    private static readonly TimeSpan longestPurchase = TimeSpan.FromDays(30);

    private readonly Lock gate = new();
    private long latest = data.Value<long>($"SELECT latest FROM clock");
    private long written;

    /// <summary>The latest time that the clock has shown since it was last set back.</summary>
    public DateTimeOffset Latest => DateTimeOffset.FromUnixTimeMilliseconds(latest);

    /// <summary>When the clock was last set back; 1970 if it never was.</summary>
    public DateTimeOffset SetBack { get; private set; } =
        DateTimeOffset.FromUnixTimeMilliseconds(data.Value<long>($"SELECT set_back FROM clock"));

    /// <summary>Looks at the clock before a request, outside of its transaction: a refusal must not undo what this stores.</summary>
    public void Check()
    {
        lock (gate)
        {
            var now = clock.GetUtcNow();
            if (now.ToUnixTimeMilliseconds() < latest) Return(now);
            latest = now.ToUnixTimeMilliseconds();
        }
    }

    /// <summary>Stores the latest time, once in a while, together with what a request has changed.</summary>
    public void Write()
    {
        if (latest - written < writeInterval.TotalMilliseconds) return;

        data.Change($"UPDATE clock SET latest = {latest}");

        // What has run out since the clock was set back must not begin anew when the date of its purchase comes.
        var past = latest - (long)longestPurchase.TotalMilliseconds;
        data.Change($"UPDATE receipts SET made = set_back, set_back = NULL WHERE made > {latest} AND set_back <= {past}");
        written = latest;
    }

    private void Return(DateTimeOffset now)
    {
        var time = now.ToUnixTimeMilliseconds();
        using var transaction = data.Begin();
        data.Change($"UPDATE clock SET latest = {time}, set_back = {time}");

        // What lasts for weeks must not begin anew when the clock is set back again.
        data.Change($"UPDATE receipts SET set_back = {time}, day = NULL WHERE coalesce(set_back, made) > {time}");
        transaction.Commit();
        (SetBack, written) = (now, time);
    }
}
