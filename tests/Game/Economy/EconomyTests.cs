/*
 * Holds each simulated day to the least it must bring, which is more built models than before and
 * a gain of coins, and asks at the end that the game knows some characters.
 */
namespace Brenvale.Game.Tests.Economy;

/// <summary>Two days of a simulated player; <c>tools/economy</c> plays months and prints the figures.</summary>
public sealed class EconomyTests
{
    [Fact]
    public void ASimulatedPlayerBuildsAndEarnsEveryDay()
    {
        var habits = new PlayerHabits("tries it out", Models: 3, Videos: 2, HasMonthCard: true, []);
        var player = new SimulatedPlayer(habits);
        using var game = new EconomyGame(habits);
        for (var day = 1; day <= 2; day++)
        {
            var models = game.ModelsBuilt;
            game.Purse.StartPeriod();
            player.PlayDay(game);

            Assert.True(game.ModelsBuilt > models);
            Assert.Contains(game.Purse.Flows, flow => flow is { Key.Goods: (int)GoodsType.Coin, Value.Gained: > 0 });
        }

        Assert.NotEmpty(game.Characters);
    }
}
