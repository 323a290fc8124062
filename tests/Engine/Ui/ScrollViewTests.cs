/*
 * Checks how a scrolling view answers to the finger, the wheel, a scroll bar and code, alone and
 * nested in other views. AddList builds a vertical view whose content hangs from its top, and
 * AddStrip puts a horizontal row of cards into such a page. A vertical position of 1 is the top
 * and 0 the bottom, while the content's anchored Y grows from 0 as the list moves on. Tests act
 * through stage.Hand, let time pass with Run or Frames, and then read positions, since layout,
 * gliding and springing back need frames to happen.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Ui;

public sealed class ScrollViewTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AFlungListGlidesOnAndAHeldOneDoesNot()
    {
        var view = AddList("List", 3000);
        Assert.Equal(1, view.VerticalPosition);
        stage.Hand.Drag("List", new Vector2(0, 200), 0.1f);
        var released = view.Content!.AnchoredPosition.Y;
        // The finger made 200 units in 0.1 s, so about 2000 units a second; the range allows for
        // smoothing and for the start of the drag.
        Assert.InRange(view.Velocity.Y, 1500, 2100);
        stage.App.Run(3);
        Assert.True(view.Content.AnchoredPosition.Y > released + 500);
        Assert.Equal(0, view.Velocity.Y);

        stage.Hand.Press("List");
        stage.Hand.MoveBy(new Vector2(0, -100), 0.1f);
        // Holding still before letting go uses up the speed of the move, so the list must not
        // glide.
        stage.App.Run(0.3f);
        stage.Hand.Release();
        Assert.InRange(view.Velocity.Y, -5, 5);
    }

    [Fact]
    public void PulledPastAnEndItSaysSoAndSpringsBack()
    {
        var view = AddList("List", 1500);
        var bar = stage.Add<Image>("Bar", 320, 0, 20, 1000).Owner.Add<ScrollBar>();
        bar.From = FillFrom.Bottom;
        bar.Handle = stage.Add<Image>("Handle", below: bar.Owner).Rect;
        view.VerticalBar = bar;
        // The content is 500 longer than the view, so position 0 puts its anchored Y at 500, which
        // is subtracted below to get the overshoot.
        view.VerticalPosition = 0;
        stage.App.Frames();
        Assert.Equal(0, bar.Value);
        stage.Hand.Press("List");
        stage.Hand.MoveBy(new Vector2(0, 400), 0.2f);
        var pulled = view.Content!.AnchoredPosition.Y - 500;
        // The finger moved 400, but past an end the content follows just part of the way.
        Assert.InRange(pulled, 120, 220);
        // Positions run on beyond the ends: 200 units too far out of 500 gives -0.4, and the bar
        // shows the same value.
        Assert.Equal(-pulled / 500, view.VerticalPosition, 2);
        Assert.Equal(view.VerticalPosition, bar.Value);

        stage.Hand.Release();
        stage.App.Run(1);
        Assert.Equal((0, 0), (view.VerticalPosition, bar.Value));

        stage.Hand.Drag("Bar/Handle", new Vector2(0, 2000), 0.2f);
        Assert.Equal(1, view.VerticalPosition);

        stage.Hand.Press("List");
        stage.Hand.MoveBy(new Vector2(0, -400), 0.2f);
        // Switching the view off in the middle of a pull must end the pull: the list returns to
        // its top although the hand never lets go.
        view.Owner.SetActive(false);
        view.Owner.SetActive(true);
        stage.App.Run(1);
        Assert.Equal(1, view.VerticalPosition);
    }

    [Fact]
    public void AFastListIsStoppedByATapTheWheelOrCode()
    {
        var view = AddList("List", 9000);
        var clicks = 0;
        view.Content!.Owner.Add<Button>().Clicked.Add(() => clicks++);
        // Three ways to stop a glide, each tried on a list set moving anew. Speed must be zero at
        // once, without another frame.
        foreach (var stop in (Action[])[Tap, () => stage.Hand.Wheel("List", -1), () => view.VerticalPosition = 0.5f])
        {
            view.Velocity = new Vector2(0, 2000);
            stage.App.Frames();
            stop();
            Assert.Equal(0, view.Velocity.Y);
        }

        // A tap that stops the list is used up by that and must not reach the button on the
        // content.
        Assert.Equal(0, clicks);
        // The wheel's own movement needs time to end, so that the next tap finds a list at rest
        // and counts as a click.
        stage.App.Run(1);
        Tap();
        Assert.Equal(1, clicks);

        void Tap()
        {
            stage.Hand.Press(new Vector2(360, 640));
            stage.Hand.Release();
        }
    }

    [Fact]
    public void AListThatIsHiddenWhileItMovesStandsStillWhenItIsBack()
    {
        var view = AddList("List", 9000);
        foreach (var move in (Action[])[() => view.Velocity = new Vector2(0, 2000), () => stage.Hand.Wheel("List", -3)])
        {
            move();
            // Two frames get the movement under way, so there is something left that could wrongly
            // go on after the view is back.
            stage.App.Frames(2);
            var place = view.VerticalPosition;
            view.Owner.SetActive(false);
            view.Owner.SetActive(true);
            stage.App.Run(0.5f);
            Assert.Equal(place, view.VerticalPosition);
        }
    }

    [Fact]
    public void AListThatIsNotElasticNeverMovesPastItsEnds()
    {
        var view = AddList("List", 1500);
        view.IsElastic = false;
        stage.Hand.Press("List");
        // The hand stays down for both moves. The first pulls down at the top, the second goes
        // 1200 up, far beyond the 500 there are to scroll.
        foreach (var (way, end) in new[] { (-400, 1), (1200, 0) })
        {
            stage.Hand.MoveBy(new Vector2(0, way), 0.2f);
            Assert.Equal(end, view.VerticalPosition);
        }

        stage.Hand.Release();
        // A negative speed carries the list back to its top; the position is checked in each frame
        // until the speed is used up.
        for (view.Velocity = new Vector2(0, -9000); view.Velocity.Y < 0; stage.App.Frames()) Assert.InRange(view.VerticalPosition, 0, 1);
        Assert.Equal(1, view.VerticalPosition);
    }

    [Fact]
    public void APressOnTheScrollBarMovesTheMiddleOfItsHandleThere()
    {
        var view = AddList("List", 2000);
        var bar = stage.Add<Image>("Bar", 320, 0, 20, 1000).Owner.Add<ScrollBar>();
        (bar.From, bar.Handle) = (FillFrom.Bottom, stage.Add<Image>("Handle", below: bar.Owner).Rect);
        view.VerticalBar = bar;
        stage.App.Frames();

        // 400 units up the bar, whose half is taken by the handle.
        stage.Hand.Press(new Vector2(680, 140 + 400));
        stage.App.Frames();
        // The handle is 500 long, so its middle can travel from 250 to 750 on the bar. A press at
        // 400 gives (400 - 250) / 500 = 0.3.
        Assert.Equal((400 - 250) / 500f, view.VerticalPosition, 2);
    }

    [Fact]
    public void CodeMayMoveOrSwapTheContent()
    {
        var view = AddList("List", 3000);
        var news = 0;
        view.Changed.Add(_ => news++);
        stage.App.Frames(2);
        // Building and first layout may report changes too, so counting starts after them.
        news = 0;
        // The top of the view is at local Y 500, so 1500 means 1000 units scrolled out of 2000,
        // which is position 0.5.
        Animate.LocalY(view.Content!.Owner, 1500, 0.2f);
        stage.App.Run(0.3f);
        // The view reports about once per frame while the content is moved from outside, and no
        // longer once that ends.
        Assert.InRange(news, 10, 13);
        Assert.InRange(view.VerticalPosition, 0.49f, 0.51f);

        var other = stage.Add<Image>("Short", 0, 400, 500, 200, view.Owner);
        other.Rect!.Pivot = new Vector2(0.5f, 1);
        view.Content = other.Rect;
        // Local Y 500 is the top of the view. Content shorter than the view can still be pulled,
        // and must come back here.
        other.Owner.LocalPosition = new Vector3(0, 500, 0);
        stage.Hand.Drag("Short", new Vector2(0, -300), 0.2f);
        Assert.True(other.Owner.LocalPosition.Y < 400);
        stage.App.Run(1);
        Assert.Equal(500, other.Owner.LocalPosition.Y, 2);
    }

    [Fact]
    public void TheWheelMovesThePageUnderAStripAndNeverPinches()
    {
        var page = AddList("Page", 3000);
        var strip = AddStrip(page);
        strip.Owner.Add<PinchRecogniser>();
        var map = strip.Owner.Add<Map>();
        stage.Hand.Wheel("Strip", -2);
        stage.App.Run(0.5f);
        // The strip can't move vertically, so the wheel goes to the page: two notches of 130 units
        // each.
        Assert.Equal(260, page.Content!.AnchoredPosition.Y, 1);
        Assert.Equal(0, strip.HorizontalPosition);
        Assert.False(map.IsPinched);
        // The page covers x from 60 to 660, so at (5, 5) no view is under the pointer and the
        // wheel is free to pinch.
        stage.Hand.MoveTo(new Vector2(5, 5));
        stage.Hand.Wheel(1);
        Assert.True(map.IsPinched);
    }

    /// <summary>
    /// A vertical page with a strip and a list in it, and an inner list that sends the page on when it is pulled past an end.
    /// </summary>
    [Fact]
    public void NestedViewsMoveOneAtATime()
    {
        var page = AddList("Page", 2400);
        var strip = AddStrip(page);
        var inner = AddList("Inner", 900, 400, page.Content!.Owner);
        inner.Owner.LocalPosition = new Vector3(0, -1000, 0);
        inner.Owner.Add<PageTurner>().Page = page;
        strip.StartRoutine(ShowMiddle());
        stage.App.Frames();
        Assert.Equal(0.5f, strip.HorizontalPosition, 3);

        stage.Hand.Drag("Strip", new Vector2(-150, 60), 0.3f);
        Assert.True(strip.HorizontalPosition > 0.6f);
        Assert.Equal(1, page.VerticalPosition);

        // The inner list lies 800 to 1200 units down the page. At position 0.5 the page shows 700
        // to 1700, so the hand can reach it.
        page.VerticalPosition = 0.5f;
        // The inner list has 500 units to scroll, so the first 380 stay within it and the page
        // rests; the second 380 go past its end and turn the page.
        stage.Hand.Drag("Inner", new Vector2(0, 380), 0.3f);
        Assert.Equal(0.5f, page.VerticalPosition, 3);
        stage.Hand.Drag("Inner", new Vector2(0, 380), 0.3f);
        // Slightly longer than the 0.5 s in which PageTurner moves the page.
        stage.App.Run(0.55f);
        Assert.Equal(0, page.VerticalPosition, 3);

        inner.VerticalPosition = 1;
        page.VerticalPosition = 0.5f;
        stage.Hand.Drag("Inner", new Vector2(0, -300), 0.3f);
        stage.App.Run(0.55f);
        Assert.Equal(1, page.VerticalPosition, 3);

        System.Collections.IEnumerator ShowMiddle()
        {
            // The strip's width comes from layout, so its middle is set after the first frame has
            // laid out the cards.
            yield return Wait.EndOfFrame;
            strip.HorizontalPosition = 0.5f;
        }
    }

    /// <summary>The finger's first way decides whether a list moves or the strip of pages around it, and the other way round.</summary>
    [Theory]
    [InlineData(-200, 30, true, false)]
    [InlineData(30, 200, false, true)]
    public void ADragAcrossAListMovesTheViewAroundIt(float x, float y, bool movesPages, bool movesList)
    {
        var page = AddList("Page", 3000);
        var strip = AddStrip(page);
        var list = AddList("List", 600, 100, strip.Content!.Owner.Children[1]);
        // AddList makes views 600 wide; this one has to fit on a card of 100, so that the strip
        // stays reachable beside it.
        list.Rect!.Width = 100;
        stage.App.Frames(2);
        stage.Hand.Drag("List", new Vector2(x, y), 0.2f);
        Assert.Equal((movesPages, movesList), (strip.HorizontalPosition > 0, list.VerticalPosition < 1));
        Assert.Equal(1, page.VerticalPosition);

        stage.Hand.Drag("Strip/Card", new Vector2(0, 200), 0.2f);
        Assert.True(page.VerticalPosition < 1);
    }

    [Fact]
    public void AListWithoutInertiaStopsWithTheFinger()
    {
        var view = AddList("List", 3000);
        view.HasInertia = false;
        stage.Hand.Drag("List", new Vector2(0, 200), 0.1f);
        var released = view.Content!.AnchoredPosition.Y;
        // The content may fall a little short of the finger's 200 units, but must not run ahead of
        // it.
        Assert.InRange(released, 150, 201);
        stage.App.Run(0.5f);
        Assert.Equal((released, 0f), (view.Content.AnchoredPosition.Y, view.Velocity.Y));
        // Without inertia, a speed set by code must not move the list either.
        view.Velocity = new Vector2(0, 2000);
        stage.App.Run(0.5f);
        Assert.Equal(released, view.Content.AnchoredPosition.Y);
    }

    [Fact]
    public void AViewThatIsStillEmptyIgnoresTheHand()
    {
        var view = AddList("List", 3000);
        view.Content!.Owner.DestroyNow();
        view.Content = null;
        // With the content gone, this gives the hand something to touch inside the view.
        stage.Add<Image>("Back", width: 600, height: 1000, below: view.Owner);
        stage.Hand.Drag("Back", new Vector2(0, 200), 0.1f);
        stage.Hand.Wheel("Back", -1);
        view.VerticalPosition = 0.5f;
        stage.App.Frames();
        Assert.Equal((Vector2.Zero, false), (view.Position, view.IsDragging));
    }

    [Fact]
    public void TheBarOfAListThatIsSeenWholeStaysWhereItIs()
    {
        var view = AddList("List", 500);
        var bar = stage.Add<Image>("Bar", 320, 0, 20, 1000).Owner.Add<ScrollBar>();
        (bar.From, bar.Handle) = (FillFrom.Bottom, stage.Add<Image>("Handle", below: bar.Owner).Rect);
        view.VerticalBar = bar;
        stage.App.Frames();
        // The handle fills the whole bar, as 500 units of content fit into a view of 1000, so
        // dragging it has nowhere to go.
        stage.Hand.Drag("Bar/Handle", new Vector2(0, -600), 0.2f);
        Assert.Equal((1, 1, 1), (bar.Size, bar.Value, view.VerticalPosition));
    }

    /// <summary>A strip in a strip leaves a drag upwards to the page around both, unless that is switched off.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADragGoesToTheNearestViewThatMovesThatWay(bool isOpen)
    {
        var page = AddList("Page", 3000);
        var outer = AddStrip(page);
        var inner = stage.Add<ScrollView>("Inner", 0, 0, 100, 100, outer.Content!.Owner.Children[1]);
        (inner.Vertical, inner.Content) = (false, stage.Add<Image>("Cards", width: 500, below: inner.Owner).Rect);
        page.Enabled = isOpen;
        stage.App.Frames(2);
        stage.Hand.Drag("Inner/Cards", new Vector2(0, 200), 0.2f);
        Assert.Equal(isOpen, page.Content!.AnchoredPosition.Y > 0);
        Assert.Equal(0, outer.HorizontalPosition);
    }

    private ScrollView AddList(string name, float length, float height = 1000, SceneObject? below = null)
    {
        var view = stage.Add<ScrollView>(name, width: 600, height: height, below: below);
        view.Owner.Add<RectMask>();
        view.Horizontal = false;
        var content = stage.Add<Image>("Content", width: 600, height: length, below: view.Owner).Rect!;
        // With pivot and anchors at the top middle, anchored Y equals the distance scrolled: 0 at
        // the top, length minus height at the end.
        content.Pivot = content.AnchorMin = content.AnchorMax = new Vector2(0.5f, 1);
        content.AnchoredPosition = Vector2.Zero;
        view.Content = content;
        return view;
    }

    private ScrollView AddStrip(ScrollView page)
    {
        var strip = stage.Add<ScrollView>("Strip", 0, 1000, 600, 150, page.Content!.Owner);
        // Measured from the page content's pivot at its top, so the strip lies 300 units down.
        // This replaces the place given to Add.
        strip.Owner.LocalPosition = new Vector3(0, -300, 0);
        strip.Vertical = false;
        strip.Owner.Add<RectMask>();
        var row = stage.Add<RowLayout>("Row", height: 150, below: strip.Owner);
        row.Rect!.Pivot = row.Rect.AnchorMin = row.Rect.AnchorMax = new Vector2(0, 0.5f);
        row.Rect.AnchoredPosition = Vector2.Zero;
        // The row becomes as wide as its cards during layout, so a frame must pass before a
        // horizontal position means anything.
        row.Owner.Add<FitContent>().Axes = Axes.Width;
        for (var i = 0; i < 10; i++) stage.Add<Image>("Card", below: row.Owner);
        strip.Content = row.Rect;
        return strip;
    }

    private sealed class Map : Component
    {
        public bool IsPinched { get; private set; }

        public void OnPinch(Gesture gesture) => IsPinched = true;
    }

    private sealed class PageTurner : Component, IEndDrag
    {
        public ScrollView? Page;

        public void OnEndDrag(PointerEvent e)
        {
            // Read while the list is still pulled out, before it springs back: below 0 is past the
            // bottom, above 1 past the top. A list that isn't elastic would never get there.
            var end = Get<ScrollView>()!.VerticalPosition;
            if (end is >= 0 and <= 1) return;
            Animate.Float(Page, () => Page!.VerticalPosition, value => Page!.VerticalPosition = value, end < 0 ? 0 : 1, 0.5f);
        }
    }
}
