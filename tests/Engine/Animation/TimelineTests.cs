/*
 * Plays camera-like paths through timed keys and checks where the target stands after a given
 * time. Play puts the target at the start at once, Run and Step move it on, and a timeline without
 * loops stops at its last key. A track's keys are joined by a smooth curve, so values between them
 * are compared with some tolerance.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Animation;

public sealed class TimelineTests
{
    [Fact]
    public void AClosedPathPassesItsKeysAndLoopsWithoutAJolt()
    {
        using var app = new App(new AppOptions());
        // The first and last place are the same, which makes the path closed.
        Vector3[] places = [new(0, 0, -5), new(5, 0, 0), new(0, 0, 5), new(-5, 0, 0), new(0, 0, -5)];
        var timeline = new SceneObject("Eye").Add<Timeline>();
        timeline.Tracks =
            [new() { Target = timeline.Owner, Keys = [.. places.Select((at, i) => new TimelineKey { Time = i, Position = at })] }];
        timeline.Play();

        app.Run(1);
        Assert.True(Vector3.Distance(places[1], timeline.Owner.Position) < 0.01f);
        // It stands at X = 5 and looks along -X, towards the origin.
        Assert.True(Vector3.Distance(-Vector3.UnitX, timeline.Owner.Forward) < 0.01f);

        app.Run(2.9f);
        var before = timeline.Owner.Position;
        app.Run(0.2f);
        // From 3.9 seconds to 4.1 the target crosses the seam of the loop. The places before and
        // after it mirror each other in X only if it passes without stopping or jumping.
        Assert.True(Vector3.Distance(before with { X = -before.X }, timeline.Owner.Position) < 0.01f);

        timeline.Loops = false;
        // Five seconds pass the end of the round in progress. Time then stays at 4, the last key.
        app.Run(5);
        Assert.Equal((false, 4f, places[^1]), (timeline.IsPlaying, timeline.Time, timeline.Owner.Position));
    }

    [Fact]
    public void PlayedAgainItBeginsAtItsStart()
    {
        using var app = new App(new AppOptions());
        var timeline = new SceneObject("Eye").Add<Timeline>();
        timeline.Tracks = [new() { Target = timeline.Owner, Keys = [new(), new() { Time = 1, Position = Vector3.UnitX }] }];
        foreach (var seconds in (float[])[0.5f, 2, 0.5f])
        {
            timeline.Play();
            // Read before any step, so Play itself must bring the target back from wherever Stop
            // left it.
            Assert.Equal(0, timeline.Owner.Position.X);
            app.Run(seconds);
            timeline.Stop();
            Assert.InRange(timeline.Owner.Position.X, 0.4f, 1);
        }
    }

    [Fact]
    public void ATimelineEndsWithItsLongestTrackAndCutsWhereTwoKeysShareATime()
    {
        using var app = new App(new AppOptions());
        var (timeline, eye, other) = (new SceneObject("Film").Add<Timeline>(), new SceneObject("Eye"), new SceneObject("Other"));
        timeline.Tracks =
        [
            new() { Target = eye, Keys = [At(0, 0), At(1, 1), At(1, 10), At(2, 20)] },
            new() { Target = other, Keys = [At(0, 5), At(0.5f, 6)] },
            new() { Target = null, Keys = [At(0, 5)] },
            new() { Target = other },
        ];
        timeline.Loops = false;
        timeline.Play();
        app.Step(1.5f);
        // The other track ended at 0.5 and holds its last place, 6, while the longest one runs to
        // 2. The tracks without a target or without keys are passed over.
        Assert.Equal((true, 6f), (timeline.IsPlaying, other.Position.X));
        // At 1 second the eye jumps from 1 to 10, so at 1.5 it is about halfway from 10 to 20. A
        // curve led across the cut would not be.
        Assert.InRange(eye.Position.X, 14, 16);
        app.Step(0.5f);
        Assert.Equal((false, 20f), (timeline.IsPlaying, eye.Position.X));

        static TimelineKey At(float time, float x) => new() { Time = time, Position = new Vector3(x, 0, 0) };
    }

    [Fact]
    public void AnOpenPathDoesNotBendTowardsItsOtherEnd()
    {
        using var app = new App(new AppOptions());
        var timeline = new SceneObject("Eye").Add<Timeline>();
        // Evenly spaced on a line, so that time and X are equal. Were the ends joined as in a
        // closed path, the first and last stretch would bend away from that.
        Vector3[] places = [default, Vector3.UnitX, Vector3.UnitX * 2, Vector3.UnitX * 3];
        timeline.Tracks =
            [new() { Target = timeline.Owner, Keys = [.. places.Select((at, i) => new TimelineKey { Time = i, Position = at })] }];
        timeline.Play();
        app.Step(1.5f);
        Assert.Equal(1.5f, timeline.Owner.Position.X, 3);
        app.Step(1.25f);
        Assert.Equal(2.75f, timeline.Owner.Position.X, 0.1f);
    }

    [Fact]
    public void ATimelineWithOnePlaceStaysThere()
    {
        using var app = new App(new AppOptions());
        var timeline = new SceneObject("Eye").Add<Timeline>();
        timeline.Tracks = [new() { Target = timeline.Owner, Keys = [new() { Position = Vector3.UnitX }] }];
        timeline.Play();
        app.Step(1);
        // A single key at time 0 gives a length of 0, so the first step already ends it.
        Assert.Equal((false, 0f, Vector3.UnitX), (timeline.IsPlaying, timeline.Time, timeline.Owner.Position));
    }
}
