using Brenvale.Game.Framework;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>A short run of the random player from each stage; <c>tools/random-play</c> makes long ones.</summary>
public sealed class RandomPlayTests
{
    [Theory]
    [InlineData(PlayerStage.New, "hwglobal")]
    [InlineData(PlayerStage.FirstCity, "hwglobal")]
    [InlineData(PlayerStage.Rich, "hwglobal")]
    [InlineData(PlayerStage.Rich, "cnArm")]
    public void NothingBreaks(PlayerStage stage, string channel)
    {
        using var game = new TestGame(stage, _ => KitSettings.Channel = channel);
        new RandomPlayer(game, seed: 1, new PlayStyle()).Play(60);
    }
}
