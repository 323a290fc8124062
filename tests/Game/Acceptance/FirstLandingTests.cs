using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Acceptance;

public sealed class FirstLandingTests
{
    [Fact]
    public void ANewPlayerLandsAtTheFirstLandmarkAndGoesOnToTheNext()
    {
        using var game = new TestGame(app => app.Get<LocalServer>().Start(), consent: null);
        new Hand(game.App).Click("RefuseBtn");
        game.App.RunUntil(() => game.App.World.FindComponent<Workbench>() is { Model.Missing: > 0 });

        var bench = game.App.World.FindComponent<Workbench>()!;
        Assert.Equal(("Windmill", "0/9"), (bench.Level, bench.Count.Text));
        bench.Party.SetActive(true);
        game.App.Run(1);
        new Hand(game.App).Click("NextBtn");
        Assert.NotEqual("Windmill", bench.Level);
        Assert.True(new Hand(game.App).Sight.CanTouch("Tray/A01"));
        Assert.Empty(game.Errors);
    }
}
