using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Who may open which account. Devices appear in it only as hashes.</summary>
internal sealed class AccountStore(Visitor visitor)
{
    /// <summary>An earlier token of the same device stays good this long, for requests that were under way at a new login.</summary>
    private static readonly TimeSpan Overlap = TimeSpan.FromDays(1);

    private readonly Database data = visitor.Data;
    private readonly long now = visitor.Now.ToUnixTimeMilliseconds();

    /// <summary>The account that a login opens; null when there is none yet.</summary>
    public int? Find(AccountKind kind, string name) =>
        data.Value<int>($"SELECT user_id FROM logins WHERE kind = {kind} AND name = {name}") is > 0 and var userId ? userId : null;

    /// <summary>Makes an account and answers its user id.</summary>
    public int Create() => data.Value<int>($"INSERT INTO accounts (created) VALUES ({now}) RETURNING user_id");

    /// <summary>From now on the login opens this account.</summary>
    public void Assign(AccountKind kind, string name, int userId) => data.Change($"""
        INSERT INTO logins (kind, name, user_id) VALUES ({kind}, {name}, {userId})
        ON CONFLICT DO UPDATE SET user_id = excluded.user_id
        """);

    /// <summary>Opens an account on a device, which ends its logins on all others.</summary>
    public LoginData Enter(int userId, string device)
    {
        var token = Secret.New();
        data.Change($"""
            DELETE FROM sessions WHERE user_id = {userId} AND (device <> {device} OR created < {now - (long)Overlap.TotalMilliseconds})
            """);
        data.Change($"""
            INSERT INTO sessions (token, user_id, device, created) VALUES ({Secret.Hash(token)}, {userId}, {device}, {now})
            """);
        return new LoginData(userId, "1", token, new CloudSave(data, userId).ToJson());
    }

    /// <summary>The device on which a token was given out; null when the token is not, or no longer, the account's.</summary>
    public string? DeviceOf(int userId, string token) =>
        data.Value<string>($"SELECT device FROM sessions WHERE token = {Secret.Hash(token)} AND user_id = {userId}");

    /// <summary>Notes that a device has proved to hold a social account.</summary>
    public void SignIn(string device, AccountKind kind, string socialId) => data.Change($"""
        INSERT INTO sign_ins (device, kind, name) VALUES ({device}, {kind}, {socialId}) ON CONFLICT DO NOTHING
        """);

    /// <summary>Whether a device has proved to hold a social account.</summary>
    public bool IsSignedIn(string device, AccountKind kind, string socialId) => data.Value<int>($"""
        SELECT EXISTS (SELECT 1 FROM sign_ins WHERE device = {device} AND kind = {kind} AND name = {socialId})
        """) == 1;
}
