/*
 * Checks how the needs of a task, held in its row as a level and a string of stars, become words
 * for the player. One test covers the full list of needs, the other the hint for a character with
 * too few stars.
 */
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Activities;

/// <summary>How a task of the expeditions says what it asks for.</summary>
public sealed class MysteryWordsTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The string holds whole stars, an underscore and sparks. Parts that are zero are left out and
    /// a single star is singular: "1_3" becomes "1 star, 3 sparks", and level 7 with "2_0" becomes
    /// "Level 7, 2 stars".
    /// </summary>
    [Theory]
    [InlineData(5, "", "Level 5")]
    [InlineData(0, "1_0", "1 star")]
    [InlineData(0, "0_4", "4 sparks")]
    [InlineData(0, "1_3", "1 star, 3 sparks")]
    [InlineData(7, "2_0", "Level 7, 2 stars")]
    public void ATaskNamesOnlyWhatItAsksFor(int level, string stars, string words) =>
        Assert.Equal(words, MysteryWords.NeedsOf(new() { dispatchRoleLevel = level, dispatchRoleStar = stars }));

    /// <param name="stars">Stars and sparks, as in the task's row.</param>
    [Theory]
    [InlineData("2_0", TextId.MysteryWholeStarsTooFew, 2, 0)]
    [InlineData("0_4", TextId.MysterySparksTooFew, 4, 0)]
    [InlineData("2_4", TextId.MysteryStarsTooFew, 2, 4)]
    public void ACharacterWithTooFewStarsIsToldHowManyItNeeds(string stars, int text, int first, int second) =>
        Assert.Equal(Texts.Get(text, first, second), MysteryWords.StarsMissingFor(new() { dispatchRoleStar = stars }));
}
