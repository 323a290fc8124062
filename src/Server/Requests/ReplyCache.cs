using System.Text.Json;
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

    /// <summary>The bytes of the largest reply that is kept; a request that changes something has to do with less.</summary>
    private const int LargestReply = 1 << 20;

    private readonly string uuid = player.Header(NetHeaders.Uuid);
    private readonly long changes = player.Data.Changes;

    /// <summary>Deletes expired replies. An absent player keeps them: the next login may have to settle a request by them.</summary>
    /// <param name="latest">The time of the last requests: the clock may have been wrong for them, and right now.</param>
    public static void Forget(Database data, DateTimeOffset latest)
    {
        using var transaction = data.Begin();
        var oldest = (latest - Retention).ToUnixTimeMilliseconds();
        data.Change($"DELETE FROM replies WHERE made < {oldest} AND user_id IN (SELECT user_id FROM replies WHERE made >= {oldest})");
        transaction.Commit();
    }

    /// <summary>Whether a request with this uuid has changed anything.</summary>
    public static bool WasBooked(Player player, string uuid) =>
        player.Data.Value<int>($"SELECT count(*) FROM replies WHERE user_id = {player.UserId} AND uuid = {uuid}") > 0;

    /// <summary>What that request changed; null when it can't be undone.</summary>
    public static GoodsChange? ChangeOf(Player player, string uuid) =>
        player.Data.Value<string>($"""
            SELECT change FROM replies WHERE user_id = {player.UserId} AND uuid = {uuid} AND change IS NOT NULL
            """) is { } json
            ? JsonSerializer.Deserialize<GoodsChange>(json, WireJson.Options)
            : null;

    /// <summary>What was answered the first time; null when this is the first time.</summary>
    public byte[]? EarlierReply() => uuid.Length == 0 ? null : player.Data.Value<byte[]>($"""
        SELECT reply FROM replies WHERE user_id = {player.UserId} AND path = {path} AND uuid = {uuid}
        """);

    /// <summary>Keeps the answer, unless nothing was booked: then the request may as well be answered afresh.</summary>
    public void Remember(byte[] reply)
    {
        if (uuid.Length == 0 || player.Data.Changes == changes) return;
        if (reply.Length > LargestReply) throw new RefusedException(NetWorkErrorCode.INVALID_PARAM);

        var change = player.Change is null ? null : JsonSerializer.Serialize(player.Change, WireJson.Options);
        player.Data.Change($"""
            INSERT INTO replies (user_id, path, uuid, reply, made, change)
            VALUES ({player.UserId}, {path}, {uuid}, {reply}, {player.Now.ToUnixTimeMilliseconds()}, {change})
            """);
    }
}
