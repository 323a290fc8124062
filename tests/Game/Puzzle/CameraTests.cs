/*
 * Checks the camera of a level in its two states: facing a board that is being assembled, with
 * quarter turns and a zoom, and orbiting a finished model. Assembling sets up the first at a known
 * pose, and Finished takes the same camera on to the second through OnFinish. A test then gives
 * input through a Hand or calls the camera, lets time pass with App.Run, App.Step or App.Frames,
 * and compares the pose. Checks made too early see a view that is still moving.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle;

public sealed class CameraTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly SceneObject stage = new("A");

    private App App => game.App;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The frame times reach from 1/144 second to a whole second, so the end must be exact even
    /// when a frame goes past it.
    /// </summary>
    [Theory]
    [InlineData(1 / 144f)]
    [InlineData(0.07f)]
    [InlineData(1f)]
    public void AQuarterTurnEndsExactlyAndOnceWhateverTheFrameTime(float frameTime)
    {
        var camera = Assembling();
        var ends = 0;
        camera.Turned.Add(() => ends++);

        Assert.True(camera.StartTurn(isLeft: true));
        // A second turn is refused while one is running, so Turned is raised once.
        Assert.False(camera.StartTurn(isLeft: false));
        for (var time = 0f; time < 3; time += frameTime)
        {
            App.Step(frameTime);
            // The way from (0, 4, -10) to (10, 4, 0) stays at positive X and negative Z. The long
            // way round would leave that quarter.
            Assert.True(camera.Owner.Position is { X: > -0.01f, Z: < 0.01f }, "It takes the short way.");
        }

        Assert.Equal(1, ends);
        AssertNear(new Vector3(10, 4, 0), camera.Owner.Position);
    }

    [Fact]
    public void TheWheelZoomsInUpToTheLimitAndBackOutToTheNormalView()
    {
        var camera = Assembling();
        var (hand, view, switches) = (new Hand(App), camera.CameraCam!, new List<bool>());
        camera.ZoomSwitched.Add((isZoomed, _) => switches.Add(isZoomed));
        // Zooming in can't begin with the pointer below this height. The first spin, at 100,
        // therefore does nothing, and the second has nothing to do because the view is already at
        // its widest.
        camera.LowestZoomStart = 200;
        var rest = camera.Owner.Position;

        Spin(hand, new Vector2(300, 100), 3);
        Spin(hand, new Vector2(300, 500), -3);
        Assert.Empty(switches);

        // Forty notches are more than the zoom needs, so the size stops at its minimum.
        Spin(hand, new Vector2(300, 500), 40);
        Assert.Equal(camera.ScaleMinimum, view.OrthographicSize, 0.01f);

        Spin(hand, new Vector2(300, 500), -40);
        // One event for each change of state, not one for each notch.
        Assert.Equal([true, false], switches);
        Assert.Equal(2.5f, view.OrthographicSize, 0.001f);
        AssertNear(rest, camera.Owner.Position);
    }

    [Fact]
    public void TheWayBackFromTheZoomWaitsForTheTurnAndEndsAtTheNewSide()
    {
        var camera = Assembling();
        camera.HandleAMagnifyingGlassBtn();
        // The turn is refused while the view is still zooming in, and accepted half a second
        // later.
        Assert.False(camera.StartTurn(isLeft: false));
        App.Run(0.5f);

        Assert.True(camera.StartTurn(isLeft: false));
        // Called in the middle of the turn. Going straight back to the pose from before the zoom
        // would end at (0, 4, -10) instead of at the new side.
        camera.LeaveZoom();
        App.Run(1.2f);

        AssertNear(new Vector3(-10, 4, 0), camera.Owner.Position);
    }

    [Fact]
    public void ATurnEndsAMoveOfTheZoomedView()
    {
        var (camera, hand, turned) = (Assembling(), new Hand(App), Vector3.Zero);
        camera.Turned.Add(() => turned = camera.Owner.Position);
        camera.HandleAMagnifyingGlassBtn();
        App.Run(0.5f);
        // The zoomed view follows this drag with a delay. Whatever was left of that move after the
        // turn would show as a difference from the position noted in Turned.
        hand.Drag(new Vector2(250, 500), new Vector2(310, 530), 0.1f, button: 1);
        Assert.True(camera.StartTurn(isLeft: true));
        App.Run(2);
        AssertNear(turned, camera.Owner.Position);
    }

    [Fact]
    public void TheZoomedViewFollowsAsFastWhateverTheFrameTime()
    {
        var camera = Assembling();
        var way = WayAt(60);
        Assert.InRange(WayAt(100) / way, 0.9f, 1.1f);

        // Measures how far the view moves in about half a second. It lets go of the button and
        // leaves the zoom at the end, so the next measurement starts from the normal view too.
        float WayAt(int frameRate)
        {
            camera.HandleAMagnifyingGlassBtn();
            App.Run(0.5f);
            var start = camera.Owner.Position;
            for (var i = 0; i <= frameRate / 2; i++)
            {
                // The pointer goes 200 pixels a second at any rate: 30 steps at 60 frames and 50
                // steps at 100 both lead from 250 to 350.
                App.Get<InputState>().Feed(new RawInput { Pointer = new Vector2(250 + 200f * i / frameRate, 500), RightButton = true });
                App.Step(1f / frameRate);
            }

            var moved = Vector3.Distance(start, camera.Owner.Position);
            App.Get<InputState>().Feed(default);
            camera.LeaveZoom();
            App.Run(0.5f);
            return moved;
        }
    }

    /// <summary>
    /// After 0.1 seconds the view is still zooming in, after 0.5 it has arrived. In both cases the
    /// new pose must win over the zoom and its way back, and the normal size must return.
    /// </summary>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.5f)]
    public void ANewStageIsSeenFromItsOwnPlaceAlsoWhenItComesDuringAZoom(float secondsBefore)
    {
        var (camera, place) = (Assembling(), new Vector3(0, 5, -12));
        camera.HandleAMagnifyingGlassBtn();
        App.Run(secondsBefore);
        camera.FaceStage(place, new Vector3(20, 0, 0), stage);
        App.Run(0.5f);
        AssertNear(place, camera.Owner.Position);
        Assert.Equal(2.5f, camera.CameraCam!.OrthographicSize);
    }

    [Fact]
    public void AFinishedModelFollowsDragsAndTurnsByItselfAfterTwoIdleSeconds()
    {
        var camera = Finished();
        // Pixels in one centimetre, so the drag has the same physical length on any screen.
        var pixels = 1 / App.Screen.ToCentimetres(1);
        new Hand(App).Drag(new Vector2(100, 500), new Vector2(100 + pixels * 2, 500 - pixels * 3), 0.5f);
        // The view trails behind its ideal yaw: right after the drag it is at least 2 degrees
        // short, and a second later it has caught up.
        Assert.InRange(camera.Yaw, 40, camera.IdealYaw - 2);
        App.Run(1);
        Assert.InRange(camera.Yaw, 80, 90);
        Assert.Equal(camera.MaxPitch, camera.Pitch, 0.1f);
        // One second of rest is too short for the automatic turning; after 2.5 seconds it must
        // have begun.
        Assert.False(camera.AutoRotates);

        App.Run(1.5f);
        Assert.True(camera.AutoRotates);
    }

    [Fact]
    public void TheWheelStopsAtTheNearestAndTheFarthestViewOfAFinishedModel()
    {
        var camera = Finished();
        (camera.MinDistance, camera.MaxDistance) = (6, 20);
        // Sixty notches overshoot the range either way, so the distance ends on the limit itself.
        Spin(new Hand(App), new Vector2(300, 500), 60);
        Assert.Equal(6, camera.Distance, 0.01f);
        Spin(new Hand(App), new Vector2(300, 500), -60);
        Assert.Equal(20, camera.Distance, 0.01f);
    }

    [Fact]
    public void TheRightButtonCarriesTheModelOfAPhotoAside()
    {
        var camera = Finished();
        camera.EnterPhotoMode();
        var (hand, before) = (new Hand(App), Seen());
        hand.Press(new Vector2(250, 500), button: 1);
        hand.MoveBy(new Vector2(60, 40), 0.2f);
        hand.Release();
        App.Run(0.5f);
        var carried = Seen();
        Assert.True(carried.X > before.X + 5 && carried.Y > before.Y + 5);

        // The model stays where it was put down and doesn't slide back.
        App.Run(1);
        AssertNear(carried, Seen());

        // A finger that is left over from two doesn't turn the model.
        hand.Drag(new Vector2(250, 500), new Vector2(280, 500), 0.1f, button: 1);
        var yaw = camera.IdealYaw;
        hand.Drag(new Vector2(250, 500), new Vector2(310, 500), 0.1f);
        Assert.Equal(yaw, camera.IdealYaw);
        // The lock after a drag with the right button wears off: the same movement turns the model
        // again after a short pause.
        App.Run(0.3f);
        hand.Drag(new Vector2(250, 500), new Vector2(310, 500), 0.1f);
        Assert.NotEqual(yaw, camera.IdealYaw);

        // Where the world's origin appears on the screen, which shows a carried model whatever the
        // camera did to get there.
        Vector3 Seen() => camera.CameraCam!.WorldToScreen(Vector3.Zero);
    }

    [Fact]
    public void ADragDuringTheSwingOutStillEndsAtTheUsualDistance()
    {
        var camera = Finished();
        var usual = camera.Distance;
        camera.SwingOut(2);
        App.Run(0.2f);
        // This drag falls into the swing. If it kept the distance of that moment, the camera would
        // never come back to the usual one.
        new Hand(App).Drag(new Vector2(100, 500), new Vector2(160, 500), 0.3f);
        App.Run(1.5f);
        Assert.Equal(usual, camera.Distance, 0.1f);
    }

    /// <summary>
    /// The target is the multiple of 360 nearest to the present yaw. From -200 it is 160 degrees to
    /// -360 but 200 to 0, so -360 is right; from 170 it is 0.
    /// </summary>
    [Theory]
    [InlineData(350, 360)]
    [InlineData(-200, -360)]
    [InlineData(170, 0)]
    public void AResetTurnsBackTheShortWay(float yaw, float expected)
    {
        var camera = Finished();
        (camera.IdealYaw, camera.IdealDistance) = (yaw, camera.Distance / 2);
        // Long enough to reach the ideal pose, yet just under the two idle seconds after which the
        // model would turn by itself and spoil the yaw.
        App.Run(1.9f);
        Assert.Equal(2, camera.Orbit.StartDistance / camera.Distance, 0.01f);

        camera.GlideBack(isOnlyAngle: false);
        App.Run(1);

        Assert.Equal(expected, camera.Yaw, 0.01f);
        Assert.False(camera.IsViewChanged());
    }

    /// <summary>The limits of each direction may stand in any order.</summary>
    [Theory]
    [InlineData(3, -2)]
    [InlineData(-3, 2)]
    public void OneFingerCarriesTheBoardExactlyFromEverySideUpToItsLimits(float sideways, float upright)
    {
        var camera = Assembling();
        (camera.HaveCameraLimitPos, camera.MoveLimits) = (true, new Vector4(sideways, -sideways, upright, -upright));
        // After a quarter turn the camera's right is no longer the world's X axis, so moves and
        // limits must follow the camera's own directions.
        camera.Turn.TurnBy(-90);
        var (view, rest) = (camera.CameraCam!, camera.Owner.Position);
        var seen = view.WorldToScreen(Vector3.Zero);

        camera.MoveCamera(new Vector2(40, -25));
        // The board moves by exactly the pixels of the finger.
        AssertNear(seen + new Vector3(40, -25, 0), view.WorldToScreen(Vector3.Zero));

        camera.MoveCamera(new Vector2(9000, 9000));
        // The camera moves against the finger, so a push to the right and up leaves it 3 to the
        // left and 2 down. The limits count from the resting pose, and the earlier small move adds
        // nothing.
        AssertNear(rest - camera.Owner.Right * 3 - camera.Owner.Up * 2, camera.Owner.Position);
        camera.MoveCamera(new Vector2(-9000, -9000));
        AssertNear(rest + camera.Owner.Right * 3 + camera.Owner.Up * 2, camera.Owner.Position);
    }

    [Fact]
    public void AnythingThatThePlayerChangesAboutAViewCanBeTakenBack()
    {
        var camera = Finished();
        // Turns says whether the change also counts as turning away. Zooming and a shifted stage
        // change the view but not its direction.
        var hand = new Hand(App);
        (bool Turns, Action Change)[] changes =
        [
            (true, () => hand.Drag(new Vector2(100, 500), new Vector2(100, 470), 0.3f)),
            (true, () => hand.Drag(new Vector2(100, 500), new Vector2(130, 500), 0.3f)),
            (false, () => hand.Wheel(2)),
            (false, () => stage.Position += Vector3.UnitX),
        ];
        foreach (var (turns, change) in changes)
        {
            // Takes back the change of the round before, so each one is judged alone.
            camera.GlideBack(isOnlyAngle: false);
            App.Run(1);
            Assert.Equal((false, false), (camera.IsViewChanged(), camera.IsTurnedAway()));
            change();
            App.Run(0.5f);
            Assert.Equal((true, turns), (camera.IsViewChanged(), camera.IsTurnedAway()));
        }
    }

    [Fact]
    public void AZoomThatBeginsUnderAHeldButtonIsSettledWhenItIsLetGo()
    {
        var (camera, hand) = (Assembling(), new Hand(App));
        hand.Press(new Vector2(300, 500), button: 1);
        camera.HandleAMagnifyingGlassBtn();
        App.Run(1);
        // A second would be enough for the zoom itself; the held button alone keeps it unsettled
        // and blocks the turn.
        Assert.Equal((false, false), (camera.IsZoomSettled(), camera.StartTurn(isLeft: true)));
        hand.Release();
        App.Frames();
        Assert.Equal((true, true), (camera.IsZoomSettled(), camera.StartTurn(isLeft: true)));
    }

    [Fact]
    public void ASceneMayLimitHowFarItsFinishedModelTurns()
    {
        var (camera, hand) = (Finished(), new Hand(App));
        (camera.ClampYawAngle, camera.MaxYaw) = (true, 30);
        // Each drag covers 400 pixels, and together they would go well past 30 degrees.
        for (var i = 0; i < 4; i++) hand.Drag(new Vector2(100, 500), new Vector2(500, 500), 0.2f);
        Assert.Equal(30, camera.IdealYaw, 0.01f);
    }

    [Fact]
    public void ASceneMayLeaveOutDragsThatBeginBesideItsModelButOnlyWhereTheModelCanBeHit()
    {
        var (camera, hand) = (Finished(), new Hand(App));
        // Without a collider the stage can't be hit, so the setting has no effect and the drag
        // still turns. With one, a drag from the corner misses it and is left out.
        Assert.NotEqual(0, TurnByADragBeside());
        stage.Add<BoxCollider>().Size = Vector3.One;
        Assert.Equal(0, TurnByADragBeside());

        float TurnByADragBeside()
        {
            camera.OnlyRotateWhenDragStartsOnObject = true;
            var yaw = camera.IdealYaw;
            hand.Drag(new Vector2(5, 5), new Vector2(105, 5), 0.2f);
            return camera.IdealYaw - yaw;
        }
    }

    [Fact]
    public void AFinishedModelMayBringACameraPoseOfItsOwn()
    {
        var (camera, show) = (NewCamera().Add<SLCameraControl>(), new SceneObject("Show"));
        camera.PuzzleFinishObj = show;
        var setting = show.Add<ShowEffectCameraSetting>();
        (setting.CameraViewSize, setting.CameraPos, setting.CameraRotate) = (42, new Vector3(1, 2, -6), new Vector3(10, 0, 0));
        // The camera takes over the pose of the finished object within a frame, without OnFinish.
        App.Frames();
        Assert.Equal((42, setting.CameraPos), (camera.CameraCam!.FieldOfView, camera.Owner.LocalPosition));
        Assert.Equal(10, camera.Pitch, 0.01f);
    }

    /// <summary>
    /// Allows 0.02 of straight distance, in world units or in pixels, depending on what is
    /// compared.
    /// </summary>
    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.02f, $"{actual} is not {expected}");

    private static SceneObject NewCamera()
    {
        var item = new SceneObject("Eye") { LocalPosition = new Vector3(0, 4, -10), LocalAngles = new Vector3(20, 0, 0) };
        item.Add<Camera>();
        return item;
    }

    private SLCameraControl Assembling()
    {
        var camera = NewCamera().Add<SLCameraControl>();
        camera.Target = stage;
        stage.Add<PuzzleComponentController>();
        // A frame passes between adding the components and FaceStage. The pose set afterwards is
        // the one that NewCamera starts with, and the tests count on it as the normal view.
        App.Frames();
        camera.FaceStage(new Vector3(0, 4, -10), new Vector3(20, 0, 0), stage);
        return camera;
    }

    private SLCameraControl Finished()
    {
        var camera = Assembling();
        camera.OnFinish();
        return camera;
    }

    /// <summary>
    /// Turns the wheel one notch every tenth of a second, inwards for positive numbers, and then
    /// waits until the view has come to rest.
    /// </summary>
    private void Spin(Hand hand, Vector2 point, int notches)
    {
        hand.MoveTo(point);
        for (var i = 0; i < Math.Abs(notches); i++)
        {
            hand.Wheel(Math.Sign(notches));
            App.Run(0.1f);
        }

        App.Run(1.5f);
    }
}
