/*
 * Tests the phone login from the check of a number to the choice between two saves and the
 * question of age. The field game runs the server through its LocalServer, which a test must start
 * before anybody logs in, and its dialog shows the codes. Begin logs a game in and names its
 * player; SignIn then asks for a code and logs in with it. The managers are reached through a
 * static Instance that follows the current App, so whoever switches between two games has to make
 * the right one current first.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Tests.Network;

public sealed class PhoneLoginTests : IDisposable
{
    /// <summary>
    /// Passes the check for eleven digits, and comes back as the account's id in the settings.
    /// </summary>
    private const string Phone = "13800138000";
    private readonly NetworkGame game = new(new Uri("http://127.0.0.1:1"));

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Four of the six cases have eleven characters, so the length alone decides nothing: a
    /// trailing space, a plus sign and a full-width １ are each refused. The last of these counts as
    /// a digit for char.IsDigit, but isn't an ASCII digit.
    /// </summary>
    [Theory]
    [InlineData("13800138000", true)]
    [InlineData("1380013800", false)]
    [InlineData("138001380000", false)]
    [InlineData("1380013800 ", false)]
    [InlineData("+8613800138", false)]
    [InlineData("１3800138000", false)]
    public void APhoneNumberHasElevenDigits(string number, bool isValid) =>
        Assert.Equal(isValid, LoginManager.Instance.IsValidPhoneNumber(number));

    [Theory]
    [InlineData(true, "Ada")]
    [InlineData(false, "Bob")]
    public void APhoneBringsTheSaveToAnotherDeviceWhereThePlayerChooses(bool takesCloud, string name)
    {
        game.App.Get<LocalServer>().Start();
        Begin(game, "Ada");
        SignIn(game);
        // The second device may only sign in once the first has bound its save to the phone, or
        // there would be no save of Ada's to choose.
        game.App.RunUntil(() => game.App.Get<Settings>().GetText("TK_gameCenterIdString") == Phone);
        Assert.Equal((LoginKeepAccountType.phone, "Ada"), (game.Accounts.LoginKeepAccountType, game.Store.GetString("playerNameKey")));
        // The player's number must not get into the log, not even as part of a line.
        Assert.DoesNotContain(game.App.Log.Lines, line => line.Text.Contains(Phone, StringComparison.Ordinal));

        // Takes its address from the first game, so that both devices play on one server.
        using var other = new NetworkGame(game.App.Get<ServerHosts>().DomesticApi);
        Begin(other, "Bob");
        UIManager.Instance.ShowUI(GameState.MainUI);
        game.App.Run(60);
        SignIn(other);
        other.App.RunUntil(() => other.IsOpen(GameState.TwoDataShowPanel));
        other.App.Run(1);
        other.Hand.Click(takesCloud ? "KeepCloudBtn" : "KeepLocalBtn");
        var question = UIManager.Instance.GetObjByGameState(GameState.KeepDialogPanel)!.Get<KeepDialogPanel>()!.BodyText.Text;
        // The confirmation names the player whose save goes on: Ada when the cloud's is taken, Bob
        // when the device's is kept.
        Assert.Equal(Texts.Get(takesCloud ? TextId.SaveLoadAccount : TextId.SaveGoOnLocally, name), question);
        other.App.Run(1);
        other.Hand.Click("ConfirmBtn");

        other.WaitForSave();
        Assert.Equal(name, other.Store.GetString("playerNameKey"));
        other.App.Run(5);
        // The choice is closed either way, and VersionPanel is open only for a player who kept the
        // local save.
        Assert.Equal((false, !takesCloud), (other.IsOpen(GameState.TwoDataShowPanel), other.IsOpen(GameState.VersionPanel)));
        Assert.False(PopupWindowManager.Instance.Offers[GameState.TwoDataShowPanel].TryShow());
    }

    [Theory]
    [InlineData(true, AntiAddictionUserType.USER_TYPE_ADULT)]
    [InlineData(false, AntiAddictionUserType.USER_TYPE_TEEN)]
    public void APlayerWhoLastSignedInByPhoneIsAskedForTheirAgeAfterTheLogin(bool isAdult, AntiAddictionUserType type)
    {
        game.App.Get<LocalServer>().Start();
        KitSettings.Channel = "taptap";
        AntiAddictionManager.Instance.Init();
        // Has to be stored before the login, which finds it there. It reads 3 here and 4 once the
        // question is answered.
        game.Store.SetInt("curLoginType", 3, KeyStore.Device);
        game.LogIn();
        game.App.RunUntil(() => game.Question == Texts.Get(TextId.AgeQuestion));
        game.Answer(yes: isAdult);
        Assert.Equal((int)type, AntiAddiction.getUserType(""));

        // The next start asks nobody who only played on.
        game.App.Frames(2);
        Assert.Equal(4, game.Store.GetInt("curLoginType", 0, KeyStore.Device));
    }

    [Fact]
    public void ARefusedCodeTellsWhy()
    {
        game.App.Get<LocalServer>().Start();
        Begin(game, "Ada");
        var (login, told) = (LoginManager.Instance, new List<string>());
        // Both kinds of failure go into one list, so the last assertion checks their order as well
        // as their texts.
        login.CodeFailed.Add(told.Add);
        login.LoginFailed.Add(told.Add);
        login.SMSGetVerifyCode(Phone);
        game.App.RunUntil(() => game.Question != "");
        game.Answer();

        // The first code was sent and its dialog answered, so a second request for the same number
        // straight away comes too soon. Each step waits for its own message before the next
        // begins, which keeps the order fixed.
        login.SMSGetVerifyCode(Phone);
        game.App.RunUntil(() => told.Count == 1);
        login.SMSLoginWithVerifyCode(Phone, "");
        game.App.RunUntil(() => told.Count == 2);
        login.SMSGetVerifyCode("1");
        game.App.RunUntil(() => told.Count == 3);
        Assert.Equal(new[] { TextId.PhoneCodeTooSoon, TextId.PhoneCodeWrong, TextId.PhoneCodeFailed }.Select(Texts.Get), told);
    }

    private static void Begin(NetworkGame game, string name)
    {
        // The channel, the player's age and LoginManager are set up before the login. The name
        // comes after it, because LogIn returns only when the first save has arrived.
        game.App.MakeCurrent();
        KitSettings.Channel = "taptap";
        AntiAddiction.updateUserType((int)AntiAddictionUserType.USER_TYPE_ADULT);
        LoginManager.Instance.Init();
        game.LogIn().Store.SetString("playerNameKey", name);
    }

    /// <summary>The first game, which holds the server, shows the code that a phone would get.</summary>
    private void SignIn(NetworkGame device)
    {
        device.App.MakeCurrent();
        LoginManager.Instance.SMSGetVerifyCode(Phone);
        game.App.RunUntil(() => game.Question != "");
        Assert.StartsWith("Your code is", game.Question, StringComparison.Ordinal);
        // Takes the first six ASCII digits of the dialog, so "Your code is 123456" gives "123456"
        // and later digits don't count.
        var code = string.Concat(game.Question.Where(char.IsAsciiDigit).Take(6));
        game.Answer();

        // Reading game.Question made the first game current, so the device has to be made current
        // again, or the wrong one would log in.
        device.App.MakeCurrent();
        LoginManager.Instance.SMSLoginWithVerifyCode(Phone, code);
    }
}
