using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Kits;

/// <summary>
/// Stands in for the activity in which a phone runs the game. On a desktop every permission is given; social accounts exist only
/// for tests.
/// </summary>
internal sealed class DesktopActivity
{
    private const string Allowed = "1";
    private const string NobodySignedIn = """{"status":"-1","code":"no account"}""";
    private string account = "";

    public void requestCameraPermission() => Send("OnAndroidPermissionsCameraCallBack", Allowed);

    public void requestExternalStoragePermissions() => Send("OnAndroidPermissionsExternalStorageCallBack", Allowed);

    public void requestReadPhoneStatePermission() => Send("OnAndroidPermissionsReadPhoneStateCallBack", Allowed);

    public void executFirebaseUidByGameLogin(string webClientId, object callback) =>
        new JavaObject(callback).Call("OnSendFirebaseLoginInfo", account == "" ? NobodySignedIn : ToAnswer(account));

    /// <summary>Proves to the account service that this device holds the account, and then tells the game.</summary>
    public async void SignIn(string testAccount)
    {
        var request = new TestSignIn(App.Current.Get<Device>().Id, AccountKind.GooglePlay, testAccount);
        var mainThread = App.Current.Get<MainThread>();
        var asking = AccountClient.Current.Ask<object>(AccountPaths.TestSignIn, request);
        var reply = await App.Current.Get<Lockstep>().Join(asking).ConfigureAwait(false);
        mainThread.Post(() =>
        {
            if (reply.code != NetWorkErrorCode.OK)
            {
                Log.Warning($"Nobody can sign in to this test account: {reply.code}");
                return;
            }

            account = testAccount;
            Send("OnSendFirbaseUid", ToAnswer(testAccount));
        });
    }

    private static string ToAnswer(string account) => Json.Write(new { status = "1", value = account });

    /// <summary>The answer comes with a later frame, as it would from outside; until the game listens, it waits.</summary>
    private static void Send(string method, string text) => App.Current.Get<MainThread>().Post(() =>
    {
        if (!App.Current.World.Send("SDKManager", method, text)) Send(method, text);
    });
}
