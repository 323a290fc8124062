/*
 * Lets a simulated hand press, drag, scroll and type on small canvases and checks which object
 * hears of it and in what order. Listeners write down the events, and reading News empties their
 * list, so each comparison covers only what came since the last one. Pictures added without a
 * place cover the point (360, 640), and of two that overlap there the one added later is in front.
 * Other tests ask the input state, the focus or the hit search directly.
 */
using System.Numerics;
using Brenvale.Engine.Tests.Rendering;
using Brenvale.Engine.Tests.Ui;

namespace Brenvale.Engine.Tests.Input;

public sealed class PointerEventTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AReleaseIsUpThenClickAndADragIsNoClick()
    {
        var listener = stage.Add<Image>("Box").Owner.Add<Listener>();
        stage.Hand.Click("Box");
        Assert.Equal("down up click", listener.News);

        // A way of 9 is still a click, one of 40 is a drag. The end of the drag comes after the
        // up, and no click follows.
        stage.Hand.Drag("Box", new Vector2(9, 0), 0.1f);
        Assert.Equal("down up click", listener.News);

        stage.Hand.Drag("Box", new Vector2(40, 0), 0.1f);
        Assert.Equal("down begin drag up end", listener.News);

        stage.Hand.Press("Box");
        listener.Owner.Destroy();
        // Nothing is compared here: the test fails if the release throws because the pressed
        // object is gone.
        stage.Hand.Release();
    }

    [Fact]
    public void AFingerThatTremblesClicksWhateverItDidBefore()
    {
        var list = stage.Add<ScrollView>("List", width: 600, height: 600);
        var page = stage.Add<Image>("Page", width: 600, height: 3000, below: list.Owner);
        list.Content = page.Rect;
        stage.Add<Image>("Slider", 0, 500, 400, 40).Owner.Add<Slider>();
        var clicks = 0;
        page.Owner.Add<Button>().Clicked.Add(() => clicks++);
        var middle = new Vector2(360, 640);
        // Touches that could leave something behind: a dragged slider, a dragged list, a turned
        // wheel, and a finger that stops a list in flight.
        Action[] touches =
        [
            () => stage.Hand.Drag("Slider", new Vector2(50, 0), 0.1f),
            () => stage.Hand.Drag(middle, middle + new Vector2(0, 60), 0.1f),
            () => stage.Hand.Wheel(-1),
            () =>
            {
                list.Velocity = new Vector2(0, 2000);
                stage.Hand.Press(middle);
                stage.Hand.Release();
            },
        ];
        foreach (var touch in touches)
        {
            touch();
            stage.App.Run(1);
            // The touch itself may have clicked the page, so counting starts anew before the
            // tremble, which is 5 long (3 across, 4 up).
            clicks = 0;
            stage.Hand.Drag(middle, middle + new Vector2(3, 4), 0.1f);
            Assert.Equal(1, clicks);
        }
    }

    [Fact]
    public void AHiddenObjectHasNoFocusUntilItIsShownAgain()
    {
        var (box, focus) = (stage.Add<Image>("Box").Owner, stage.App.Get<Focus>());
        focus.Give(box);
        box.SetActive(false);
        // The focus is only withheld while the box is hidden. It comes back below without a second
        // call of Give.
        Assert.Null(focus.Holder);
        box.SetActive(true);
        Assert.Same(box, focus.Holder);
    }

    [Fact]
    public void TheNearestHandlerAboveTheFrontPictureGetsTheEvent()
    {
        var page = stage.Add<Image>("Page", width: 600, height: 600).Owner.Add<Listener>();
        var card = stage.Add<Image>("Card", width: 300, height: 300, below: page.Owner).Owner.Add<Button>();
        stage.Add<Image>("Icon", below: card.Owner);
        var clicks = 0;
        card.Clicked.Add(() => clicks++);

        stage.Hand.Click("Icon");
        // The button takes the whole click, so the page behind it hears neither down nor up.
        Assert.Equal((1, ""), (clicks, page.News));

        stage.Hand.Drag("Icon", new Vector2(60, 0), 0.1f);
        // The button has no use for drags, so these climb on to the page, while down and up still
        // stay with the button.
        Assert.Equal((1, "begin drag end"), (clicks, page.News));

        // A disabled button is passed over, and the page becomes the nearest handler for the click
        // as well.
        card.Enabled = false;
        stage.Hand.Click("Icon");
        Assert.Equal((1, "down up click"), (clicks, page.News));
    }

    [Fact]
    public void ThePointerIsOverAControlWhereAClickWouldUseIt()
    {
        var button = stage.Add<Image>("Box").Owner.Add<Button>();
        stage.App.Frames();
        stage.Hand.MoveTo(new Vector2(360, 640));
        Assert.True(PointerEvents.Current.IsOverControl);
        button.Interactable = false;
        // The pointer has not moved and no frame has run, so the answer must follow the button's
        // present state.
        Assert.False(PointerEvents.Current.IsOverControl);
        button.Interactable = true;
        stage.Hand.MoveTo(new Vector2(360, 700));
        Assert.False(PointerEvents.Current.IsOverControl);
    }

    [Fact]
    public void ADoubleTapDoesNotReachWhatTheFirstTapHasUncovered()
    {
        var behind = stage.Add<Image>("Behind").Owner.Add<Listener>();
        var front = stage.Add<Image>("Front").Owner.Add<Button>();
        var clicks = 0;
        // The first click gives 1 < 2 and leaves the front on; the second gives 2 < 2 and switches
        // it off. The third tap therefore lands on what lies behind, which gets down and up but no
        // click.
        front.Clicked.Add(() => front.Owner.SetActive(++clicks < 2));

        for (var tap = 0; tap < 3; tap++)
        {
            stage.Hand.Press(new Vector2(360, 640));
            stage.Hand.Release();
        }

        Assert.Equal((2, "down up"), (clicks, behind.News));
        stage.Hand.Click("Behind");
        Assert.Equal("down up click", behind.News);
    }

    /// <summary>
    /// Each row does one of the two things and passes zero for the other. The second tap is at the
    /// same place as the first, so only what happened in between makes it count.
    /// </summary>
    [Theory]
    [InlineData(100, 0)]
    [InlineData(0, 1)]
    public void WhoeverMovesOrScrollsBetweenTwoTapsMeansBoth(float way, int notches)
    {
        var behind = stage.Add<Image>("Behind").Owner.Add<Listener>();
        var front = stage.Add<Image>("Front").Owner.Add<Button>();
        front.Clicked.Add(() => front.Owner.SetActive(false));
        var middle = new Vector2(360, 640);

        stage.Hand.Press(middle);
        stage.Hand.Release();
        stage.Hand.MoveBy(new Vector2(way, 0));
        stage.Hand.Wheel(notches);
        stage.Hand.Press(middle);
        stage.Hand.Release();
        Assert.Equal("down up click", behind.News);
    }

    [Fact]
    public void HitsAreWhatIsSeenFrontFirst()
    {
        var events = stage.App.Get<PointerEvents>();
        var back = stage.Add<Image>("Back", width: 400, height: 400);
        var glass = stage.Add<Image>("Glass", width: 400, height: 400);
        var flat = stage.Add<Image>("Flat", below: glass.Owner);
        // A depth of zero makes the object's matrix impossible to invert, yet the flat picture
        // must still be hit.
        flat.Owner.LocalScale = new Vector3(0.4f, 0.4f, 0);
        flat.Owner.LocalAngles = new Vector3(0, 0, 45);
        stage.App.Frames();

        Assert.Equal("Flat Glass Back", Hits(new Vector2(360, 640)));
        stage.Canvas.TakesHits = false;
        Assert.Equal("", Hits(new Vector2(360, 640)));
        stage.Canvas.TakesHits = true;
        // This point is 18 off the middle both ways, about 25.5 along the diagonal. Turned by 45
        // degrees, Flat shows a side in that direction and not a corner, so the point misses it.
        Assert.Equal("Glass Back", Hits(new Vector2(378, 658)));
        // The group on Glass also takes out Flat, which lies below it in the tree.
        glass.Owner.Add<PanelGroup>().BlocksHits = false;
        Assert.Equal("Back", Hits(new Vector2(360, 640)));
        back.TakesHits = false;
        Assert.Equal("", Hits(new Vector2(360, 640)));

        string Hits(Vector2 point)
        {
            var hits = new List<SceneObject>();
            events.FindHits(point, hits);
            return string.Join(' ', hits.Select(hit => hit.Name));
        }
    }

    [Fact]
    public void CodeCanPassADragOnToAnObjectBehind()
    {
        var behind = stage.Add<Image>("Behind").Owner.Add<Listener>();
        var other = stage.Add<Image>("Other");
        // The result tells whether the object had a handler for the event: Behind has a Listener,
        // Other is only a picture.
        Assert.True(PointerEvents.Current.Send<IDrag>(behind.Owner, new PointerEvent()));
        Assert.False(PointerEvents.Current.Send<IDrag>(other.Owner, new PointerEvent()));
        Assert.Equal("drag", behind.News);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TransparentCornersLetTouchesThrough(bool isOnlyShown)
    {
        var pixels = new byte[8 * 8 * 4];
        // The fourth byte of each pixel is its alpha. It is 0 only where column and row are both 4
        // or more: pixel 37 (row 4, column 5) is clear, pixel 33 (row 4, column 1) is solid.
        for (var i = 0; i < 64; i++) pixels[i * 4 + 3] = (byte)(i % 8 < 4 || i / 8 < 4 ? 255 : 0);
        var behind = stage.Add<Image>("Behind").Owner.Add<Listener>();
        var piece = stage.Add<Image>("Piece");
        piece.Owner.LocalAngles = new Vector3(0, 0, 90);
        piece.Owner.Add<Listener>();
        piece.Sprite = new Sprite(new Texture(8, 8, pixels) { IsOnlyShown = isOnlyShown });
        piece.HitThreshold = 0.5f;

        // The device must be there before the frame that draws the picture. After that frame a
        // texture that is only shown has given up its pixels, and the clicks below must still find
        // the clear corner.
        Painter.Current.UseDevice(new SketchDevice());
        stage.App.Frames();
        Assert.Equal(isOnlyShown, piece.Sprite.Texture.Pixels is null);

        // The clear lower right corner has turned to the upper right.
        stage.Hand.Click(new Vector2(385, 665));
        Assert.Equal("down up click", behind.News);
        stage.Hand.Click(new Vector2(385, 615));
        Assert.Equal("", behind.News);
    }

    [Fact]
    public void TheMouseCountsAsFingers()
    {
        var input = stage.App.Get<InputState>();
        var hand = stage.Hand;
        hand.MoveTo(new Vector2(100, 100));
        Assert.Equal(0, input.TouchCount);
        hand.Press(new Vector2(100, 100));
        Assert.Equal(TouchPhase.Began, Assert.Single(input.Touches.ToArray()).Phase);
        hand.Release();
        // The lifted finger stays in the list with the phase Ended until the next frame.
        Assert.Equal(new Touch(0, new Vector2(100, 100), TouchPhase.Ended), Assert.Single(input.Touches.ToArray()));
        Assert.True(input.IsUp());
        stage.App.Frames();
        Assert.Equal(0, input.TouchCount);

        hand.Press(new Vector2(100, 100), button: 1);
        // The second button counts as two fingers but not as the first button being held.
        Assert.Equal((2, false, true), (input.TouchCount, input.IsHeld(), input.IsHeld(1)));
        input.TakesTwoFingers = false;
        stage.App.Frames();
        Assert.Equal(0, input.TouchCount);
    }

    [Fact]
    public void TheKeyboardBelongsToWhatWasPressedLast()
    {
        var first = stage.Add<Image>("First", -100).Owner.Add<Typist>();
        var second = stage.Add<Image>("Second", 100).Owner.Add<Typist>();
        stage.Hand.Click("First");
        stage.Hand.Type("a");
        stage.Hand.Click("Second");
        stage.Hand.Type("b");
        stage.Hand.Click(new Vector2(10, 10));
        stage.Hand.Type("c");
        // Plus and minus mark where the focus came and went. The click at (10, 10) hits neither
        // box and takes the focus from Second, so the "c" reaches nobody.
        Assert.Equal(("+a-", "+b-"), (first.Text, second.Text));
    }

    private sealed class Typist : Component, ISelect, IDeselect, IUpdateSelected
    {
        public string Text { get; private set; } = "";

        public void OnSelect(PointerEvent e) => Text += "+";

        public void OnDeselect(PointerEvent e) => Text += "-";

        public void OnUpdateSelected(PointerEvent e) => Text += InputState.Current.Typed;
    }
}
