/*
 * Checks that the workshop's wall stays behind the model from four sides, and that the scenery
 * goes once the model is finished.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>The workshop around the assembly view.</summary>
public sealed class WorkbenchTests : LevelScreenTest
{
    private Workbench Bench => App.World.FindComponent<Workbench>()!;

    [Theory]
    [InlineData(PuzzleName.DutchCottage)]
    [InlineData(PuzzleName.Showa)]
    public void TheWallStaysBehindEveryPieceFromAllSides(PuzzleName level)
    {
        Open(level);
        for (var side = 0; side < 4; side++)
        {
            var back = Vector3.Normalize(Play.CurrentCamera!.Owner.Forward with { Y = 0 });
            // Depth is measured along the level view direction, anew for each side. Looking along
            // +Z with the room at z = 6, the wall is at 6, and a slot at z = 2 passes.
            var wall = Vector3.Dot(Bench.Room.Position, back);
            Assert.All(Play.Scene!.Slots, slot => Assert.True(Vector3.Dot(slot.Owner.Position, back) < wall));
            Hand.Click("TurnLeftBtn");
            Level.Wait(1);
        }
    }

    [Fact]
    public void TheFinishedModelLeavesTheWorkshopForTheTable()
    {
        Open(PuzzleName.DutchCottage);
        Assert.True(Bench.Scenery.IsActive);
        Level.FinishLevel();
        Level.Wait(3);
        Assert.Equal((false, ClearMode.Table), (Bench.Scenery.IsActive, Play.CurrentCamera!.Clear));
    }
}
