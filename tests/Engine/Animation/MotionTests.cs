/*
 * Checks motions, sequences, tweens and named values by stepping the app's clock by hand and
 * reading the place, scale or angle of an object. Nothing moves between steps, so each expected
 * number follows from the seconds stepped so far. Most tests share the piece, which is new for
 * every test and starts at the origin. The callbacks only count or record, to show how often and
 * when a motion reports.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Animation;

public sealed class MotionTests : IDisposable
{
    private readonly App app = new();
    private readonly SceneObject piece = new("Piece");

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(1, false, 4)]
    [InlineData(2, true, 0)]
    [InlineData(3, true, 4)]
    public void LoopsEndWhereTheyShould(int loops, bool backAndForth, float end)
    {
        var finished = 0;
        var motion = Animate.LocalX(piece, 4, 0.5f).Ease(Ease.Linear).Delay(0.1f).Loops(loops, backAndForth).OnDone(() => finished++);
        app.Step(0.1f);
        // The first step used up the delay of 0.1. This one is half of a loop of 0.5 seconds, so
        // the piece is halfway to 4.
        app.Step(0.25f);
        Assert.Equal(2, piece.LocalPosition.X, 3);
        // Two more seconds are longer than three loops. The motion must stay where its last loop
        // ended: back at 0 after an even number of turns, at 4 after an odd one, and report once
        // for all loops together.
        for (var i = 0; i < 20; i++) app.Step(0.1f);
        Assert.Equal(end, piece.LocalPosition.X, 3);
        Assert.Equal(1, finished);

        motion.Restart();
        app.Step(0.2f);
        // Jumps to the end of all loops, not of the current one, and reports a second time. The
        // step after it must not report again.
        motion.Complete();
        app.Step(0.1f);
        Assert.Equal((end, 2), (piece.LocalPosition.X, finished));
    }

    [Fact]
    public void APathIsWalkedAtAnEvenSpeedToItsEnd()
    {
        Animate.Path(piece, [Vector3.Zero, Vector3.UnitX, new Vector3(1, 3, 0)], 1).Ease(Ease.Linear);
        app.Step(0.5f);
        // The path is 1 + 3 = 4 long, so half the time covers 2: the first piece and 1 of the
        // second. With equal time for each piece it would be at the corner.
        Assert.Equal(new Vector3(1, 1, 0), piece.Position);
        app.Step(0.6f);
        Assert.Equal(new Vector3(1, 3, 0), piece.Position);
    }

    [Fact]
    public void AMotionEndsExactlyAtItsAim()
    {
        var item = new SceneObject("Piece") { LocalPosition = new Vector3(0.1f, 2.7f, -0.3f) };
        // Numbers that floats cannot hold exactly, so adding up a start and a distance could miss
        // the aim by a rounding error. The comparison below allows none.
        var aim = new Vector3(0, 0.079f, 0.7f);
        Animate.LocalPosition(item, aim, 0.3f);
        app.Step(0.1f);
        app.Step(0.3f);
        Assert.Equal(aim, item.LocalPosition);
    }

    [Fact]
    public void ASequenceRunsItsPartsInOrderAndCanBeRestarted()
    {
        var calls = new List<float>();
        var sequence = Animate.Sequence();
        // Join runs beside the part before it, so the wait begins at 1 second, the call comes at 2
        // and the last part lasts from 2 to 3.
        sequence.Append(Animate.LocalX(piece, 1, 1).Ease(Ease.Linear))
            .Join(Animate.Scale(piece, 2, 0.5f))
            .Wait(1)
            .Call(() => calls.Add(app.Clock.GameTime))
            .Append(Animate.LocalX(piece, 5, 1).Ease(Ease.Linear));

        for (var i = 0; i < 10; i++) app.Step(0.25f);
        Assert.Equal([2f], calls);
        // 2.5 seconds have passed, half of the way from 1 to 5.
        Assert.Equal(3, piece.LocalPosition.X, 3);
        Assert.Equal(new Vector3(2), piece.LocalScale);

        for (var i = 0; i < 3; i++) app.Step(0.25f);
        Assert.True(sequence.IsDone);
        sequence.Restart();
        // Restart puts the piece back at once, without a step, and to the start of the first part
        // rather than of the last.
        Assert.Equal(0, piece.LocalPosition.X, 3);
    }

    [Fact]
    public void ASequenceWaitsForTheDelaysOfItsParts()
    {
        var isCalled = false;
        Animate.Sequence().Append(Animate.LocalX(piece, 1, 0.5f).Delay(0.5f)).Call(() => isCalled = true);
        // Delay and motion take 0.5 seconds each, so the call is due at 1: not yet at 0.75, but by
        // 1.1.
        app.Step(0.75f);
        Assert.False(isCalled);
        app.Step(0.35f);
        Assert.True(isCalled);
    }

    [Theory]
    [InlineData(2, 1.1f)]
    [InlineData(1, 0.6f)]
    [InlineData(0, 0.6f)]
    public void ASequenceWaitsForTheLoopsOfItsParts(int loops, float end)
    {
        var isCalled = false;
        Animate.Sequence().Append(Animate.LocalX(piece, 1, 0.5f).Loops(loops)).Call(() => isCalled = true);
        // Two loops of 0.5 seconds end at 1, so the call is missing at 0.9 and made by 1.1. Zero
        // loops count as one: missing at 0.4, made by 0.6.
        app.Run(end - 0.2f);
        Assert.False(isCalled);
        app.Run(0.2f);
        Assert.True(isCalled);
    }

    [Fact]
    public void ASequenceThatTurnsBackEndsWhereItBegan()
    {
        var places = new List<float>();
        Animate.Sequence().Append(Animate.LocalX(piece, 4, 1).Ease(Ease.Linear)).Loops(2, backAndForth: true)
            .OnStep(() => places.Add(piece.LocalPosition.X));
        for (var i = 0; i < 8; i++) app.Step(0.25f);
        // Four steps lead out and four lead back through the same places. Rounding takes away what
        // floats add.
        Assert.Equal([1, 2, 3, 4, 3, 2, 1, 0], places.Select(place => MathF.Round(place, 2)));
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.3f)]
    [InlineData(0.7f)]
    public void EveryPartOfASequenceReportsItsEnd(float seconds)
    {
        var ends = 0;
        var sequence = Animate.Sequence();
        // Each part starts where the one before it ended. The frames need not meet the ends of the
        // parts, yet each must report once and the last arrive at exactly 7.
        for (var i = 1; i <= 7; i++) sequence.Append(Animate.LocalX(piece, i, seconds).OnDone(() => ends++));
        while (!sequence.IsDone) app.Step(1f / 60);
        Assert.Equal(7, ends);
        Assert.Equal(7, piece.LocalPosition.X);
    }

    [Fact]
    public void EachLoopOfASequenceIsPlayedToItsEnd()
    {
        var (rounds, last) = (0, 0f);
        Animate.Sequence().Append(Animate.LocalX(piece, 1, 0.25f).OnDone(() => last = piece.LocalPosition.X))
            .Call(() => rounds++).Loops(-1);
        for (var i = 0; i < 11; i++) app.Step(0.1f);
        // 1.1 seconds hold four full rounds of 0.25. No step of 0.1 falls on 0.25, so a last place
        // of 1 shows that the part is brought to its end before it reports.
        Assert.Equal((4, 1f), (rounds, last));
    }

    [Fact]
    public void AMotionThatWasCompletedEarlyRestartsAtItsBeginning()
    {
        var motion = Animate.LocalX(piece, 4, 1);
        // Completed before any step has run, so the motion must still know the start to which
        // Restart returns.
        motion.Complete();
        motion.Restart();
        Assert.Equal(0, piece.LocalPosition.X);
        piece.DestroyNow();
        // The destroyed target is noticed by the next step, which ends the motion.
        app.Step(0.1f);
        Assert.True(motion.IsDone);
    }

    [Fact]
    public void AMotionIsRestartedWithItsDelayOrWithoutIt()
    {
        var motion = Animate.LocalX(piece, 4, 1).Delay(1);
        // Long enough for the delay and the motion of one second each.
        app.Run(3);
        foreach (var withDelay in (bool[])[true, false])
        {
            motion.Restart(withDelay);
            app.Run(0.5f);
            // After half a second the piece is still at its start if the delay was kept, and
            // already moving if it was not.
            Assert.Equal(withDelay, piece.LocalPosition.X == 0);
        }
    }

    [Fact]
    public void AShakeSwingsToBothSides()
    {
        piece.LocalAngles = new Vector3(0, 0, 90);
        Animate.Shake(piece, degrees: 10, swings: 2);
        var angles = new List<float>();
        for (var frame = 0; frame < 60; frame++)
        {
            app.Frames();
            angles.Add(piece.LocalAngles.Z);
        }

        // The extremes are rounded to whole degrees because a frame need not fall on the very peak
        // of a swing.
        Assert.Equal((80, 100), (MathF.Round(angles.Min()), MathF.Round(angles.Max())));
    }

    [Theory]
    [InlineData(TurnMode.Shortest, 0, 320, 330, 320)]
    [InlineData(TurnMode.Through, 0, 320, 240, 320)]
    [InlineData(TurnMode.By, 20, 40, 50, 60)]
    public void ATurnTakesTheShortWayOrTheLongOneOrAddsAnAngle(TurnMode mode, float start, float angle, float halfway, float end)
    {
        // It slows down: after half of the time three quarters are done.
        piece.LocalAngles = new Vector3(0, start, 0);
        // Three quarters of each turn: Shortest goes from 0 by -40, so -30 reads as 330; Through
        // goes 320 up, so 240; By adds 40 to 20, so 50 and then 60.
        Animate.Turn(piece, new Vector3(0, angle, 0), 1, mode);
        foreach (var expected in new[] { halfway, end })
        {
            app.Step(0.5f);
            Assert.Equal(expected, piece.LocalAngles.Y, 0.1f);
        }
    }

    [Fact]
    public void SizesNumbersAndSwitchesCanBeAnimatedByName()
    {
        var grid = piece.Add<GridLayout>();
        AnimatedValue.Find(piece, "size")!.Write(new Vector4(30, 20, 0, 0));
        // Each kind of value travels as a Vector4. A single number uses X, and a whole one is
        // rounded: 2.6 becomes 3.
        AnimatedValue.Find(piece, "GridLayout.Columns")!.Write(new Vector4(2.6f));
        AnimatedValue.Find(piece, "GridLayout.Stretch")!.Write(Vector4.One);
        Assert.Equal((new Vector2(30, 20), 3, true), (grid.Rect!.SizeDelta, grid.Columns, grid.Stretch));
        Assert.Null(AnimatedValue.Find(piece, "GridLayout.Rows"));
        Assert.Null(AnimatedValue.Find(piece, "Image.Alpha"));
        Assert.Null(AnimatedValue.Find(piece, "nonsense"));
        foreach (var name in (string[])["active", "GridLayout.Stretch"])
        {
            var value = AnimatedValue.Find(piece, name)!;
            Assert.Equal(1, value.Read().X);
            // A switch reads as 1 or 0, and a half written to it turns it off.
            value.Write(new Vector4(0.5f));
            Assert.Equal(0, value.Read().X);
        }

        Assert.Equal((false, false), (piece.ActiveSelf, grid.Stretch));
    }

    [Theory]
    [InlineData("glow")]
    [InlineData("GridLayout.CellSize")]
    [InlineData("Image.FillAmount")]
    public void ATweenNamesTheValueThatItsObjectLacks(string what)
    {
        // Hides the field of the same name, so the tween is alone with a GridLayout on its object.
        var piece = new SceneObject("Piece");
        piece.Add<GridLayout>();
        var tween = piece.Add<Tween>();
        (tween.What, tween.Starts) = (what, false);
        tween.Restart();
        // Single also demands that the error is logged only once.
        Assert.Contains(what, Assert.Single(app.Log.Lines, line => line.Level == LogLevel.Error).Text);
    }

    [Fact]
    public void ATweenBeginsAtTheSamePlaceWheneverItIsShown()
    {
        // The tween is set up while hidden, so it first begins with all its values in place.
        piece.SetActive(false);
        var tween = piece.Add<Tween>();
        tween.What = "x";
        tween.To = new Vector4(10);
        tween.IsRelative = true;
        tween.Ease = Ease.Linear;
        tween.Time = 1;
        // Half a second leaves the tween in the middle and two seconds leave it finished; shown
        // again, it must begin at 0 after either.
        foreach (var seconds in new[] { 0.5f, 2 })
        {
            piece.SetActive(true);
            Assert.Equal(0, piece.LocalPosition.X);
            app.Step(seconds);
            Assert.NotEqual(0, piece.LocalPosition.X);
            piece.SetActive(false);
        }

        // A place given while the object is hidden becomes the new start, and the relative aim is
        // added to it: 100 + 10 = 110.
        piece.LocalPosition = new Vector3(100, 0, 0);
        piece.SetActive(true);
        app.Step(1);
        Assert.Equal(110, piece.LocalPosition.X);
    }

    [Fact]
    public void StoppingAnObjectStopsItsRectangleToo()
    {
        var rect = piece.Add<UiRect>();
        // The first motion belongs to the rectangle and the second to the object, but killing
        // those of the object must end both.
        var motions = new Motion[] { Animate.Place(rect, Vector2.One, 1), Animate.Scale(piece, 2, 1) };
        Animate.Kill(piece);
        Assert.All(motions, motion => Assert.True(motion.IsDone));
    }

    [Fact]
    public void MotionsAreStoppedByTheirTag()
    {
        // The third motion keeps no tag and must go on like the one with another tag.
        var motions = Array.ConvertAll([0, 1, 2], i => Animate.LocalX(new SceneObject("Piece"), 1, 1));
        (motions[0].Tag, motions[1].Tag) = ("fall", "rise");
        Animate.Kill("fall");
        Assert.Equal([true, false, false], motions.Select(motion => motion.IsDone));
    }

    [Fact]
    public void AMotionThatRestartsBeforeItBeganLeavesItsTargetWhereItIs()
    {
        piece.LocalPosition = new Vector3(3, 0, 0);
        // The delay has not passed, so the motion has no start to go back to yet and must not move
        // the piece to 0.
        Animate.LocalX(piece, 4, 1).Delay(1).Restart();
        Assert.Equal(3, piece.LocalPosition.X);
        app.Run(2.1f);
        Assert.Equal(4, piece.LocalPosition.X);
    }

    [Fact]
    public void AMotionThatIsKilledInItsLastStepHasNotArrived()
    {
        var finished = false;
        var motion = Animate.LocalX(piece, 4, 0.5f).OnDone(() => finished = true);
        // Kills the motion in the same step that brings it to its end, before it would report.
        motion.OnStep(motion.Kill);
        app.Step(1);
        Assert.False(finished);
    }

    [Fact]
    public void AMotionOfADestroyedTargetEndsWithoutItsCallback()
    {
        var finished = false;
        var motion = Animate.LocalX(piece, 4, 0.5f).OnDone(() => finished = true);
        piece.DestroyNow();
        app.Step(1);
        Assert.True(motion.IsDone);
        Assert.False(finished);
    }

    [Fact]
    public void ADampedStepArrivesWithoutSwingingPast()
    {
        var (value, speed) = (0f, 0f);
        for (var i = 0; i < 120; i++)
        {
            // The speed is handed back by reference and must be kept from call to call. 120 steps
            // make two seconds, ample for a smoothing time of 0.3.
            value = Smooth.Damp(value, 10, ref speed, 0.3f, 1f / 60);
            Assert.InRange(value, 0, 10);
        }

        Assert.Equal(10, value, 2);
    }
}
