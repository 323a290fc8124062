/*
 * Tests what SDKManager reports on a desktop about permissions and sign-ins, with callbacks that
 * write to the list told. What the game asks for is answered in a later step of the App, while a
 * message sent through World arrives at once.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Network;

public sealed class SDKManagerTests : NetworkTest
{
    private readonly List<string> told = [];

    [Fact]
    public void ADesktopGivesEveryPermission()
    {
        var game = Game();
        SDKManager.Initialize();
        SDKManager.OnAndroidCameraPermissionCallBack.Add(state => told.Add($"camera {state}"));
        SDKManager.OnAndroidExternalStoragePermissionCallBack.Add(state => told.Add($"storage {state}"));
        SDKManager.OnAndroidReadPhoneStatePermissionCallBack.Add(state => told.Add($"phone {state}"));
        SDKManager.CheckCameraPermissions();
        SDKManager.CheckExternalStoragePermissions();
        SDKManager.CheckAndRequestReadPhoneStatePermission();
        // No callback runs inside the call that asks; the step below brings all three, in the
        // order of the calls.
        Assert.Empty(told);
        game.App.Step(0.1f);
        Assert.Equal(["camera HasAllowed", "storage HasAllowed", "phone HasAllowed"], told);
    }

    /// <summary>
    /// A failed or empty answer is still reported once, as an account without a name.
    /// </summary>
    [Theory]
    [InlineData("""{"status":"1","value":"ada"}""", "ada")]
    [InlineData("""{"status":"-1","code":"12"}""", "")]
    [InlineData("", "")]
    public void ThePlatformTellsWhoHasSignedIn(string answer, string account)
    {
        var game = Game();
        SDKManager.Instance.GameCenterId.Add(told.Add);
        Assert.True(game.App.World.Send("SDKManager", "OnSendFirbaseUid", answer));
        Assert.Equal([account], told);
    }

    [Fact]
    public void ASignInThatTheGameAsksForFailsUntilThereIsAnAccount()
    {
        var game = Game();
        SDKManager.Instance.GameCenterId.Add(told.Add);
        SDKManager.Instance.CallAndroidExecuteFirebaseUidByGameLogin();
        game.App.Step(0.1f);
        Assert.Empty(told);
        // A failure reaches no callback here; its reason is found in the settings.
        Assert.Equal("no account", game.App.Get<Settings>().GetText("FirebaseLoginErrorDatas"));

        game.App.Get<DesktopKits>().SignIn("ada");
        // The sign-in reports "ada" by itself, and asking again reports it a second time, hence
        // two entries.
        game.App.RunUntil(() => told.Count == 1);
        SDKManager.Instance.CallAndroidExecuteFirebaseUidByGameLogin();
        game.App.Step(0.1f);
        Assert.Equal(["ada", "ada"], told);
    }
}
