/*
 * Starts a level as a preview, waits for the result and checks that it can be closed but not
 * claimed. While it is open, the character's active forms are sampled, and after closing the
 * character must be gone and the level still unfinished.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Puzzle.Screens;

public sealed class PreviewTests : ResultScreenTest
{
    [Fact]
    public void APreviewShowsAModelWithBothFormsOfItsCharacterAndNothingToClaim()
    {
        const PuzzleName Temple = PuzzleName.CleopatraMainGate;
        Leave();
        Play.StartPuzzle(Temple, new() { IsPreview = true });
        AwaitResult();
        Assert.Equal((true, false), (Hand.Sight.CanTouch("ClosePreviewBtn"), Hand.Sight.CanTouch("ClaimBtn")));

        var petra = CharacterLoadManager.Instance.CurrentGameObject!;
        var forms = new HashSet<string>();
        // The forms take turns, so one look could miss one; a sample every second for 20 seconds
        // gathers the names of both.
        for (var second = 0; second < 20; second++)
        {
            forms.UnionWith(petra.Children.Where(form => form.IsActive).Select(form => form.Name));
            Level.Wait(1);
        }

        Assert.Superset(new HashSet<string> { "First", "Second" }, forms);
        Hand.Click("ClosePreviewBtn");
        AwaitExit();
        Assert.Equal((true, false), (petra.IsDestroyed, Player.GetFinishStatus(Temple)));
    }
}
