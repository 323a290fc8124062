/*
 * Plays through tying a device's save to the social account "ada", and the choice that follows
 * when that account already has another save. Bound leaves a device whose save is tied, and
 * WithTwoSaves adds a second device with its own save; other tests start from Game and log in
 * themselves. The usual path is LogIn, SignIn, Synchronise and then Answer, with RunUntil letting
 * the app work until the outcome shows. A device is known by the name given to Game, so disposing
 * a game and asking for the same name starts that device again with what it had stored.
 */
using Brenvale.Engine;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Network;

public sealed class BindingTests : NetworkTest
{
    [Fact]
    public void ASocialAccountWithoutASaveIsBoundToTheDevices()
    {
        var game = Bound("device", "Ada");
        Assert.Equal("1:1 1:5 2:2", game.SaveReports);
        var user = game.Store.GetUserId();
        // Written after the bind and directly before the game closes, so the check at the end
        // covers late changes as well as the save that was bound.
        game.Store.SetString("city", "9");
        game.Dispose();

        game = Game().LogIn();
        // The reports go on across a restart: the first three entries are those from before, and
        // only 2:1 is new.
        Assert.Equal("1:1 1:5 2:2 2:1", game.SaveReports);
        Assert.Equal(("ada", LoginKeepAccountType.google_play), (game.Accounts.GameCenterIdTK, game.Accounts.LoginKeepAccountType));
        Assert.Equal((user, "9"), (game.Store.GetUserId(), game.Store.GetString("city")));
    }

    [Fact]
    public void SigningInBindsWithoutTheSettingsAndOffersTheSaveOnAnotherDevice()
    {
        var first = Game("first").LogIn();
        first.Store.SetString("playerNameKey", "Ada");
        // Unlike in Bound, there is no Synchronise and no Answer: signing in alone has to lead to
        // the bind.
        first.SignIn("ada");
        first.App.RunUntil(() => IsBound(first));
        first.Dispose();

        var second = Game("second").LogIn();
        second.SignIn("ada");
        second.App.RunUntil(() => second.Accounts.GetCloudData() is not null);
        Assert.Equal("Ada", second.Accounts.GetCloudData()!.PlayerNameKey);
    }

    [Fact]
    public void WhatThePlayerDoesWhileABindIsUnderWayIsKept()
    {
        var game = Game().LogIn();
        game.SignIn("ada");
        game.Synchronise();
        game.Answer();
        // The bind has been accepted but no frame has been awaited since, so this change falls
        // into the middle of it. It must outlast both the end of the bind and a restart.
        game.Store.SetString("name", "Ada");
        game.App.RunUntil(() => IsBound(game));
        Assert.Equal("Ada", game.Store.GetString("name"));
        game.Dispose();
        Assert.Equal("Ada", Game().LogIn().Store.GetString("name"));
    }

    [Fact]
    public void WhoDoesNotWantToBindPlaysOn()
    {
        var game = Game().LogIn();
        game.SignIn("ada");
        game.Synchronise();
        Assert.Equal(game.Text(565), game.Question);
        // The same question as in Bound, answered with no. Waiting for the loading to end makes
        // sure that the refusal has been worked through before the account is found unbound.
        game.Answer(yes: false);
        game.App.RunUntil(() => !game.IsLoading);
        Assert.False(IsBound(game));
    }

    [Fact]
    public void WithoutASocialAccountThePlayerIsToldToSignIn()
    {
        var game = Game().LogIn();
        game.Synchronise();
        Assert.Equal(Texts.Get(TextId.AccountNotSignedIn, "Google Play", "Google Play"), game.Question);
    }

    [Fact]
    public void ASaveThatCouldNotBeFetchedCanBeAskedForAgain()
    {
        Bound("first", "Ada");
        var second = Game("second").LogIn();
        second.SignIn("ada");
        second.App.RunUntil(() => second.Accounts.GetCloudData() is not null);
        // The bad line lasts for this one call and is taken away when the block ends, so the later
        // Synchronise reaches the server.
        using (new BadLine(second.App) { Code = NetWorkErrorCode.INVALID_PARAM, Fault = LineFault.Refusal }) second.Synchronise();
        Assert.StartsWith(second.Text(TextId.AccountFetchFailed), second.Question, StringComparison.Ordinal);
        second.Answer();
        // The failed fetch must not leave the loading state behind; only then can the player ask
        // again and reach the choice between the saves.
        Assert.False(second.IsLoading);
        second.Synchronise();
        Assert.True(second.IsOpen(GameState.TwoDataUpdatePanel));
    }

    /// <param name="code">With what the server refuses the bind.</param>
    /// <param name="question">What the player is asked then; 0 for nothing.</param>
    [Theory]
    [InlineData(NetWorkErrorCode.INVALID_PARAM, 0)]
    [InlineData(AccountCode.StaleLogin, TextId.AccountOpenedElsewhere)]
    [InlineData(AccountCode.SocialAccountTaken, TextId.AccountBindQuestion)]
    public void AfterARefusalThePlayerCanBindAgain(int code, int question)
    {
        var game = Game();
        // The line is in place before the login but without a fault, so login, saving and signing
        // in go through. The refusal is switched on later, just before the answer that starts the
        // bind.
        using var line = new BadLine(game.App) { Code = code, Fault = LineFault.None };
        game.LogIn();
        game.Store.SetString("playerNameKey", "Ada");
        game.SignIn("ada");
        game.Synchronise();
        // Lets pending work finish, so that the refusal meets the bind and not an earlier request.
        game.App.RunUntilIdle();
        line.Fault = LineFault.Refusal;
        game.Answer();
        if (question != 0)
        {
            game.App.RunUntil(() => game.Question != "");
            Assert.Equal(game.Text(question), game.Question);
            game.Answer();
        }

        // HasFailed comes first for a reason: the other two conditions can hold before the refusal
        // has arrived, and the wait would end too early.
        game.App.RunUntil(() => line.HasFailed && game.Store.FirstUpdate && !game.IsLoading);
        // Some cases are bound by now, because the answer to the question led there; the others
        // need a second try. The fault is not reset, so that try counts on the line refusing no
        // further.
        if (!IsBound(game))
        {
            game.Synchronise();
            game.Answer();
        }

        game.App.RunUntil(() => IsBound(game));
        Assert.Equal("Ada", game.Store.GetString("playerNameKey"));
    }

    [Fact]
    public void ThePlayerMayTakeTheSocialAccountsSave()
    {
        var (first, second) = WithTwoSaves();
        Assert.Equal(("Bob", "Ada"), (second.Accounts.GetLocalData()!.PlayerNameKey, second.Accounts.GetCloudData()!.PlayerNameKey));
        Assert.True(second.Accounts.IsCloudNewLocal());

        Click(second, "DownLoad");
        second.App.RunUntil(() => second.Question != "");
        Assert.Equal(second.Text(569), second.Question);
        // Taking the save means taking the account: the second device now has the user id of the
        // first, not just a copy of its name.
        Assert.Equal((first.Store.GetUserId(), "Ada"), (second.Store.GetUserId(), second.Store.GetString("playerNameKey")));
        Assert.False(second.IsOpen(GameState.TwoDataUpdatePanel));
        Assert.Equal("1:1 1:5 2:4", second.SaveReports);
    }

    [Fact]
    public void ThePlayerMayReplaceTheSocialAccountsSave()
    {
        var (first, second) = WithTwoSaves();
        // One click chooses and two more confirm, whereas the download above needs a single click.
        Click(second, "UpLoad", "YesBtnObj", "YesBtnObj");
        second.App.RunUntil(() => second.Question == second.Text(568));
        Assert.Equal("1:1 1:5 2:3", second.SaveReports);
        first.Dispose();

        // The first device is started again and finds the account of the second: replacing the
        // save ties "ada" to the other user id.
        first = Game("first").LogIn();
        Assert.Equal((second.Store.GetUserId(), "Bob"), (first.Store.GetUserId(), first.Store.GetString("playerNameKey")));
    }

    [Fact]
    public void ADeviceWithoutASaveCanOnlyTakeTheOther()
    {
        Bound("first", "Ada");
        var game = Game("second").LogIn();
        game.SignIn("ada");
        game.Synchronise();
        // The second device has set no player name. Uploading leads to a question that ends in
        // (-213), and the answer to it brings the save of the social account instead.
        game.Accounts.UploadDataToServer();
        game.App.RunUntil(() => game.Question.EndsWith("(-213)", StringComparison.Ordinal));

        game.Answer();
        game.App.RunUntil(() => IsBound(game));
        Assert.Equal("Ada", game.Store.GetString("playerNameKey"));
        game.Dispose();
        Assert.Equal("Ada", Game("second").LogIn().Store.GetString("playerNameKey"));
    }

    /// <param name="notice">By what the first device notices it.</param>
    [Theory]
    [InlineData("a change of the save")]
    [InlineData("a message")]
    [InlineData("the mails")]
    public void WhenAnotherDeviceHasPlayedOnItsSaveCounts(string notice)
    {
        var (first, second) = WithTwoSaves();
        // The second device takes over the account of the first, changes the name to Eve and
        // closes. From here on the first device holds an outdated login and an outdated save.
        second.Accounts.LoadCloudOnly();
        second.App.RunUntil(() => second.Question != "");
        second.Store.SetString("playerNameKey", "Eve");
        second.Dispose();

        // The second game was started last, so the first has to be current again before a static
        // Instance is used on its behalf.
        first.App.MakeCurrent();
        if (notice == "a message") first.Ask(NetMessageId.GAME_COMMON_CONFIG_MESSAGE);
        else if (notice == "the mails") KeepAccountUtils.Instance!.GetMessageBox(0);
        else first.Store.SetString("playerNameKey", "Old");
        first.App.RunUntil(() => first.Question != "");
        Assert.Equal(first.Text(166), first.Question);

        // Another message takes the place of the notice. Once it is answered the notice has to
        // come back, since the device cannot play on with its old save.
        first.Tell("Something else");
        Assert.Equal("Something else", first.Question);
        first.Answer();
        first.App.RunUntil(() => first.Question == first.Text(166));
        first.Answer();
        first.WaitForSave();
        // In the case of a changed save the device had written "Old"; that must give way to Eve.
        Assert.Equal("Eve", first.Store.GetString("playerNameKey"));
    }

    [Fact]
    public void WhoseAccountWasOpenedElsewhereMayLeaveIt()
    {
        var (first, second) = WithTwoSaves();
        second.Accounts.LoadCloudOnly();
        second.App.RunUntil(() => second.Question != "");
        first.Ask(NetMessageId.GAME_COMMON_CONFIG_MESSAGE);
        first.App.RunUntil(() => first.Question == first.Text(TextId.AccountOpenedElsewhere));
        // Yes would load the newer save, as in the test above; no ends the game.
        first.Answer(yes: false);
        Assert.True(first.App.IsQuitting);
    }

    /// <param name="code">With what the server refuses the choice.</param>
    /// <param name="isUpload">Whether the player keeps the device's save, or takes the other one.</param>
    [Theory]
    [InlineData(AccountCode.StaleLogin, true)]
    [InlineData(NetWorkErrorCode.INVALID_PARAM, true)]
    [InlineData(NetWorkErrorCode.INVALID_PARAM, false)]
    public void ARefusedChoiceLeavesTheDeviceItsOwnAccount(int code, bool isUpload)
    {
        Bound("first", "Ada");
        var second = Game("second");
        // As in AfterARefusalThePlayerCanBindAgain, the line stays faultless until both saves are
        // known and the app is idle, so that the refusal meets the choice itself.
        using var line = new BadLine(second.App) { Code = code, Fault = LineFault.None };
        second.LogIn().Store.SetString("playerNameKey", "Bob");
        second.SignIn("ada");
        second.Synchronise();
        second.App.RunUntilIdle();
        line.Fault = LineFault.Refusal;
        if (isUpload) second.Accounts.UploadDataToServer();
        else second.Accounts.LoadCloudOnly();
        second.App.RunUntil(() => second.Question != "");
        second.Answer();
        second.WaitForSave();
        // Whichever way the player chose, a refusal leads back to the device's own account with
        // Bob, not to a state between the two.
        Assert.Equal((LoginKeepAccountType.device, "Bob"), (second.Accounts.LoginKeepAccountType, second.Store.GetString("playerNameKey")));
    }

    [Fact]
    public void TheChoiceBetweenTwoSavesWaitsForAMainScreen()
    {
        Bound("first", "Ada");
        var second = Game("second").LogIn();
        second.SignIn("ada");
        second.App.RunUntil(() => second.Accounts.GetCloudData() is not null);
        // The other save is known by now, yet no panel opens by itself. The choice waits among the
        // offers until TryShow is called, which the test does in place of a main screen.
        Assert.False(second.IsOpen(GameState.TwoDataShowPanel));
        // Set after the other save was fetched. The panel still has Bob as the local name, so the
        // local side is not fixed at the time of the fetch.
        second.Store.SetString("playerNameKey", "Bob");
        Assert.True(PopupWindowManager.Instance.Offers[GameState.TwoDataShowPanel].TryShow());
        Assert.Equal((true, "Bob"), (second.IsOpen(GameState.TwoDataShowPanel), second.Accounts.GetLocalData()!.PlayerNameKey));
    }

    [Fact]
    public void ADeviceThatHasToSignInAgainPlaysItsOwnAccount()
    {
        var before = Bound("device", "Ada");
        // Two places that hold the device id are emptied: the setting while the game still runs,
        // the file after it has closed. DeviceIdTests shows that a single damaged copy is made
        // good, so removing one would not be enough.
        before.App.Get<Settings>().Delete("Device.Id");
        before.Dispose();
        File.Delete(Path.Combine(Folder, "device", "device-id"));

        // Begin is used instead of LogIn because this start stops at the question with (-212).
        // Until that is answered no save counts as loaded.
        var game = Game().Begin();
        game.App.RunUntil(() => game.Question.Contains("(-212)", StringComparison.Ordinal));
        Assert.False(game.Store.FirstUpdate);
        game.Answer();
        game.WaitForSave();
        Assert.Equal(LoginKeepAccountType.device, game.Accounts.LoginKeepAccountType);
        game.SignIn("ada");
        game.Synchronise();
        // The save was not lost with the id: it is still tied to "ada" and is found after signing
        // in.
        Assert.Equal("Ada", game.Accounts.GetCloudData()!.PlayerNameKey);
    }

    /// <summary>
    /// One frame runs before each click, so that a button on a panel opened by the click before can
    /// be found.
    /// </summary>
    private static void Click(NetworkGame game, params string[] buttons)
    {
        foreach (var button in buttons)
        {
            game.App.Run(1);
            game.Hand.Click(button);
        }
    }

    /// <summary>
    /// Needs both a loaded save and the remembered account, as either alone can be there while a
    /// bind is under way. It knows only "ada", the account that these tests sign in with.
    /// </summary>
    private static bool IsBound(NetworkGame game) =>
        game.Store.FirstUpdate && game.App.Get<Settings>().GetText("TK_gameCenterIdString") == "ada";

    /// <summary>
    /// Needs a social account that has no save yet; otherwise the choice between two saves would
    /// come instead of question 565. The game is returned running, and a caller that wants to
    /// restart the device has to dispose it first.
    /// </summary>
    private NetworkGame Bound(string device, string name)
    {
        var game = Game(device).LogIn();
        game.Store.SetString("playerNameKey", name);
        game.Store.SetString("levelComplete", "3");
        game.SignIn("ada");
        game.Synchronise();
        Assert.Equal(game.Text(565), game.Question);
        game.Answer();
        game.App.RunUntil(() => IsBound(game));
        return game;
    }

    /// <summary>The first device plays with the social account; the second has a save of its own and looks at both.</summary>
    private (NetworkGame First, NetworkGame Second) WithTwoSaves()
    {
        // The order matters: "ada" must have a save before the second device signs in, or that
        // device would be asked to bind its own.
        var first = Bound("first", "Ada");
        var second = Game("second").LogIn();
        second.Store.SetString("playerNameKey", "Bob");
        second.SignIn("ada");
        second.Synchronise();
        Assert.True(second.IsOpen(GameState.TwoDataUpdatePanel));
        return (first, second);
    }
}
