/*
 * Runs the random player for sixty steps from each of four player stages, and for a single step
 * from the middle of the kit guide. `RandomPlayer.Play` does the checking and throws at a fault,
 * so the first test needs no assertion.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>A short run of the random player from each stage; <c>tools/random-play</c> makes long ones.</summary>
public sealed class RandomPlayTests
{
    [Theory]
    [InlineData(PlayerStage.New, "hwglobal")]
    [InlineData(PlayerStage.FirstCity, "hwglobal")]
    [InlineData(PlayerStage.Veteran, "hwglobal")]
    [InlineData(PlayerStage.Rich, "cnArm")]
    public void NothingBreaks(PlayerStage stage, string channel)
    {
        using var game = new TestGame(stage, _ => KitSettings.Channel = channel);
        new RandomPlayer(game, seed: 1, new PlayStyle()).Play(60);
    }

    [Fact]
    public void TheFirstKitsGuideIsNoDeadEnd()
    {
        using var game = new TestGame(PlayerStage.Rich);
        PlayerDataManager.Instance.SetKitInfoGuide(2);
        game.Open(GameState.kitBattlePanel);
        game.App.RunUntil(() => PlayerDataManager.Instance.GetKitInfoGuide() >= 3);
        game.App.Run(2);

        // Even a single step follows the kit guide first, before it chooses its random move.
        new RandomPlayer(game, seed: 1, new PlayStyle()).Play(1);
        Assert.InRange(PlayerDataManager.Instance.GetKitInfoGuide(), 4, 5);
    }
}
