/*
 * Checks the queue that brings the answers of kits to the main thread. Work is queued from this
 * thread and from others, and runs only when the application runs its frames.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Kits;

public sealed class DispatcherTests : KitsTest
{
    [Fact]
    public void AnswersRunOnceInTheirOrderWhenTheyAreDue()
    {
        var done = "";
        // Queued first but due last, so the order goes by the time that is due and not only by the
        // queuing.
        PELLIXThreadDispatcher.RunOnMainThread(() => done += "late", 0.5f);
        // Queues c while it runs, which puts c behind the waiting b, and then throws. The rest
        // must go on regardless, with one error in the log.
        PELLIXThreadDispatcher.RunOnMainThread(() =>
        {
            done += "a";
            PELLIXThreadDispatcher.RunOnMainThread(() => done += "c");
            throw new InvalidOperationException("lost");
        });
        var dispatcher = PELLIXThreadDispatcher.Instance;
        var kit = new Thread(() => dispatcher.Queue(() => done += "b"));
        kit.Start();
        // Waiting here puts b in the queue before the first frame, so "abc" does not depend on the
        // timing of threads.
        kit.Join();

        // Stops short of the half second; the next run goes past it, to 0.65.
        App.Run(0.45f);
        Assert.Equal("abc", done);
        App.Run(0.2f);
        Assert.Equal("abclate", done);
        Assert.Contains("lost", Assert.Single(App.Log.Lines, line => line.Level == LogLevel.Error).Text);
    }

    [Fact]
    public void AnotherThreadMayAskTheTimeAndQueueWork()
    {
        var (stamp, ranOn) = (0L, 0);
        var kit = new Thread(() =>
        {
            stamp = U2TimeUtils.GetTimeStamp();
            PELLIXThreadDispatcher.RunOnMainThread(() => ranOn = Environment.CurrentManagedThreadId);
        });
        kit.Start();
        kit.Join();

        // No frame has run between the two readings, so they must be equal.
        Assert.Equal(U2TimeUtils.GetTimeStamp(), stamp);
        App.Frames(2);
        Assert.Equal(Environment.CurrentManagedThreadId, ranOn);
    }
}
