namespace Brenvale.Game.Tests.KillPlay;

/// <summary>A few kills of the real executable; <c>tools/kill-play</c> makes 300 in all scenes.</summary>
public sealed class KillPlayTests
{
    [Theory]
    [InlineData("level", 1)]
    [InlineData("purchase", 2)]
    [InlineData("daily gacha", 3)]
    public void AKilledGameLosesAndDoublesNothing(string name, int seed) =>
        new KillTrial(KillScenes.Named(name)).Kill(new Random(seed));
}
