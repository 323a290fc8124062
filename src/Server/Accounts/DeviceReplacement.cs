using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Gives all that belongs to the device that played last to another one.</summary>
internal static class DeviceReplacement
{
    /// <summary>False when nobody has played yet, or when the server knows the new device.</summary>
    public static bool Run(Database data, string deviceId)
    {
        using var transaction = data.Begin();
        var device = Secret.Hash(deviceId);
        var isKnown = data.Value<int>($"SELECT EXISTS (SELECT 1 FROM logins WHERE kind = {AccountKind.Device} AND name = {device})") == 1;
        if (isKnown || data.Value<string>($"SELECT device FROM sessions ORDER BY created DESC LIMIT 1") is not { } lost) return false;

        data.Change($"UPDATE logins SET name = {device} WHERE kind = {AccountKind.Device} AND name = {lost}");
        data.Change($"UPDATE sign_ins SET device = {device} WHERE device = {lost}");
        data.Change($"UPDATE last_accounts SET device = {device} WHERE device = {lost}");
        transaction.Commit();
        return true;
    }
}
