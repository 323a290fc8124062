using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>Tells which player the platform's game centre knows. Only some platforms have one, and then it speaks by itself.</summary>
[ObjectName("GameCenterHelper")]
public sealed class GameCenterHelper : KeptSingleton<GameCenterHelper>
{
    private static readonly AppLocal<Action<string>?> authenticated = new();
    private static readonly AppLocal<Action<GameCenterErrorCode>?> failed = new();
    private static readonly AppLocal<Action<bool>?> availabilityChanged = new();
    private static readonly AppLocal<Action<string>?> playerChanged = new();

    /// <summary>Raised with the player, or with an empty text when there is none: whoever waits for the login goes on.</summary>
    public static ref Action<string>? OnAuthenticateSuccessEvent => ref authenticated.Value;

    public static ref Action<GameCenterErrorCode>? OnAuthenticateErrorEvent => ref failed.Value;

    public static ref Action<bool>? OnAvailabilityChangedEvent => ref availabilityChanged.Value;

    public static ref Action<string>? OnPlayerInfoChangedEvent => ref playerChanged.Value;

    public string playerId { get; private set; } = "";

    public void loginGameCenter(bool isAutoLogin)
    {
    }

    public void jumpToGameCenter()
    {
    }

    /// <summary>Called by the platform, as the methods below.</summary>
    public void OnAuthenticateSuccess(string playerID)
    {
        Note(nameof(OnAuthenticateSuccess));
        playerId = playerID;
        OnAuthenticateSuccessEvent?.Invoke(playerID);
    }

    public void OnAuthenticateError(string errorCode)
    {
        Note($"{nameof(OnAuthenticateError)}: {errorCode}");
        OnAuthenticateSuccessEvent?.Invoke("");
        _ = int.TryParse(errorCode, CultureInfo.InvariantCulture, out var code);
        OnAuthenticateErrorEvent?.Invoke((GameCenterErrorCode)code);
    }

    public void OnAvailabilityChanged(string isAuthenticated)
    {
        Note($"{nameof(OnAvailabilityChanged)}: {isAuthenticated}");
        OnAvailabilityChangedEvent?.Invoke(bool.TryParse(isAuthenticated, out var isAvailable) && isAvailable);
    }

    public void OnPlayerInfoChanged(string newPlayerID)
    {
        Note(nameof(OnPlayerInfoChanged));
        playerId = newPlayerID;
        OnPlayerInfoChangedEvent?.Invoke(newPlayerID);
    }

    private static void Note(string message) => Log.Info("[GameCenterHelper] " + message);
}
