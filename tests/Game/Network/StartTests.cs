/*
 * Boots the whole game against a LocalServer started in its own App, waits for the first load of
 * the save, then checks login, clock and errors in PetHome.
 */
using Brenvale.Desktop;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Network;

public sealed class StartTests
{
    [Fact]
    public void TheGameStartsOnItsOwnServerAndStaysLoggedIn()
    {
        using var game = new TestGame(app => app.Get<LocalServer>().Start());
        game.App.RunUntil(() => UserDataManager.Instance.FirstUpdate);
        game.App.Get<Scenes>().Load("PetHome");
        game.App.Run(1);
        Assert.NotNull(KeepAccountSDKDataManagerNew.Instance);
        Assert.Equal(game.App.Clock.Now.DateTime, TimeManager.Now, TimeSpan.FromSeconds(10));
        Assert.Empty(game.Errors);
    }
}
