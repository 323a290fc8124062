/*
 * Opens a saved game of each stage, restarts it and checks the player that comes back, including a
 * comparison of goods with the server.
 */
using Brenvale.Game.Tests.RandomPlay;

namespace Brenvale.Game.Tests.Acceptance;

public sealed class PreparedPlayerTests
{
    [Theory]
    [InlineData(PlayerStage.New, false, 0)]
    [InlineData(PlayerStage.FirstCity, true, 2000)]
    [InlineData(PlayerStage.Rich, true, 500_000)]
    [InlineData(PlayerStage.Veteran, true, 450_000)]
    public void AStageIsKeptByTheServerAndSurvivesARestart(PlayerStage stage, bool isFirstCityDone, int leastCoins)
    {
        using var game = new TestGame(stage);
        Assert.Equal(stage == PlayerStage.New, PlayerDataManager.Instance.IsFirstLogin);
        game.Restart();

        var player = PlayerDataManager.Instance;
        Assert.Equal(isFirstCityDone, player.IsCityComplete(player.CityOrder[0]));
        // The upper bound is 100,000 above the lower one: a FirstCity player must have between
        // 2,000 and 102,000 coins, a New one between 0 and 100,000.
        Assert.InRange(player.GetGoods(GoodsType.Coin), leastCoins, leastCoins + 100_000);
        Assert.False(AntiCheatingManager.Instance.IsCheatingPlayer);
        GoodsCheck.CompareWithServer(game.App);
    }
}
