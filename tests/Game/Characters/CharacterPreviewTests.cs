/*
 * Starts a puzzle as a preview and checks which form of its character is active as time passes.
 * The first five seconds put each check in the middle of a ten-second turn, at about 5, 15 and 25
 * seconds, so small delays in loading do not matter. The third check shows that the forms go
 * round.
 */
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
}
