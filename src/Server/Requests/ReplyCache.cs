using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// Makes a request idempotent by its uuid: a retry after a lost reply
/// gets the first reply again and changes nothing.
/// </summary>
internal sealed class ReplyCache(Player player, string path)
{
    /// <summary>How long replies are kept for retries.</summary>
    private static readonly TimeSpan Retention = TimeSpan.FromDays(30);

    private readonly string uuid = player.Header(NetHeaders.Uuid);
    private readonly long changes = player.Data.Changes;

    /// <summary>Deletes expired replies. An absent player keeps them: the next login may have to settle a request by them.</summary>
    public static void Forget(Database data, DateTimeOffset now)
    {
        using var transaction = data.Begin();
        var oldest = (now - Retention).ToUnixTimeMilliseconds();
        data.Change($"DELETE FROM replies WHERE made < {oldest} AND user_id IN (SELECT user_id FROM replies WHERE made >= {oldest})");
        transaction.Commit();
    }

    /// <summary>Whether a request with this uuid has changed anything.</summary>
    public static bool WasBooked(Player player, string uuid) =>
        player.Data.Value<int>($"SELECT count(*) FROM replies WHERE user_id = {player.UserId} AND uuid = {uuid}") > 0;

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
