/*
 * Begins a game with a running local server and no consent given, refuses by a click and lets the
 * app run until the puzzle has its scene, which must be the Windmill with nine pictures.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Acceptance;

public sealed class FirstLandingTests
{
    [Fact]
    public void ANewPlayerLandsAtTheEmptyTableOfTheFirstLandmark()
    {
        using var game = new TestGame(app => app.Get<LocalServer>().Start(), consent: null);
        new Hand(game.App).Click("RefuseBtn");
        var play = PuzzleManager.Instance;
        game.App.RunUntil(() => play.Scene != null);

        Assert.Equal((PuzzleName.Windmill, 9), (play.CurrentLevel, play.Loading.Pictures.Length));
        Assert.NotNull(game.App.World.Find("A2_footprint"));
        Assert.Empty(game.Errors);
    }
}
