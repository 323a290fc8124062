/*
 * Simulated hand movements go through the stage's app to recognisers that sit on one object, and
 * these report to the Viewer beside them. The Viewer's handlers pass what they get to Note, which
 * adds up movements and gap changes and writes down the phases. The tests then compare these sums
 * with the way the hand went. The constructor attaches a one-finger drag, a pinch and a two-finger
 * drag, while tap tests add their own recogniser.
 */
using System.Numerics;
using Brenvale.Engine.Tests.Ui;

namespace Brenvale.Engine.Tests.Input;

public sealed class GestureTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly Viewer viewer;

    public GestureTests()
    {
        viewer = new SceneObject("Viewer").Add<Viewer>();
        viewer.Owner.Add<DragRecogniser>();
        viewer.Owner.Add<PinchRecogniser>();
        // The second drag recogniser needs its own message, or both kinds of drag would arrive in
        // OnDrag and could not be told apart.
        var two = viewer.Owner.Add<DragRecogniser>();
        (two.Fingers, two.Message) = (2, "OnTwoFingerDrag");
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(0, "drag")]
    [InlineData(1, "two")]
    [InlineData(2, "two")]
    public void ADragIsToldFromStartToEndWithoutAJump(int button, string expected)
    {
        stage.Hand.Drag(new Vector2(100, 100), new Vector2(200, 100), 0.2f, button);
        // Note adds a key even for a movement of zero, so a single key proves that no other
        // recogniser spoke up.
        Assert.Equal([expected], viewer.Ways.Keys);
        Assert.Equal("started updated ended", viewer.Phases);
        Assert.InRange(viewer.Ways[expected].X, 80, 100);
        Assert.Equal(viewer.Ways[expected], viewer.WholeWay);
    }

    [Fact]
    public void AQuickDragBelongsToWhatWasPressed()
    {
        var card = stage.Add<Image>("Card").Owner;
        stage.Hand.Press("Card");
        stage.Hand.MoveBy(new Vector2(300, 0));
        Assert.Same(card, viewer.StartObject);
    }

    /// <summary>A slow computer sees little more of them than their ends.</summary>
    [Fact]
    public void QuickSwipesInARowCountWhole()
    {
        // Each entry is one frame: down at 100, up at 200, down at 300, up at 400. The swipes add
        // up to 200, the last one alone is 100, and the way from 200 to 300 with the button up
        // counts for neither.
        foreach (var (x, isDown) in new[] { (100, true), (200, false), (300, true), (400, false) })
        {
            stage.App.Get<InputState>().Feed(new RawInput { Pointer = new Vector2(x, 100), LeftButton = isDown });
            stage.App.Frames(1);
        }

        Assert.Equal((200, 100), (viewer.Ways["drag"].X, viewer.WholeWay.X));
    }

    [Fact]
    public void APressBeforeGesturesWereHeldBackIsNoDragAfterwards()
    {
        stage.Hand.Press(new Vector2(100, 100));
        stage.App.Get<Gestures>().IsSuspended = true;
        stage.Hand.Release();
        // This press falls into the suspension, so the release at 300 must not be joined to the
        // first press at 100.
        stage.Hand.Press(new Vector2(300, 100));
        stage.App.Get<Gestures>().IsSuspended = false;
        stage.Hand.Release();
        Assert.Empty(viewer.Ways);
    }

    [Fact]
    public void TheWheelPinchesAndEndsWhenItRests()
    {
        stage.Hand.MoveTo(new Vector2(50, 60));
        stage.Hand.Wheel(-3);
        // Three notches make -120, so one notch changes the gap by 40.
        Assert.Equal(("started updated", -120), (viewer.Phases, viewer.Gap));
        stage.App.Run(0.1f);
        Assert.Equal("started updated", viewer.Phases);
        stage.App.Run(0.1f);
        Assert.Equal("started updated ended", viewer.Phases);
    }

    /// <summary>
    /// A touch held for 0.5 seconds is no tap. With two taps asked for, four touches make two
    /// reports and not three, as no touch counts in two pairs.
    /// </summary>
    [Theory]
    [InlineData(1, 0.1f, 3, 3)]
    [InlineData(1, 0.5f, 3, 0)]
    [InlineData(2, 0.1f, 1, 0)]
    [InlineData(2, 0.1f, 4, 2)]
    public void OnlyQuickTapsCountAndSeveralAreOneGesture(int taps, float seconds, int touches, int reports)
    {
        viewer.Owner.Add<TapRecogniser>().Taps = taps;
        for (var i = 0; i < touches; i++)
        {
            stage.Hand.Press(new Vector2(100, 100));
            stage.App.Run(seconds);
            stage.Hand.Release();
        }

        Assert.Equal(reports, viewer.Taps);
    }

    [Fact]
    public void TwoTapsAtDifferentPlacesAreNoDoubleTap()
    {
        viewer.Owner.Add<TapRecogniser>().Taps = 2;
        // The touch at 300 does not complete the one at 100 but begins a new pair, which the third
        // touch completes.
        foreach (var (x, taps) in new[] { (100, 0), (300, 0), (300, 1) })
        {
            stage.Hand.Press(new Vector2(x, 100));
            stage.Hand.Release();
            Assert.Equal(taps, viewer.Taps);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OneSwitchSilencesAllAndStillEndsWhatHadBegun(bool isSuspended)
    {
        stage.Hand.Press(new Vector2(100, 100));
        stage.Hand.MoveBy(new Vector2(50, 0), 0.1f);
        var gestures = stage.App.Get<Gestures>();
        (gestures.IsOn, gestures.IsSuspended) = (isSuspended, isSuspended);
        // No frame runs after the switch is set, so setting it must itself send the end. Each case
        // uses just one of the two properties.
        Assert.Equal("started updated ended", viewer.Phases);
        stage.Hand.MoveBy(new Vector2(50, 0), 0.1f);
        Assert.Equal("started updated ended", viewer.Phases);
    }

    private sealed class Viewer : Component
    {
        private readonly List<GesturePhase> phases = [];

        public Dictionary<string, Vector2> Ways { get; } = [];

        public float Gap { get; private set; }

        public SceneObject? StartObject { get; private set; }

        public string Phases => string.Join(' ', phases).ToLowerInvariant();

        public Vector2 WholeWay { get; private set; }

        public int Taps { get; private set; }

        public void OnTap(Gesture gesture) => Taps++;

        public void OnDrag(Gesture gesture) => Note("drag", gesture);

        public void OnTwoFingerDrag(Gesture gesture) => Note("two", gesture);

        public void OnPinch(Gesture gesture) => Note("pinch", gesture);

        private void Note(string name, Gesture gesture)
        {
            // Repeated phases count as one. On an empty list LastOrDefault gives the enum's zero
            // value, so a first phase with that value would be left out.
            if (phases.LastOrDefault() != gesture.Phase) phases.Add(gesture.Phase);
            Ways[name] = Ways.GetValueOrDefault(name) + gesture.Movement;
            WholeWay = gesture.TotalMovement;
            Gap += gesture.GapChange;
            StartObject = gesture.StartObject;
        }
    }
}
