using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class SubscriptionTests : IDisposable
{
    private readonly App app = new();
    private readonly List<string> heard = [];
    private Action<int>? changed;

    private event Action? Closed;

    public void Dispose() => app.Dispose();

    [Fact]
    public void AComponentListensUntilItIsDestroyed()
    {
        var listener = NewListener();
        listener.Listen(() => ref changed, (int count) => heard.Add($"changed {count}"));
        listener.Listen(added => Closed += added, added => Closed -= added, () => heard.Add("closed"));
        listener.ListenToNotice("Paid", notice => heard.Add($"paid {notice.data}"));
        listener.Owner.SetActive(false);
        RaiseAll();
        listener.Owner.DestroyNow();
        listener.Listen(() => ref changed, (int _) => heard.Add("too late"));
        RaiseAll();

        Assert.Equal(["changed 1", "closed", "paid 2"], heard);
        Assert.Null(changed);
        Assert.Null(Closed);
    }

    [Fact]
    public void AListenerThatThrowsOrDestroysAnotherLeavesTheRestHearing()
    {
        var (first, second, third) = (NewListener(), NewListener(), NewListener());
        first.Listen(() => ref changed, (int _) =>
        {
            second.Owner.DestroyNow();
            throw new InvalidOperationException("broken");
        });
        second.Listen(() => ref changed, (int _) => heard.Add("second"));
        third.Listen(() => ref changed, (int _) => heard.Add("third"));
        changed!(1);

        Assert.Equal(["third"], heard);
        Assert.Contains("broken", Assert.Single(app.Log.Lines).Text);
    }

    [Fact]
    public void AnObserverWithoutTheMethodIsReportedAtOnce()
    {
        NotificationMgr.Instance.AddObserver(NewListener(), "Paid");
        Assert.Equal(LogLevel.Error, Assert.Single(app.Log.Lines).Level);
    }

    private static Listener NewListener() => new SceneObject("Listener").Add<Listener>();

    private void RaiseAll()
    {
        changed.Raise(1);
        Closed.Raise();
        NotificationMgr.Instance.PostNotification(null, "Paid", 2);
    }

    private sealed class Listener : Component;
}
