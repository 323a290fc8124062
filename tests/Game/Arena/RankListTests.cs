using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Tests.RandomPlay;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Arena;

/// <summary>The rank lists of two weeks, against the real server.</summary>
public sealed class RankListTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.Rich);

    private static ArenaManager Arena => ArenaManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private Hand Hand => game.Hand;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ALikeForLastWeeksWinnerBringsCoins()
    {
        ArenaBattlePlayerSetup.Fight();
        game.Restart(TimeSpan.FromDays(7));
        game.Open(GameState.ArenaRankListPanel);
        Hand.Click("LastWeekBtn");
        game.App.RunUntilIdle();
        var (left, coins) = (Arena.GetLeftLikeCount(), Player.GetGoods(GoodsType.Coin));
        var winner = UIManager.Instance.GetObjByGameState(GameState.ArenaRankLastSeasonListPanel)!.GetAllBelow<ArenaLikeButton>()[0];
        var likes = int.Parse(winner.Count.Text);
        Hand.Click(winner.Owner);
        game.App.RunUntilIdle();

        Assert.Equal((left - 1, $"{likes + 1}"), (Arena.GetLeftLikeCount(), winner.Count.Text));
        Assert.True(Player.GetGoods(GoodsType.Coin) > coins);
        GoodsCheck.CompareWithServer(game.App);
    }
}
