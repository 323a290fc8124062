/*
 * Checks that clicking a turnable part shows the buttons that turn it, and that closing hides
 * them. The test builds its own part and puts it under the middle of the board, the point it then
 * clicks.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>Parts of a big kit that the player may turn, where the kit's scene has some.</summary>
public sealed class TurnablePartTests : LevelScreenTest
{
    [Fact]
    public void AClickOnATurnablePartBringsUpTheButtonsThatTurnIt()
    {
        Open(PuzzleName.Showa);
        var middle = ((kitBattlePanel)Level.Screen).Board.Rect!.ScreenArea.Centre;
        var part = new SceneObject("Fountain") { Layer = Layers.Find("AssemblyItemLayer") };
        part.Position = Play.CurrentCamera!.ScreenToWorld(new Vector3(middle, 5));
        part.Add<AssembleItem>();
        // The collider gives the click something to hit.
        part.Add<BoxCollider>().Size = Vector3.One;
        Assert.False(Hand.Sight.CanTouch("KitRotateBtn"));

        Hand.Click(middle);
        Hand.Click("KitRotateBtn");
        App.Run(0.5f);
        // One click has turned the part to face along +X once half a second has passed.
        Assert.Equal(0, Vector3.Distance(Vector3.UnitX, part.Forward), 0.001f);

        Hand.Click("KitCloseBtn");
        Assert.False(Hand.Sight.CanTouch("KitRotateBtn"));
    }
}
