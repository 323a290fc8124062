using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterTimingTests
{
    [Theory]
    [InlineData(3, 0, "19", "13")]
    [InlineData(12, 0, "2", "21")]
    [InlineData(3, -1, "9", "3")]
    [InlineData(20, 1, "20", "14")]
    public void TwentyOfManyMissingBundlesAreFetchedAroundTheCharacter(int position, int direction, string first, string last)
    {
        var window = CharacterDownloads.WindowOf([.. Enumerable.Range(0, 25).Select(index => $"{index}")], position, direction);
        Assert.Equal((20, first, last), (window.Count, window[0], window[^1]));
    }

    /// <param name="clip">How long the animation of a form takes, in seconds.</param>
    /// <param name="interval">The end of a clip that comes at or after the tenth second.</param>
    [Theory]
    [InlineData(0, 10)]
    [InlineData(3, 12)]
    [InlineData(4, 12)]
    [InlineData(5, 10)]
    [InlineData(10, 10)]
    [InlineData(10.5f, 10.5f)]
    [InlineData(12, 12)]
    public void APreviewChangesFormsOnlyAtTheEndOfAClip(float clip, float interval) =>
        Assert.Equal(interval, PetraController.Interval(10, clip));
}
