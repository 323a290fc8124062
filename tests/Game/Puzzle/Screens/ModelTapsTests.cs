/*
 * Taps a finished model through the screen and follows the speed of its sails, which are found as
 * tweens that change "angles". The tap point is searched for by casting rays, so the test does not
 * depend on where the camera leaves the model.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle.Screens;

public sealed class ModelTapsTests : LevelScreenTest
{
    [Fact]
    public void ATappedWindmillWhirlsForAMomentWithAllItsSails()
    {
        Open(PuzzleName.Windmill);
        Level.FinishLevel();
        WaitFor(GameState.puzzleResultPanel);
        Level.Wait(2);
        var model = App.World.FindComponent<ModelTaps>()!;
        var sails = model.Owner.GetAllBelow<Tween>().FindAll(tween => tween.What == "angles");

        Hand.Click(PointAt(model, sails[0].Owner));
        Assert.True(sails.Count > 1 && sails.TrueForAll(sail => sail.Speed > 2));

        Level.Wait(5);
        Assert.All(sails, sail => Assert.Equal(1, sail.Speed));
    }

    /// <summary>
    /// Tries a grid of points 8 pixels apart and takes the first whose ray meets a mesh of exactly
    /// this part; First throws if none does.
    /// </summary>
    private Vector2 PointAt(ModelTaps model, SceneObject part)
    {
        const int Step = 8;
        var points = from x in Enumerable.Range(0, App.Screen.Width / Step)
                     from y in Enumerable.Range(0, App.Screen.Height / Step)
                     select new Vector2(x, y) * Step;
        return points.First(point => model.Owner.MeshAt(model.View!.ScreenRay(point), out _)?.Owner == part);
    }
}
