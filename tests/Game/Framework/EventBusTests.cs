/*
 * Checks the order in which EventSystemManager delivers events, at once through DispatchNow or
 * queued through Dispatch until OnUpdate. Handlers note their calls in heard.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class EventBusTests : IDisposable
{
    /// <summary>
    /// Initialised in this order, so the app exists before the bus gets its SceneObject.
    /// </summary>
    private readonly App app = new();
    private readonly EventSystemManager bus = new SceneObject("Bus").Add<EventSystemManager>();
    private readonly List<string> heard = [];

    public void Dispose() => app.Dispose();

    [Fact]
    public void HandlersThatComeAndGoDuringADeliveryShiftIt()
    {
        HandleEvent once = null!;
        once = (_, _) =>
        {
            heard.Add("once");
            // Removing itself moves "missed" into the place just served, so the delivery goes on
            // with "third". The handler added at the end is still reached and hears the value 1.
            bus.UnRegisterEvent(7, once);
            bus.RegisterEvent(7, (_, value) => heard.Add($"late {value}"));
        };
        bus.RegisterEvent(7, once);
        bus.RegisterEvent(7, (_, _) => heard.Add("missed"));
        bus.RegisterEvent(7, (_, _) => heard.Add("third"));

        bus.DispatchNow(7, 1);
        Assert.Equal(["once", "third", "late 1"], heard);
        heard.Clear();
        bus.DispatchNow(7, 2);
        Assert.Equal(["missed", "third", "late 2"], heard);
        // An event without handlers passes quietly.
        bus.DispatchNow(8);
    }

    [Fact]
    public void QueuedEventsWaitForTheNextPassAndTakeAlongWhatTheyCause()
    {
        bus.RegisterEvent(1, (_, _) => bus.Dispatch(2));
        bus.RegisterEvent(2, (_, _) => heard.Add("second"));
        bus.Dispatch(1);
        Assert.Empty(heard);
        bus.OnUpdate();
        // A second pass must not deliver anything again.
        bus.OnUpdate();
        Assert.Equal(["second"], heard);
    }

    [Fact]
    public void AnEventWhoseHandlerFailsIsNotDeliveredAgain()
    {
        bus.RegisterEvent(1, (_, _) => heard.Add("first"));
        bus.RegisterEvent(2, (_, _) => throw new InvalidOperationException());
        bus.RegisterEvent(3, (_, _) => heard.Add("third"));
        for (var type = 1; type <= 3; type++) bus.Dispatch(type);
        // The failing event has already left the queue, so the next pass goes on with the third.
        Assert.Throws<InvalidOperationException>(bus.OnUpdate);
        bus.OnUpdate();
        Assert.Equal(["first", "third"], heard);
    }
}
