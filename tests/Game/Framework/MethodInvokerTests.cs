/*
 * Checks MethodInvoker, which keeps calls and makes them after a number of frames. The tests queue
 * Note with a word, run frames and compare the words in Called. A delay of 0 means the next frame,
 * and calls that fall due together run latest first.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class MethodInvokerTests : IDisposable
{
    private readonly App app = new();
    private readonly List<string> called = [];

    public void Dispose() => app.Dispose();

    private string Called => string.Join(' ', called);

    [Fact]
    public void CallsComeAfterTheirFramesTheLatestFirst()
    {
        MethodInvoker.Instance.CallAfterFrames(Note, 0, ["now"]);
        MethodInvoker.Instance.CallAfterFrames(Note, 2, ["first"]);
        MethodInvoker.Instance.CallAfterFrames(Note, 2, ["second"]);
        app.Frames();
        Assert.Equal("now", Called);
        // Two frames have passed after this, and the calls with a delay of 2 are still waiting.
        app.Frames();
        Assert.Equal("now", Called);
        app.Frames(5);
        Assert.Equal("now second first", Called);

        MethodInvoker.Instance.CallAfterFrames(Note, 0, ["again"]);
        app.Frames();
        Assert.Equal("now second first again", Called);
    }

    [Fact]
    public void OnlyTheLatestOfTwoEqualCallsIsDropped()
    {
        MethodInvoker.Instance.CallAfterFrames(Note, 1, ["kept"]);
        MethodInvoker.Instance.CallAfterFrames(Note, 1, ["dropped"]);
        MethodInvoker.Instance.RemoveInvokedMethod(Note);
        // Removing a method that was never queued must leave the remaining call alone.
        MethodInvoker.Instance.RemoveInvokedMethod(_ => { });
        app.Frames(3);
        Assert.Equal("kept", Called);
    }

    [Fact]
    public void ACallMayDropOthersAndQueueNewOnes()
    {
        MethodInvoker.Instance.CallAfterFrames(Note, 0, ["dropped"]);
        // Queued last, this runs first and so can still drop the earlier Note. What it queues
        // itself waits for the next frame, even with a delay of 0.
        MethodInvoker.Instance.CallAfterFrames(_ =>
        {
            MethodInvoker.Instance.RemoveInvokedMethod(Note);
            MethodInvoker.Instance.CallAfterFrames(Note, 0, ["new"]);
        }, 0);
        app.Frames();
        Assert.Equal("", Called);
        app.Frames();
        Assert.Equal("new", Called);
    }

    private void Note(object?[]? arguments) => called.Add((string)arguments![0]!);
}
