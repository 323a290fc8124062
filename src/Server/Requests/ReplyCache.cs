using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// One piece of business that a player named by a uuid. A request that comes again, because its answer got lost,
/// gets the first answer again and changes nothing.
/// </summary>
internal sealed class Business(Player player, string path)
{
    /// <summary>How long a request may take to come again.</summary>
    private static readonly TimeSpan Memory = TimeSpan.FromDays(30);

    private readonly string uuid = player.Header(NetHeaders.Uuid);
    private readonly long changes = player.Data.Changes;

    /// <summary>Forgets answers that nobody will ask for again.</summary>
    public static void Forget(Database data, DateTimeOffset now)
    {
        using var work = data.Begin();
        data.Change($"DELETE FROM replies WHERE made < {(now - Memory).ToUnixTimeMilliseconds()}");
        work.Keep();
    }

    /// <summary>What was answered the first time; null when this is the first time.</summary>
    public byte[]? EarlierReply() => uuid.Length == 0 ? null : player.Data.Value<byte[]>($"""
        SELECT reply FROM replies WHERE user_id = {player.UserId} AND path = {path} AND uuid = {uuid}
        """);

    /// <summary>Keeps the answer, unless nothing was booked: then the request may as well be answered afresh.</summary>
    public void Remember(byte[] reply)
    {
        if (uuid.Length == 0 || player.Data.Changes == changes) return;

        player.Data.Change($"""
            INSERT INTO replies (user_id, path, uuid, reply, made)
            VALUES ({player.UserId}, {path}, {uuid}, {reply}, {player.Now.ToUnixTimeMilliseconds()})
            """);
    }
}
