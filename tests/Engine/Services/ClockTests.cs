/*
 * Checks which timers follow the scaled game time and which follow real time, and how a very long
 * frame is counted. Time passes only through Run and Step, so the sums are exact enough to test
 * both sides of a one second limit.
 */
namespace Brenvale.Engine.Tests.Services;

public sealed class ClockTests
{
    [Fact]
    public void WhileTheGameStandsStillOnlyWhatCountsRealSecondsGoesOn()
    {
        using var app = new App(new AppOptions());
        var (item, heard) = (new SceneObject("Item"), new List<string>());
        var smoke = new SceneObject("Smoke");
        smoke.Destroy(1);
        Animate.Call(1, () => heard.Add("real call"));
        Animate.Call(1, () => heard.Add("call"), isScaled: true);
        Animate.LocalX(item, 1, 1).Unscaled().OnDone(() => heard.Add("real motion"));
        Animate.LocalY(item, 1, 1).OnDone(() => heard.Add("motion"));
        var owner = item.Add<Tween>();
        owner.StartRoutine(Tell(Wait.RealSeconds(1), "real wait"));
        owner.StartRoutine(Tell(Wait.Seconds(1), "wait"));

        app.Clock.TimeScale = 0;
        app.Run(1.1f);
        // Sorted by name, because the order in which the three fire is not part of the rule.
        Assert.Equal(["real call", "real motion", "real wait"], heard.Order());
        app.Clock.TimeScale = 2;
        // At double speed 0.4 seconds count as 0.8, short of 1; the next 0.2 bring them to 1.2.
        app.Run(0.4f);
        Assert.Equal((3, false), (heard.Count, smoke.IsDestroyed));
        app.Run(0.2f);
        Assert.Equal((6, true), (heard.Count, smoke.IsDestroyed));

        System.Collections.IEnumerator Tell(IWaitable wait, string name)
        {
            yield return wait;
            heard.Add(name);
        }
    }

    [Fact]
    public void AfterALongFrameThePlayerHasMissedLittle()
    {
        using var app = new App(new AppOptions { Calendar = TimeProvider.System });
        app.Step(60);
        Assert.Equal((60, 60), (app.Clock.RealTime, app.Clock.UnscaledFrameTime));
        // Real time takes the full 60 seconds, while game time is capped.
        Assert.InRange(app.Clock.GameTime, 0.1f, 0.5f);
    }
}
