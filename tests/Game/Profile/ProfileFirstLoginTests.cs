using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Profile;

public sealed class ProfileFirstLoginTests
{
    [Theory]
    [InlineData("tornel", new[] { "GuestBtn", "YesBtnObj" })]
    [InlineData("douyin", new[] { "GuestBtn", "PrivacyToggle", "GuestBtn", "YesBtnObj" })]
    public void ANewPlayerGetsInAsAGuest(string channel, string[] taps)
    {
        using var game = new TestGame(app =>
        {
            app.Get<LocalServer>().Start();
            KitSettings.Channel = channel;
        });
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.VersionPanel));
        foreach (var tap in taps)
        {
            game.App.Run(1);
            game.Hand.Click(tap);
        }

        game.App.RunUntil(() => PreparedPlayers.HasLanded && !UIManager.Instance.IsOpenPanel(GameState.VersionPanel));
    }
}
