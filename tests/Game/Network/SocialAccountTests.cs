/*
 * Tests how the save of a device is bound to a social account, and what happens when the account
 * already has another save. Bind prepares a device with a named player and an account on the
 * server from NetworkTest. Starting Game again with the same device name shows what outlasts a
 * restart, so the earlier game is disposed first. Two tests put a proxy into the line to get
 * answers that the server wouldn't give by itself.
 */
using System.Net;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Player;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Network;

/// <summary>What the settings tell about the social account, and a device on which the player signs in to another one.</summary>
public sealed class SocialAccountTests : NetworkTest
{
    [Fact]
    public void TheSettingsTellWhyThereIsNothingToSynchronise()
    {
        var game = Game().LogIn();
        game.App.Get<Device>().IsCutOff = true;
        Assert.Equal(game.Text(TextId.NoNetwork), AnswerToButton());
        game.App.Get<Device>().IsCutOff = false;

        game.SignIn("ada");
        game.Synchronise();
        // Agrees to the question that Synchronise ended with. The binding is then under way, so
        // the next press is told AccountBinding, and AccountAlreadySynced once the account is
        // known.
        game.Answer();
        Assert.Equal(game.Text(TextId.AccountBinding), AnswerToButton());
        game.App.RunUntil(() => IsKnown(game, "ada"));
        Assert.Equal(game.Text(TextId.AccountAlreadySynced), AnswerToButton());
        // The button is pressed four times, and each press gives a 5: without network and in
        // Synchronise as a device (1:5 1:5), then during and after the binding as a social account
        // (2:5, 2:5). The 2:2 between the last two is the binding itself.
        Assert.Equal("1:1 1:5 1:5 2:5 2:2 2:5", game.SaveReports);

        string AnswerToButton()
        {
            // Calls what the button does, lets two frames pass for the dialog, and reads its text
            // before the answer closes it.
            game.Accounts.DataSyncToServer();
            game.App.Frames(2);
            var text = game.Question;
            game.Answer();
            return text;
        }
    }

    [Fact]
    public void WhoSignsInDuringTheLoginIsBoundAfterIt()
    {
        var game = Game();
        game.App.Get<DesktopKits>().SignIn("ada");
        game.App.Run(1);
        // Begin doesn't wait for the save as LogIn does, so the account arrives in the middle of
        // the login.
        game.Begin().Accounts.OnSocialAccountIdGet("ada");
        game.App.RunUntil(() => IsKnown(game, "ada"));
        game.Dispose();
        Assert.Equal("ada", Game().LogIn().Accounts.GameCenterIdTK);
    }

    [Fact]
    public void SigningInToTheSameAccountAgainAsksNothing()
    {
        Bind("device", "ada", "Ada").Dispose();
        var game = Game().LogIn();
        game.SignIn("ada");
        game.App.Run(1);
        Assert.Equal(("", true), (game.Question, IsKnown(game, "ada")));
        // No choice between two saves may be on offer, since both sides are the same account.
        Assert.False(PopupWindowManager.Instance.Offers[GameState.TwoDataShowPanel].TryShow());

        // Another one counts from the next start on.
        game.Accounts.OnSocialAccountIdGet("bob");
        Assert.Equal("ada", game.Store.GetGameCenterId());
    }

    /// <param name="takesOther">Whether the player goes on with the save of the account that is signed in now.</param>
    [Theory]
    [InlineData(false, "bob", "Bob")]
    [InlineData(true, "ada", "Ada")]
    public void WhoSignsInToAnotherAccountChoosesBetweenTheirSaves(bool takesOther, string account, string player)
    {
        Bind("first", "ada", "Ada").Dispose();
        Bind("second", "bob", "Bob").Dispose();
        // This device belongs to Bob, so signing in to "ada" makes Bob's save the local one and
        // Ada's the cloud's.
        var game = Game("second").LogIn();
        game.SignIn("ada");
        game.App.RunUntil(() => game.Accounts.GetCloudData() is not null);
        Assert.Equal(("Bob", "Ada"), (game.Accounts.GetLocalData()!.PlayerNameKey, game.Accounts.GetCloudData()!.PlayerNameKey));

        if (takesOther) game.Accounts.OnClickSelectionCloud();
        else game.Accounts.OnClickSelectionLocation();
        game.App.RunUntil(() => IsKnown(game, account) && game.Store.GetString("playerNameKey") == player);
        game.Dispose();

        // The choice has to be there after a restart too, not just in the running game.
        game = Game("second").LogIn();
        Assert.Equal((account, player), (game.Accounts.GameCenterIdTK, game.Store.GetString("playerNameKey")));
    }

    [Fact]
    public void WhenSomebodyElseHasTakenTheAccountThePlayerChooses()
    {
        var game = Game();
        // Starts without a fault so that the login gets through. The handler below switches the
        // refusal on, and off again once the line has failed.
        using var line = new BadLine(game.App) { Code = AccountCode.SocialAccountTaken, Fault = LineFault.None };

        // The server refuses what follows the first answer about the account, which is the binding.
        KeepAccountUtils.EventGetGamecenterDataAct.Add(_ => line.Fault = line.HasFailed ? LineFault.None : LineFault.Refusal);

        game.LogIn().SignIn("ada");
        game.App.RunUntil(() => game.Accounts.GetCloudData() is not null);
        Assert.True(PopupWindowManager.Instance.Offers[GameState.TwoDataShowPanel].TryShow());
        // The refused binding leaves the player logged in by the device until they choose.
        Assert.Equal(LoginKeepAccountType.device, game.Accounts.LoginKeepAccountType);
    }

    [Fact]
    public void AFullCloudSaveIsTold()
    {
        var game = Game();
        // The refusal is in the body's code, while the HTTP status says OK, so the game has to
        // read the body to notice it.
        using var line = new LossyProxy(
            game.App, AccountPaths.Save, status: HttpStatusCode.OK, body: $$"""{"code":{{AccountCode.SaveTooLarge}},"message":""}""");
        game.LogIn();
        // Changing the save makes the game send it, which brings the refusal.
        game.Store.SetString("playerNameKey", "Ada");
        game.App.RunUntil(() => game.IsOpen(GameState.ToastPrefab));
        Assert.Equal(game.Text(TextId.SaveFull), UIManager.Instance.GetObjByGameState(GameState.ToastPrefab)!.GetBelow<Text>()!.Text);
    }

    /// <summary>
    /// Asks for the first save as well, because the settings alone don't show that the login is
    /// through.
    /// </summary>
    private static bool IsKnown(NetworkGame game, string account) =>
        game.Store.FirstUpdate && game.App.Get<Settings>().GetText("TK_gameCenterIdString") == account;

    private NetworkGame Bind(string device, string account, string name)
    {
        var game = Game(device).LogIn();
        // Set before the sign-in, so that the save bound to the account already has the name by
        // which the tests tell the players apart.
        game.Store.SetString("playerNameKey", name);
        game.SignIn(account);
        game.App.RunUntil(() => IsKnown(game, account));
        return game;
    }
}
