namespace Brenvale.Server;

/// <summary>A player's one-time flags.</summary>
internal sealed class Marks(Database data, int userId, DateTimeOffset now)
{
    /// <summary>Sets a flag; false when the player already has it.</summary>
    public bool Make(string name) => data.Change($"""
        INSERT INTO marks (name, user_id, made) VALUES ({name}, {userId}, {now.ToUnixTimeMilliseconds()}) ON CONFLICT DO NOTHING
        """) == 1;

    public void Remove(string name) => data.Change($"DELETE FROM marks WHERE name = {name} AND user_id = {userId}");

    /// <summary>When the player's flag was set; null when not yet.</summary>
    public DateTimeOffset? Made(string name) =>
        data.Value<long>($"SELECT made FROM marks WHERE name = {name} AND user_id = {userId}") is > 0 and var made
            ? DateTimeOffset.FromUnixTimeMilliseconds(made)
            : null;

    /// <summary>How many players have a flag.</summary>
    public int Makers(string name) => data.Value<int>($"SELECT count(*) FROM marks WHERE name = {name}");

    /// <summary>The player's rank by the time at which the flag was set.</summary>
    public int Place(string name) => data.Value<int>($"""
        SELECT count(*) FROM marks AS other JOIN marks AS own ON own.name = other.name AND own.user_id = {userId}
        WHERE other.name = {name} AND (other.made, other.user_id) <= (own.made, own.user_id)
        """);
}
