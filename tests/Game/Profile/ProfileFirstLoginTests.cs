/*
 * Takes a player without a save from the version panel to the landing, once as a guest and once by
 * phone. Start prepares the server and the channel and waits for the version panel, Click plays
 * the taps, and WaitForLanding ends both ways in. The channel decides whether the privacy terms
 * have to be agreed to first.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Profile;

public sealed class ProfileFirstLoginTests
{
    [Theory]
    [InlineData("tornel", false)]
    [InlineData("douyin", true)]
    public void ANewPlayerGetsInAsAGuest(string channel, bool mustAgree)
    {
        using var game = Start(channel);
        Click(game, "GuestBtn");
        game.App.Frames(2);
        Assert.Equal(mustAgree, UIManager.Instance.IsOpenPanel(GameState.ToastPrefab));
        if (mustAgree)
        {
            // The phone login is barred by the missing agreement as well. Ticking the toggle then
            // lets the same guest button work.
            Click(game, "AccountBtn");
            Assert.False(UIManager.Instance.IsOpenPanel(GameState.SMSLoginDialog));
            Click(game, "PrivacyToggle", "GuestBtn");
        }

        Click(game, "YesBtnObj");
        WaitForLanding(game);
    }

    [Fact]
    public void ANewPlayerGetsInByPhone()
    {
        using var game = Start("tornel");
        Click(game, "AccountBtn", "PhoneInputField");
        game.Hand.Type("13800138000");
        Click(game, "CodeBtn");
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.CommonDialog));
        var message = UIManager.Instance.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.BodyInfoText.Text;
        Click(game, "YesBtnObj", "CodeInputField");
        // The dialog's text carries the code. Its first six ASCII digits are taken, so no other
        // digit may stand before it.
        game.Hand.Type(string.Concat(message.Where(char.IsAsciiDigit).Take(6)));
        Click(game, "LoginBtn");
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.CommonDialog));
        Click(game, "YesBtnObj");
        WaitForLanding(game);
    }

    private static TestGame Start(string channel)
    {
        var game = new TestGame(app =>
        {
            app.Get<LocalServer>().Start();
            KitSettings.Channel = channel;
        });
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.VersionPanel));
        return game;
    }

    private static void Click(TestGame game, params string[] names)
    {
        foreach (var name in names)
        {
            // Time runs before the click, not after it, so what the last click causes is left for
            // the caller to wait for.
            game.App.Run(1);
            game.Hand.Click(name);
        }
    }

    private static void WaitForLanding(TestGame game) =>
        game.App.RunUntil(() => PreparedPlayers.HasLanded && !UIManager.Instance.IsOpenPanel(GameState.VersionPanel));
}
