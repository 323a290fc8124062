using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterPreviewTests : CharacterScreenTest
{
    [Fact]
    public void APreviewedModelShowsItsCharacterForTenSecondsInEachForm()
    {
        PuzzleManager.Instance.StartPuzzle(PuzzleName.CleopatraMainGate, new() { IsPreview = true });
        var models = CharacterLoadManager.Instance;
        Game.App.RunUntil(() => models.CurrentGameObject != null);
        Game.App.Run(5);
        foreach (var form in new[] { "First", "Second", "First" })
        {
            Assert.Equal([form], models.CurrentGameObject!.Children.Where(child => child.IsActive).Select(child => child.Name));
            Game.App.Run(10);
        }
    }

    /// <param name="wanted">How long a form should be shown, in seconds.</param>
    /// <param name="clip">How long its animation takes.</param>
    /// <param name="shown">The time after which it is at its end.</param>
    [Theory]
    [InlineData(10, 0, 10)]
    [InlineData(10, 5, 10)]
    [InlineData(10, 3, 12)]
    [InlineData(10, 10, 10)]
    [InlineData(10, 10.5f, 10.5f)]
    public void AFormIsShownUntilItsAnimationEnds(float wanted, float clip, float shown) =>
        Assert.Equal(shown, PetraController.Interval(wanted, clip));
}
