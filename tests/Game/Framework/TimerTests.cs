/*
 * Checks when a MonoTimer ticks as app.Run moves time forward by a number of seconds. Timers come
 * from one helper that adds a handler counting into the ticks field, so handlers a test adds later
 * run on top of the counting.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class TimerTests : IDisposable
{
    private readonly App app = new();
    private int ticks;

    public void Dispose() => app.Dispose();

    [Fact]
    public void ATimerTicksOnceEvenWhileTheGameStandsStill()
    {
        // A time scale of 0 stops game time, yet the timer must go on ticking. Having no repeat,
        // it disables itself after the tick and can be started again.
        app.Clock.TimeScale = 0;
        var timer = Timer(0.2f, false);
        timer.Start();
        app.Run(0.1f);
        Assert.Equal((0, true), (ticks, timer.Enabled));
        app.Run(1);
        Assert.Equal((1, false), (ticks, timer.Enabled));
        timer.Start();
        app.Run(0.3f);
        Assert.Equal(2, ticks);
    }

    [Fact]
    public void AChangedIntervalCountsFromTheNextWait()
    {
        var timer = Timer(2, true);
        timer.Start();
        app.Run(1);
        // The wait under way keeps its 2 seconds and ends before 2.1. The next takes 5 and is due
        // at about 7, so there is no tick by 6.9 but one by 7.1.
        timer.Interval = 5;
        app.Run(1.1f);
        Assert.Equal(1, ticks);
        app.Run(4.8f);
        Assert.Equal(1, ticks);
        app.Run(0.2f);
        Assert.Equal(2, ticks);
    }

    [Fact]
    public void StoppingTicksOnceMoreIfWantedAndNeverTwice()
    {
        var timer = Timer(3, true);
        timer.Stop();
        Assert.Equal(0, ticks);

        // Stop ticks once more by default, and this handler calls Stop again within that tick. A
        // count of 1 shows that the two do not call each other endlessly.
        timer.Elapsed.Add(timer.Stop);
        timer.Start();
        timer.Stop();
        Assert.Equal(1, ticks);

        // Now only the regular tick at 3 seconds counts, and the handler's Stop ends the
        // repetition.
        timer.FireElapsedOnStop = false;
        timer.Start();
        app.Run(10);
        Assert.Equal((2, false), (ticks, timer.Enabled));
    }

    [Fact]
    public void ATimerStartedAnewByItsOwnTickGoesOn()
    {
        var timer = Timer(1, false);
        timer.FireElapsedOnStop = false;
        // A timer without repeat must not switch itself off after a handler has started it anew,
        // so it ticks at 1, 2 and 3 seconds.
        timer.Elapsed.Add(() =>
        {
            timer.Stop();
            timer.Start();
        });
        timer.Start();
        app.Run(3.5f);
        Assert.Equal((3, true), (ticks, timer.Enabled));
        Assert.Throws<ArgumentOutOfRangeException>(() => new MonoTimer(0, true));
    }

    private MonoTimer Timer(float interval, bool repeat)
    {
        var timer = new MonoTimer(interval, repeat);
        timer.Elapsed.Add(() => ticks++);
        return timer;
    }
}
