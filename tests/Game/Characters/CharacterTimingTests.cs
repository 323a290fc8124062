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

    [Theory]
    [InlineData(4, 12)]
    [InlineData(12, 12)]
    [InlineData(5, 10)]
    public void APreviewChangesFormsOnlyAtTheEndOfAClip(float clip, float interval) =>
        Assert.Equal(interval, PetraController.Interval(10, clip));
}
