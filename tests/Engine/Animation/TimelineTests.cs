using System.Numerics;

namespace Brenvale.Engine.Tests.Animation;

public sealed class TimelineTests
{
    [Fact]
    public void AClosedPathPassesItsKeysAndLoopsWithoutAJolt()
    {
        using var app = new App(new AppOptions());
        Vector3[] places = [new(0, 0, -5), new(5, 0, 0), new(0, 0, 5), new(-5, 0, 0), new(0, 0, -5)];
        var timeline = new SceneObject("Eye").Add<Timeline>();
        timeline.Tracks =
            [new() { Target = timeline.Owner, Keys = [.. places.Select((at, i) => new TimelineKey { Time = i, Position = at })] }];
        timeline.Play();

        app.Run(1);
        Assert.True(Vector3.Distance(places[1], timeline.Owner.Position) < 0.01f);
        Assert.True(Vector3.Distance(-Vector3.UnitX, timeline.Owner.Forward) < 0.01f);

        app.Run(2.9f);
        var before = timeline.Owner.Position;
        app.Run(0.2f);
        Assert.True(Vector3.Distance(before with { X = -before.X }, timeline.Owner.Position) < 0.01f);

        timeline.Loops = false;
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
            Assert.Equal(0, timeline.Owner.Position.X);
            app.Run(seconds);
            timeline.Stop();
            Assert.InRange(timeline.Owner.Position.X, 0.4f, 1);
        }
    }
}
