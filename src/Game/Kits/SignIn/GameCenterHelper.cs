using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Reports the game centre's signed-in player. Only some platforms have one, and it calls back by itself.</summary>
[ObjectName("GameCenterHelper")]
public sealed class GameCenterHelper : KeptSingleton<GameCenterHelper>
{
    private static readonly AppLocal<Signal<string>> authenticated = new(() => new());
    private static readonly AppLocal<Signal<GameCenterErrorCode>> failed = new(() => new());
    private static readonly AppLocal<Signal<bool>> availabilityChanged = new(() => new());
    private static readonly AppLocal<Signal<string>> playerChanged = new(() => new());

    /// <summary>Raised with the player, or with an empty text when there is none: code that waits for the login goes on.</summary>
    public static Signal<string> OnAuthenticateSuccessEvent => authenticated.Value;

    public static Signal<GameCenterErrorCode> OnAuthenticateErrorEvent => failed.Value;

    public static Signal<bool> OnAvailabilityChangedEvent => availabilityChanged.Value;

    public static Signal<string> OnPlayerInfoChangedEvent => playerChanged.Value;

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
        authenticated.Value.Raise(playerID);
    }

    public void OnAuthenticateError(string errorCode)
    {
        Note($"{nameof(OnAuthenticateError)}: {errorCode}");
        authenticated.Value.Raise("");
        _ = int.TryParse(errorCode, CultureInfo.InvariantCulture, out var code);
        failed.Value.Raise((GameCenterErrorCode)code);
    }

    public void OnAvailabilityChanged(string isAuthenticated)
    {
        Note($"{nameof(OnAvailabilityChanged)}: {isAuthenticated}");
        availabilityChanged.Value.Raise(bool.TryParse(isAuthenticated, out var isAvailable) && isAvailable);
    }

    public void OnPlayerInfoChanged(string newPlayerID)
    {
        Note(nameof(OnPlayerInfoChanged));
        playerId = newPlayerID;
        playerChanged.Value.Raise(newPlayerID);
    }

    private static void Note(string message) => Log.Info("[GameCenterHelper] " + message);
}
