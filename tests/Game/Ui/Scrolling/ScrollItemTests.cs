/*
 * Checks the small components that go with scrolling lists: effects that follow an item's distance
 * from the middle, a click that a moving finger cancels, a list that stands still while its items
 * fit, and a slider that tells when it is held. Each test builds its own ListStage, adds the
 * component to it, and then moves the list or the stage's hand. The effects are worked out as
 * frames run, so their values are read only after App.Frames.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class ScrollItemTests
{
    [Fact]
    public void ItemsChangeWithTheirWayFromTheMiddle()
    {
        using var stage = new ListStage(5);
        var (start, end) = (stage.Add<UiRect>("Start", -100), stage.Add<UiRect>("End", 100));
        foreach (var item in stage.Items)
        {
            var scale = item.Add<ScrollScaleItemHelper>();
            (scale.StartValue, scale.EndValue, scale.DistanceToEndValue) = (Vector3.Zero, Vector3.One, 4);
            var fade = item.Add<ScrollFadeItemHelper>();
            (fade.StartValue, fade.EndValue, fade.DistanceToEndValue) = (0.5f, 1, 1);
        }

        var turning = new SceneObject("Turning", stage.Items[0]);
        // The object is off while the helper is added and filled in, so that it becomes active
        // only with both of its positions set.
        turning.SetActive(false);
        var turn = turning.Add<ScrollRotationItemHelper>();
        (turn.StartPosition, turn.EndPosition, turn.EndValue) = (start.Owner, end.Owner, new Vector3(0, 0, 40));
        turning.SetActive(true);
        // Five items of 100 in a view of 300 leave 200 to scroll, so 0.25 moves them by 50. The
        // items are then 1.5, 0.5, 0.5, 1.5 and 2.5 widths from the middle. Scale falls from 1 to
        // 0 over 4 widths: 1 - 1.5 / 4 = 0.625. Alpha falls from 1 to 0.5 over one width and stays
        // there: 0.75 at half a width, 0.5 beyond one.
        stage.List.HorizontalPosition = 0.25f;
        stage.App.Frames();

        var places = stage.Items.Select(item => (item.LocalScale.X, item.Get<PanelGroup>()!.Alpha)).ToArray();
        Assert.Equal([(0.625f, 0.5f), (0.875f, 0.75f), (0.875f, 0.75f), (0.625f, 0.5f), (0.375f, 0.5f)], places);
        Assert.Equal(10, turning.LocalAngles.Z, 3);
        // Switching the effect off puts StartValue back at once, without a frame; switched on
        // again, it needs a frame to follow the distance.
        stage.Items[1].Get<ScrollScaleItemHelper>()!.SetStatus(false);
        Assert.Equal(0, stage.Items[1].LocalScale.X);
        stage.Items[1].Get<ScrollScaleItemHelper>()!.SetStatus(true);
        stage.App.Frames();
        Assert.Equal(0.875f, stage.Items[1].LocalScale.X);
    }

    [Fact]
    public void WithoutAListAnItemLosesItsEffect()
    {
        using var stage = new ListStage(1);
        var lost = stage.Add<ScrollScaleItemHelper>("Alone");
        stage.App.Frames();
        // The local is not assigned again, so this relies on the component's own == to equal null
        // once it is removed. Assert.Null would look at the reference instead.
        Assert.True(lost == null);
    }

    [Theory]
    [InlineData(50, true)]
    [InlineData(51, false)]
    public void AFingerThatMovedFarDoesNotClick(float way, bool isClick)
    {
        using var stage = new ListStage(1);
        var clicks = 0;
        stage.Add<Image>("Wide", 0, 400, 300).Owner.Add<ScrollClickHelper>().Clicked.Add(() => clicks++);
        stage.Hand.Press("Wide");
        // The image is wide enough that the finger is still on it after 51 units, so it is the way
        // that cancels the click and not the place of release.
        stage.Hand.MoveBy(new Vector2(way, 0));
        stage.Hand.Release();
        Assert.Equal(isClick ? 1 : 0, clicks);
        // A cancelled click must not spoil the next one.
        stage.Hand.Click("Wide");
        Assert.Equal(isClick ? 2 : 1, clicks);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(5, false)]
    public void AListThatIsAllInSightStandsStill(int items, bool isHeld)
    {
        using var stage = new ListStage(items, add: owner => owner.Add<ScrollRectCantMoveOnNotFill>());
        ((ScrollRectCantMoveOnNotFill)stage.List).CheckDontMoveHorizontal = true;
        stage.Hand.Press("List");
        stage.Hand.MoveBy(new Vector2(-50, 0), 0.1f);
        // Looked at while the finger is still down, as a release could bring the content back and
        // hide that it had moved.
        Assert.Equal(isHeld, stage.List.Content!.AnchoredPosition.X == 0);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(5, false)]
    public void AColumnThatIsAllInSightLeavesTheWheelToThePageAroundIt(int items, bool isHeld)
    {
        using var stage = new ListStage(items, isVertical: true, add: owner => owner.Add<ScrollRectCantMoveOnNotFill>());
        ((ScrollRectCantMoveOnNotFill)stage.List).CheckDontMoveVertical = true;
        var turn = new PointerEvent { Wheel = -1 };
        // The event goes straight to the list so that its IsPassedOn can be read afterwards. Two
        // items fit, so the turn is passed on and the content stays; five don't, so the list keeps
        // the turn and moves.
        stage.List.OnWheel(turn);
        stage.App.Run(0.5f);
        Assert.Equal((isHeld, isHeld), (turn.IsPassedOn, stage.List.Content!.AnchoredPosition.Y == 0));
    }

    [Fact]
    public void ASliderTellsWhenItIsHeld()
    {
        using var stage = new ListStage(1);
        var news = new List<bool>();
        stage.Add<Image>("Slider", 0, 400, 300).Owner.Add<Slider>().Owner.Add<SliderPressDetector>().Pressed.Add(news.Add);
        stage.Hand.Drag("Slider", new Vector2(20, 0), 0.1f);
        // Only the press and the release are told; the movement between them adds nothing.
        Assert.Equal([true, false], news);
    }
}
