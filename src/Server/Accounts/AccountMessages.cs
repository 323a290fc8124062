/*
 * Routes the account requests to handlers that share the logins, sessions and sign-ins kept by
 * AccountStore. A login takes a Visitor, since no account is open yet, while the other handlers
 * act for a Player. A social account is accepted here only once SignInMessages has noted the
 * sign-in for the same device. Login and Bind both end in Enter, which gives the device a new
 * token and ends the account's sessions on other devices.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Opens accounts, binds social accounts to them and keeps their cloud saves.</summary>
internal sealed class AccountMessages : IMessages
{
    public void Map(MessageRoutes routes)
    {
        routes.On(AccountPaths.Login, Login);
        routes.On(AccountPaths.Bind, Bind);
        routes.On(AccountPaths.Save, Save);
        routes.On(AccountPaths.SocialSave, SocialSave);
        routes.On(AccountPaths.LastAccount, LastAccount);
        routes.On(AccountPaths.ForgetLastAccount, ForgetLastAccount);
        routes.On(AccountPaths.LastAccountData, LastAccountData);
    }

    private static Reply<LoginData> Login(Visitor visitor, LoginRequest request)
    {
        if (!Secret.CanBe(request.DeviceId)) return NetWorkErrorCode.INVALID_PARAM;

        var accounts = new AccountStore(visitor);
        var device = Secret.Hash(request.DeviceId);
        // A device login is named by the hash, and whatever SocialId came with it is ignored;
        // other kinds need an earlier sign-in on this device.
        var name = request.Kind == AccountKind.Device ? device : request.SocialId;
        if (request.Kind != AccountKind.Device && !accounts.IsSignedIn(device, request.Kind, name)) return AccountCode.NotSignedIn;

        return accounts.Enter(accounts.Find(request.Kind, name) ?? NewAccount(visitor, request.Kind, name), device);
    }

    /// <summary>
    /// Makes the account, points the login at it and books the starting goods. It runs only when
    /// Find has no account for the login, so the goods are granted once per new account.
    /// </summary>
    private static int NewAccount(Visitor visitor, AccountKind kind, string name)
    {
        var accounts = new AccountStore(visitor);
        var userId = accounts.Create();
        accounts.Assign(kind, name, userId);

        var goods = new GoodsLedger(visitor.Data, userId);
        foreach (var (type, count) in visitor.Rules.On<GoodsRules>("Goods").Start) goods.Add(type, count);
        return userId;
    }

    private static Reply<LoginData> Bind(Player player, BindRequest request)
    {
        var accounts = new AccountStore(player);
        if (!accounts.IsSignedIn(player.Device, request.Kind, request.SocialId)) return AccountCode.NotSignedIn;

        // A social account without an owner counts as the player's own, which skips the conflict
        // checks below.
        var owner = accounts.Find(request.Kind, request.SocialId) ?? player.UserId;
        // Another owner matters only if it has a saved game. Then the player must agree to replace
        // it and must have a save to put in its place.
        if (owner != player.UserId && !new CloudSave(player.Data, owner).IsEmpty)
        {
            if (!request.Replace) return AccountCode.SocialAccountTaken;
            if (player.Save.IsEmpty) return AccountCode.NothingToUpload;
        }

        // Moves only the login: the previous owner's account and save stay stored, but this social
        // account no longer leads to them.
        accounts.Assign(request.Kind, request.SocialId, player.UserId);
        return accounts.Enter(player.UserId, player.Device);
    }

    private static Reply Save(Player player, SaveUpload upload)
    {
        // One bad key refuses the whole upload before anything is applied.
        if (upload.Changes.Any(change => change.Key.Length is 0 or > NetLimits.SaveKeyLength)) return NetWorkErrorCode.INVALID_PARAM;

        player.Save.Apply(upload.Changes);
        // The quota is measured on the save with the changes already in it.
        return player.Save.IsOverQuota ? new Reply(AccountCode.SaveTooLarge, "The cloud save is full.") : NetWorkErrorCode.OK;
    }

    private static Reply<string> SocialSave(Player player, SocialAccount account) =>
        new AccountStore(player).IsSignedIn(player.Device, account.Kind, account.SocialId)
            ? SaveOf(player, account).UserData
            : AccountCode.NotSignedIn;

    private static Reply LastAccount(Player player, SocialAccount account)
    {
        if (!new AccountStore(player).IsSignedIn(player.Device, account.Kind, account.SocialId)) return AccountCode.NotSignedIn;

        // A device has one remembered account, so a later choice overwrites the earlier one.
        player.Data.Change($"""
            INSERT INTO last_accounts (device, kind, name) VALUES ({player.Device}, {account.Kind}, {account.SocialId})
            ON CONFLICT DO UPDATE SET kind = excluded.kind, name = excluded.name
            """);
        return NetWorkErrorCode.OK;
    }

    private static Reply ForgetLastAccount(Player player)
    {
        player.Data.Change($"DELETE FROM last_accounts WHERE device = {player.Device}");
        return NetWorkErrorCode.OK;
    }

    /// <summary>
    /// Relies on the sign-in check that LastAccount made before it stored the row.
    /// </summary>
    private static Reply<LastAccountData> LastAccountData(Player player)
    {
        var account = player.Data.Rows(
            $"SELECT kind, name FROM last_accounts WHERE device = {player.Device}",
            row => new SocialAccount((AccountKind)row.GetInt32(0), row.GetString(1))).FirstOrDefault();
        return account is null ? new LastAccountData("", 0, "{}") : SaveOf(player, account);
    }

    private static LastAccountData SaveOf(Player player, SocialAccount account)
    {
        // User id 0 tells the game that the social account has no account here yet; Find answers
        // only ids above 0.
        var userId = new AccountStore(player).Find(account.Kind, account.SocialId) ?? 0;
        return new LastAccountData(account.SocialId, userId, new CloudSave(player.Data, userId).ToJson());
    }
}
