using Brenvale.Game.Framework;
using Xunit.Abstractions;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>A short run of the random player from each stage; <c>tools/random-play</c> makes it a long one.</summary>
public sealed class RandomPlayTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData(PlayerStage.New)]
    [InlineData(PlayerStage.FirstCity)]
    [InlineData(PlayerStage.Rich)]
    public void NothingBreaks(PlayerStage stage)
    {
        using var game = new TestGame(stage);
        var player = new RandomPlayer(game, Setting("RANDOM_PLAY_SEED", 1));
        try
        {
            player.Play(Setting("RANDOM_PLAY_STEPS", 60));
        }
        finally
        {
            output.WriteLine($"Seen: {string.Join(' ', player.SeenPanels)}");
            output.WriteLine($"Asked for, but not built: {string.Join(' ', player.UnbuiltPanels)}");
        }
    }

    private static int Setting(string name, int usual) =>
        int.TryParse(Environment.GetEnvironmentVariable(name), out var value) ? value : usual;
}
