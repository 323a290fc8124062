/*
 * Checks how the game asks for consent and what depends on the answer. With consent: null no
 * answer is stored, so the dialog appears and the start waits behind it; a test then clicks with
 * the player's hand and looks at the game, the kits and the log. A stored answer, as after a
 * restart, skips the dialog.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Kits;

public sealed class ConsentTests
{
    [Theory]
    [InlineData("AgreeBtn", true)]
    [InlineData("RefuseBtn", false)]
    public void TheGameWaitsForTheAnswerAndStartsOnceWhateverItIs(string button, bool isAgreed)
    {
        using var game = new TestGame(consent: null);
        var spent = 0;
        // Counts what the game itself takes note of, apart from the analytics.
        PlayerDataManager.Instance.GoodsSpent.Add((_, amount) => spent += amount);
        game.App.Run(2);
        // The pools are made by the start proper, so their absence shows that the game is still
        // waiting after two seconds.
        Assert.Null(GameManager.Instance!.PoolManager);

        game.Hand.Click("PolicyLink");
        Assert.Equal(HttpUrlConfig.PrivacyPolicyUrl, Assert.Single(((HeadlessDesktop)game.App.Get<Device>().Desktop).Opened).AbsoluteUri);
        game.Hand.Click(button);
        game.App.Frames(2);
        var pools = GameManager.Instance.PoolManager;
        Assert.NotNull(pools);
        Assert.Equal(isAgreed, SdkIntegrateManager.isAgreedGdpr);
        Assert.Equal(isAgreed, game.App.Get<DesktopKits>().Consent);
        Assert.Null(game.App.World.FindComponent<ConsentDialog>());
        Assert.Equal(isAgreed, game.App.Log.Lines.Any(line => line.Text.Contains("setAppsflyerDeviceId")));

        // Sends the opposite answer once more. The same pools afterwards mean that the game did
        // not start a second time.
        game.App.World.Send("PellixGDPRUtils", "onGDPRAgree", isAgreed ? "false" : "true");
        Assert.Same(pools, GameManager.Instance.PoolManager);

        // The spending reaches the game's own listeners in both cases, so 50 is counted even after
        // a refusal; only the event log depends on the consent.
        ThinkingMgr.Instance.HandleGoodsThinkingData(GoodsType.Coin, 50, 7, true);
        Assert.Equal(50, spent);
        var events = KitsTest.EventsOf(game.App);
        Assert.Equal(isAgreed, events.Contains("event       Coins_consume type=7 number=50"));
        // After a refusal the log must be empty altogether, not merely without this event.
        Assert.Equal(isAgreed, events.Length > 0);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ARefusalIsKnownAtTheNextStart()
    {
        using var game = new TestGame(PlayerStage.FirstCity);
        // The answer is kept by the desktop's kits and has to outlast the restart, so that nobody
        // is asked again.
        game.App.Get<DesktopKits>().Consent = false;
        game.Restart();

        Assert.False(SdkIntegrateManager.isAgreedGdpr);
        Assert.False(game.App.Get<DesktopKits>().Consent);
        Assert.Null(game.App.World.FindComponent<ConsentDialog>());
    }

    [Theory]
    [InlineData("hwglobal", false)]
    [InlineData("cnArm", true)]
    public void TheLinkLeadsToTheChannelsOwnPolicy(string channel, bool isChinese)
    {
        // The channel is set during preparation, before the dialog is built, and it decides where
        // the link leads.
        using var game = new TestGame(_ => KitSettings.Channel = channel, consent: null);
        game.App.Run(2);
        game.Hand.Click("PolicyLink");
        Assert.Equal(
            isChinese ? HttpUrlConfig.PrivacyPolicyCNUrl : HttpUrlConfig.PrivacyPolicyUrl,
            Assert.Single(((HeadlessDesktop)game.App.Get<Device>().Desktop).Opened).AbsoluteUri);
    }
}
