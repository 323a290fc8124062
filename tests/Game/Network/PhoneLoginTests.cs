using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Network;

public sealed class PhoneLoginTests : IDisposable
{
    private const string Phone = "13800138000";
    private readonly NetworkGame game = new(new Uri("http://127.0.0.1:1"));

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("13800138000", true)]
    [InlineData("1380013800", false)]
    [InlineData("138001380000", false)]
    [InlineData("1380013800 ", false)]
    [InlineData("+8613800138", false)]
    [InlineData("１3800138000", false)]
    public void APhoneNumberHasElevenDigits(string number, bool isValid) => Assert.Equal(isValid, LoginManager.Instance.IsValidPhoneNumber(number));

    [Fact]
    public async Task TheCodeThatTheGameShowsBindsThePhoneToTheDevicesSave()
    {
        game.App.Get<LocalServer>().Start();
        CNChannelTools.Instance.ChannelName = "taptap";
        LoginManager.Instance.Init();
        game.LogIn();
        game.Store.SetString("name", "Ada");

        var service = AccountClient.Current;
        Assert.Equal(0, (await service.Ask<object>(AccountPaths.PhoneCode, new PhoneCodeRequest(Phone))).code);
        game.App.RunUntil(() => game.Question != "");
        var code = string.Concat(game.Question.Where(char.IsAsciiDigit).Take(6));
        Assert.Equal(0, (await service.Ask<object>(AccountPaths.PhoneSignIn, new PhoneSignIn(game.App.Get<Device>().Id, Phone, code))).code);

        game.App.MakeCurrent();
        LoginManager.Instance.SMSLoginWithVerifyCode(Phone, code);
        LoginManager.Instance.OnLoginWithVerifyCode("""{"code":0,"message":""}""");
        game.App.RunUntil(() => game.App.Get<Settings>().GetText("TK_gameCenterIdString") == Phone);
        Assert.Equal(LoginKeepAccountType.phone, game.Accounts.loginKeepAccountType);
        Assert.Equal("Ada", game.Store.GetString("name"));
        Assert.DoesNotContain(game.App.Log.Lines, line => line.Text.Contains(Phone, StringComparison.Ordinal));
    }
}
