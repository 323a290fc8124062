/*
 * Checks how long a component's subscriptions to signals last and how one raise treats its
 * listeners. Handlers write to the shared heard list, so its content shows who was called and in
 * which order. Each listener sits on a scene object of its own and can be destroyed alone.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class SubscriptionTests : IDisposable
{
    private readonly App app = new();
    private readonly List<string> heard = [];
    private readonly Signal<int> changed = new();
    private readonly Signal closed = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void AComponentListensUntilItIsDestroyed()
    {
        var listener = NewListener();
        listener.Listen(changed, count => heard.Add($"changed {count}"));
        listener.Listen(closed, () => heard.Add("closed"));
        // Being inactive does not silence a listener: both entries expected below come from the
        // raise that follows.
        listener.Owner.SetActive(false);
        RaiseAll();
        listener.Owner.DestroyNow();
        // Listening after destruction must leave no subscription behind, or HasListeners would be
        // true at the end.
        listener.Listen(changed, _ => heard.Add("too late"));
        RaiseAll();

        Assert.Equal(["changed 1", "closed"], heard);
        Assert.False(changed.HasListeners);
        Assert.False(closed.HasListeners);
    }

    [Fact]
    public void AListenerThatThrowsOrDestroysAnotherLeavesTheRestHearing()
    {
        var (first, second, third) = (NewListener(), NewListener(), NewListener());
        // The first handler destroys the second listener while the raise is under way and then
        // throws. The second must be skipped although it was subscribed when the raise began, the
        // third is still called, and the exception ends as the one line in the log.
        first.Listen(changed, _ =>
        {
            second.Owner.DestroyNow();
            throw new InvalidOperationException("broken");
        });
        second.Listen(changed, _ => heard.Add("second"));
        third.Listen(changed, _ => heard.Add("third"));
        changed.Raise(1);

        Assert.Equal(["third"], heard);
        Assert.Contains("broken", Assert.Single(app.Log.Lines).Text);
    }

    private static Listener NewListener() => new SceneObject("Listener").Add<Listener>();

    private void RaiseAll()
    {
        changed.Raise(1);
        closed.Raise();
    }

    private sealed class Listener : Component;
}
