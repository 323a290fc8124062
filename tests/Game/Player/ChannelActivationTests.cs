/*
 * Follows a guest login on one channel and records what its analytics kit is told. The kit double
 * is registered with the Java bridge while the app is being set up, before the login screen
 * appears, and notes its calls in order. Both cases must end with the same three reports; they
 * differ in whether the advertising id arrives or the wait for it runs out.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Player;

public sealed class ChannelActivationTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void DouyinHearsOfANewPlayer(bool hasLateId)
    {
        var kit = new AppLogKit();
        using var game = new TestGame(app =>
        {
            app.Get<LocalServer>().Start();
            app.Get<JavaBridge>().Register("com.vizavodo.cnchannel.channel.analytics.RangersAppLogWrapper", kit);
            KitSettings.Channel = "douyin";
        });
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.VersionPanel));
        var isLoaded = false;
        PlayerDataManager.Instance.DataLoaded.Add(() => isLoaded = true);
        // The guest button is pressed again after the privacy toggle, and the dialog is then
        // confirmed.
        foreach (var button in new[] { "GuestBtn", "PrivacyToggle", "GuestBtn", "YesBtnObj" })
        {
            game.App.Run(1);
            game.Hand.Click(button);
        }

        if (hasLateId)
        {
            // With the advertising id, the report need not wait for its time limit.
            game.App.RunUntil(() => isLoaded);
            game.App.World.Send("RangersAppLogUtils", "OnOaidLoadedResult", "id");
            // Checked without running the app further, so the id itself must release the reports.
            Assert.Equal(3, kit.Calls.Count);
        }

        game.App.RunUntil(() => kit.Calls.Count == 3);
        Assert.Equal(["begins by mobile", "registered by mobile", "logged in by mobile"], kit.Calls);
    }

    /// <summary>The channel's own kit, with the calls that a login makes.</summary>
    public sealed class AppLogKit
    {
        internal List<string> Calls { get; } = [];

        public void Init(object activity, string app, string method, bool isLogged) => Calls.Add($"begins by {method}");

        public void EventRegister(string method) => Calls.Add($"registered by {method}");

        public void EventLogin(string method, bool isSuccess) => Calls.Add($"{(isSuccess ? "logged in" : "failed")} by {method}");
    }
}
