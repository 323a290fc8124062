using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Network;

/// <summary>
/// Asks the platform for permissions and for the player's social account. Its answers are sent to the scene object "SDKManager".
/// </summary>
public sealed class SDKManager : KeptSingleton<SDKManager>
{
    /// <summary>Names the game to the provider of the social accounts; the desktop's stand-in needs no name.</summary>
    private const string WebClientId = "";

    private static readonly AppLocal<Signal<PermissionsState>> camera = new(() => new());
    private static readonly AppLocal<Signal<PermissionsState>> externalStorage = new(() => new());
    private static readonly AppLocal<Signal<PermissionsState>> readPhoneState = new(() => new());

    /// <summary>Raised with the social account to which the player has signed in; with an empty text when that failed.</summary>
    public Signal<string> GameCenterId { get; } = new();

    public static Signal<PermissionsState> OnAndroidCameraPermissionCallBack => camera.Value;

    public static Signal<PermissionsState> OnAndroidExternalStoragePermissionCallBack => externalStorage.Value;

    public static Signal<PermissionsState> OnAndroidReadPhoneStatePermissionCallBack => readPhoneState.Value;

    /// <summary>Makes the scene object to which the platform sends its answers.</summary>
    public static void Initialize() => _ = Instance;

    public static void CheckCameraPermissions() => PlatformActivity.Current?.Call("requestCameraPermission");

    public static void CheckExternalStoragePermissions() => PlatformActivity.Current?.Call("requestExternalStoragePermissions");

    public static void CheckAndRequestReadPhoneStatePermission() => PlatformActivity.Current?.Call("requestReadPhoneStatePermission");

    /// <summary>Lets the player sign in to a social account.</summary>
    public void CallAndroidExecuteFirebaseUidByGameLogin() =>
        PlatformActivity.Current?.Call("executFirebaseUidByGameLogin", WebClientId, new FirebaseLoginCallback());

    public void OnAndroidPermissionsCameraCallBack(string codeId) => camera.Value.Raise(Read(codeId));

    public void OnAndroidPermissionsExternalStorageCallBack(string codeId) =>
        externalStorage.Value.Raise(Read(codeId));

    public void OnAndroidPermissionsReadPhoneStateCallBack(string codeId) =>
        readPhoneState.Value.Raise(Read(codeId));

    /// <summary>The platform tells by itself to which social account the player has signed in.</summary>
    public void OnSendFirbaseUid(string callBackValue)
    {
        var answer = Json.ReadMap(callBackValue);
        var isSignedIn = UserDataManager.ToText(answer?.GetValueOrDefault("status")) == "1";
        GameCenterId.Raise(isSignedIn ? UserDataManager.ToText(answer?.GetValueOrDefault("value")) : "");
    }

    private static PermissionsState Read(string code) =>
        int.TryParse(code, CultureInfo.InvariantCulture, out var state) ? (PermissionsState)state : PermissionsState.ForTheFirstTime;
}
