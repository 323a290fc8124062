/*
 * Tests how an item is picked up by a hold or a pull, and how a pointer event is handed to objects
 * that lie behind one another. The pick-up tests count the calls of VerticalDrag while a simulated
 * hand presses, moves and waits. The last test calls PropagateEvent directly and collects the
 * names of the clicked buttons in one string, so order and number are checked together.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Engine.Tests.Ui;

namespace Brenvale.Game.Tests.Ui;

public sealed class PickUpTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// A still finger takes the item within 0.25 seconds but not within 0.1. A fast pull needs no
    /// hold: (40, 25) takes it in 0.06 seconds, while the flatter (40, 20) does not.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.25f, true)]
    [InlineData(0, 0, 0.1f, false)]
    [InlineData(30, 10, 0.25f, false)]
    [InlineData(-10, 30, 0.25f, true)]
    [InlineData(80, 71, 0.25f, true)]
    [InlineData(40, 25, 0.06f, true)]
    [InlineData(1, -20, 0.25f, true)]
    [InlineData(1, 5, 0.25f, true)]
    [InlineData(5, 5, 0.25f, false)]
    [InlineData(2, 1, 0.25f, false)]
    [InlineData(40, 20, 0.06f, false)]
    [InlineData(10, 12, 0.06f, false)]
    [InlineData(150, 70, 0.06f, false)]
    public void HoldingOrPullingUpTakesAnItem(float x, float y, float seconds, bool isTaken)
    {
        var taken = 0;
        stage.Add<Image>("Piece").Owner.Add<ButtonExtent>().VerticalDrag.Add(() => taken++);
        stage.Hand.Press("Piece");
        stage.Hand.MoveBy(new Vector2(x, y), 0.05f);
        // The move has already used 0.05 of the given seconds.
        stage.App.Run(seconds - 0.05f);
        stage.Hand.Release();
        // Time after the release would reveal a second or belated call.
        stage.App.Run(0.5f);
        Assert.Equal(isTaken ? 1 : 0, taken);
    }

    /// <summary>A quick tap before a hold must not shorten it.</summary>
    [Fact]
    public void EachPressCountsItsOwnTime()
    {
        var taken = 0;
        stage.Add<Image>("Piece").Owner.Add<ButtonExtentExtendAlpha>().VerticalDrag.Add(() => taken++);
        stage.Hand.Click("Piece");
        stage.Hand.Press("Piece");
        // At 0.15 seconds the hold is still too short and at 0.25 it is long enough. A timer left
        // over from the click would fire before that.
        stage.App.Run(0.15f);
        Assert.Equal(0, taken);
        stage.App.Run(0.1f);
        Assert.Equal(1, taken);
    }

    [Fact]
    public void AnEventGoesOnToWhatLiesBehind()
    {
        var clicked = "";
        foreach (var name in new[] { "Last", "Tray", "Plain", "Front" })
        {
            var item = stage.Add<Image>(name).Owner;
            if (name != "Plain") item.Add<Button>().Clicked.Add(() => clicked += name);
        }

        var events = stage.App.Get<PointerEvents>();
        stage.Hand.MoveTo(new Vector2(360, 640));
        var press = new PointerEvent { Position = stage.Hand.Position };
        var (front, last) = (stage.Canvas.Owner.FindChild("Front")!, stage.Canvas.Owner.FindChild("Last")!);
        // By default one handler gets the event. Plain is passed over because it has no Button.
        Assert.Equal("Tray", events.PropagateEvent<IPointerClick>(press, front)?.Name);
        // Fewer handlers than the count are no failure: Tray and Last are both clicked, and the
        // last one reached is returned.
        Assert.Same(last, events.PropagateEvent<IPointerClick>(press, front, count: 5));
        // With a target the handlers on the way are skipped, so Tray is not clicked here.
        Assert.Same(last, events.PropagateEvent<IPointerClick>(press, front, to: last));
        Assert.Null(events.PropagateEvent<IPointerClick>(press, front, to: last, count: 0));
        // A target in front of the start, or the canvas itself, is not found.
        Assert.Null(events.PropagateEvent<IPointerClick>(press, last, to: front));
        Assert.Null(events.PropagateEvent<IPointerClick>(press, front, to: stage.Canvas.Owner));
        Assert.Null(events.PropagateEvent<IPointerClick>(press, last));
        Assert.Null(events.PropagateEvent<IPointerClick>(press, stage.Canvas.Owner));
        // The calls add Tray, then Tray and Last, then Last. Those that return null click nothing.
        Assert.Equal("TrayTrayLastLast", clicked);
    }
}
