using System.Globalization;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>Adds the login headers to a request.</summary>
public static class LoginHeaders
{
    private static readonly (string Header, string Key)[] names =
    [
        ("gameid", "gameid"), ("scene", "sceneId"), (NetHeaders.Token, "token"), (NetHeaders.UserId, "userId"),
    ];

    /// <summary>False when no account is logged in: then the request should not be sent.</summary>
    public static bool AddTo(WebRequest request)
    {
        var login = UserDataManager.Instance.UserInfoData;
        foreach (var (header, key) in names)
        {
            if (login is null || !login.TryGetValue(key, out var value)) return false;
            request.Headers[header] = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        }

        return true;
    }
}
