using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Tests.SecondWorld;

public sealed class FirstDaysTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheEntranceKnowsTheDayBeforeItIsOpened(bool restarts)
    {
        using var game = new TestGame(PlayerStage.New);
        Assert.Equal(1, SevenSignManager.Instance.hasLoginDays);

        TimeManager.Skip(TimeSpan.FromDays(1));
        if (restarts) game.Restart();
        game.App.Run(10);
        Assert.Equal((2, true), (SevenSignManager.Instance.hasLoginDays, SevenSignManager.Instance.IsRedPoint()));
    }
}
