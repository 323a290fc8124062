namespace Brenvale.Game.Tests.KillPlay;

/// <summary>A few kills of the real executable; <c>tools/kill-play</c> makes 200 in all scenes.</summary>
public sealed class KillPlayTests
{
    [Theory]
    [InlineData("level")]
    [InlineData("purchase")]
    [InlineData("daily gacha")]
    public void AKilledGameLosesAndDoublesNothing(string name) =>
        new KillTrial(KillScene.All.Single(scene => scene.Name == name)).Kill(Random.Shared);
}
