/*
 * Plays the guided Windmill, then the DutchCottage that teaches zooming and moving the view. The
 * base class has already opened a level when a test begins, so the Windmill tests start placing
 * pieces at once, while the cottage tests call Open first. Placed pieces move the guide on, and
 * simulated swipes, wheel turns and drags are checked against what the current step permits. Game
 * time has to run through Level.Wait before delayed hints and camera moves can be checked.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>The guided first level, and the gestures that a later one teaches.</summary>
public sealed class LevelGuideTests : LevelScreenTest
{
    /// <summary>
    /// The cast is made at every read, so it follows the screen of the level opened last and throws
    /// if that is no guided level.
    /// </summary>
    private BattlePanelGuide Guide => (BattlePanelGuide)Level.Screen;

    [Fact]
    public void ANewPlayerIsLedThroughTheWindmillAndThenLeftAlone()
    {
        Assert.Equal(["A2", "A6", "A8", "A3", "A4"], Enumerable.Range(0, 5).Select(_ => Level.PlaceNext().Part).ToList());
        Level.Swipe(-1);
        Assert.Equal((Direction.Direction_Right, false), (Play.CurrentDirect, Guide.Bubble.Owner.IsActive));

        Level.FinishLevel();
        WaitFor(GameState.puzzleResultPanel);
    }

    [Fact]
    public void OnlyWhatTheStepAsksForCanBeDone()
    {
        // The guide asks for A2 first and for A3 as the fourth piece, so this one must not stick
        // to the hand.
        Level.Take(Piece("A3"));
        Assert.False(Guide.Held.IsHeld);
        Hand.Release();
        Level.Swipe(1);
        Hand.MoveTo(Panel.ModelArea.ScreenArea.Centre);
        Hand.Wheel(1);
        Level.Wait(0.6f);
        Assert.Equal((Direction.Direction_Front, false), (Play.CurrentDirect, Panel.Zoom.OnCameraPinMove));

        // A2 and A6 go in, yet a turn is still refused; after all five pieces the same swipe turns
        // the model.
        Level.PlaceNext();
        Level.PlaceNext();
        Level.Swipe(-1);
        Assert.Equal(Direction.Direction_Front, Play.CurrentDirect);
    }

    [Theory]
    [InlineData(1, "A6")]
    [InlineData(3, "A3")]
    public void AHalfFinishedWindmillGoesOnWithTheNextStep(int placed, string next)
    {
        // With 1 piece placed, A2 is done and A6 comes next; with 3, A2, A6 and A8 are done and A3
        // follows.
        for (var i = 0; i < placed; i++) Level.PlaceNext();
        Open(PuzzleName.Windmill);

        Assert.Equal(next, Guide.CurrentGuideObj!.Part);
        Level.FinishLevel();
    }

    [Fact]
    public void TipsAreFreeInTheWindmill()
    {
        // Four pieces leave A4 as the guided step, so there is still a piece for the tip to point
        // at.
        for (var i = 0; i < 4; i++) Level.PlaceNext();
        var tips = Player.GetGoods(GoodsType.Tip);
        Hand.Click("tipBtn");
        App.RunUntil(() => Play.Scene!.TipPiece != null);
        Level.Wait(6);

        Assert.Equal((tips, false), (Player.GetGoods(GoodsType.Tip), Hand.Sight.CanTouch("helpMeBtn")));
    }

    [Fact]
    public void TheHintToZoomGivesWayToTheDrawing()
    {
        Open(PuzzleName.DutchCottage);
        Hand.Click("DrawingBtn");
        for (var i = 0; i < 3; i++) Level.PlaceNext();
        Assert.False(Panel.GestureGuide.ScaleSceneGuide.IsActive);
        Hand.Click("DrawingBtn");
        // Closing the drawing does not bring the hint by itself; the test places one more piece
        // before expecting it.
        Level.PlaceNext();
        Assert.True(Panel.GestureGuide.ScaleSceneGuide.IsActive);
        Hand.Click("DrawingBtn");
        Assert.Equal((false, false), (Panel.GestureGuide.ScaleSceneGuide.IsActive, Panel.Drawing.SingleRefersDrag.IsActive));
    }

    [Fact]
    public void TheCottageTeachesWheelAndRightButtonOnce()
    {
        Open(PuzzleName.DutchCottage);
        var (guide, middle) = (Panel.GestureGuide, Panel.ModelArea.ScreenArea.Centre);
        Assert.False(guide.ScaleSceneGuide.IsActive);
        for (var i = 0; i < 3; i++) Level.PlaceNext();
        Assert.True(guide.ScaleSceneGuide.IsActive);
        Hand.MoveTo(middle);
        Hand.Wheel(1);
        Level.Wait(2.2f);
        Assert.True(guide.DragSceneGuide.IsActive);

        Hand.Drag(middle, middle + new Vector2(60, 0), 0.1f, button: 1);
        Level.Wait(2.2f);
        Assert.True(guide.BackModelPosition.IsActive);
        Hand.Click("backModelButton");

        // The second visit repeats the zoom with the hints already followed, so neither may
        // return.
        Open(PuzzleName.DutchCottage);
        Level.PlaceNext();
        Hand.MoveTo(middle);
        Hand.Wheel(1);
        Level.Wait(2.2f);
        Assert.Equal((false, false), (Panel.GestureGuide.ScaleSceneGuide.IsActive, Panel.GestureGuide.DragSceneGuide.IsActive));
    }
}
