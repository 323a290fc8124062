/*
 * Opens models that count as finished, or the Windmill within a combo run, and checks that their
 * guides keep silent. Rebuild does the common work of marking, leaving and replaying.
 */
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>Models that are built again, or for another feature: their guides are over.</summary>
public sealed class RebuildingTests : LevelScreenTest
{
    [Fact]
    public void NoGuideExplainsAModelThatIsBuiltAgain()
    {
        OneClickStitchingDataModule.Instance.Activate();
        // Set before the first rebuild, as these values belong to the player and not to a level.
        Player.SetKitInfoGuide(2);

        Rebuild(PuzzleName.DutchCottage);
        for (var i = 0; i < 3; i++) Level.PlaceNext();
        Assert.False(Panel.GestureGuide.ScaleSceneGuide.IsActive);

        Rebuild(PuzzleName.KyotoMoonBridge);
        // Stitching itself stays on offer; what must be missing is its guide.
        Assert.Equal((true, false), (Panel.Stitching.OneClickStitchingBt.IsActive, IsOpen(GameState.GuideForceOneClickStitchingPanel)));

        Rebuild(PuzzleName.Showa);
        Assert.Null(((kitBattlePanel)Level.Screen).Guide.Slot);
        Assert.True(Hand.Sight.CanTouch("tipBtn"));
    }

    [Fact]
    public void TheFirstLevelsGuideIsNotPartOfAComboRun()
    {
        Open(PuzzleName.Windmill, ComboPlay.Instance);
        Assert.Null(((BattlePanelGuide)Level.Screen).CurrentGuideObj);
    }

    private void Rebuild(PuzzleName level)
    {
        // The model has to be marked as finished before it starts, since a replay presumes an
        // earlier build.
        Player.SetFinishStatus(level, true);
        Leave();
        Level.Start(level, new() { IsReplay = true });
        Level.Wait(0.5f);
    }
}
