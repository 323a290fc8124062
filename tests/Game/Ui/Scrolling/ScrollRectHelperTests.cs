/*
 * Checks how ScrollRectHelper brings a list to rest at an item after a drag, a fling, the wheel, a
 * press on the bar or a call from code, and how it is switched off and on. AddTo turns snapping on
 * and writes the helper's events into news as short lines, so that their order can be compared:
 * "begin" and "end" of a drag, "item n" for a new index and "to n" for the item at which the list
 * settles. In a horizontal list with m visible items, item n rests at the position n / (m - 1).
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class ScrollRectHelperTests
{
    private readonly List<string> news = [];

    /// <summary>Seven items are seen, three at a time: their positions are 400 / 6 units apart.</summary>
    [Theory]
    [InlineData(true, 160, 2)]
    [InlineData(true, 90, 1)]
    [InlineData(false, -160, 2)]
    [InlineData(false, -30, 0)]
    [InlineData(false, -900, 6)]
    public void ADraggedListRestsAtTheNearestItem(bool isVertical, float way, int item)
    {
        using var stage = new ListStage(8, isVertical);
        // A hidden item must not count as a stop. If it did, the steps would be 1 / 7 and the
        // expected places of n / 6 would be missed.
        stage.Items[3].SetActive(false);
        var helper = AddTo(stage);
        // With 0 the list settles as soon as the finger lifts: "end" is the last line before any
        // more time is run.
        helper.MinVelocityToSnap = 0;
        // In steps of about 66.7 units, 160 is 2.4 steps and rests at item 2, 90 is 1.35 and rests
        // at 1, 30 is 0.45 and returns to 0, and 900 goes past the end and stops at 6.
        stage.Hand.Drag("List", isVertical ? new Vector2(0, way) : new Vector2(way, 0), 0.3f);
        // The "item n" lines are left out of the comparison. There must be just one "to", however
        // many items went by.
        Assert.Equal(["begin", $"to {item}", "end"], [news[0], .. news.Where(line => line.StartsWith("to")), news[^1]]);
        Assert.Equal(item, helper.GetCurrentTargetIndex);
        stage.App.Run(2);
        var expected = item / 6f;
        // A vertical list has position 1 at its top, where its first item is, so its places count
        // down.
        Assert.Equal(isVertical ? 1 - expected : expected, helper.NormalizedPosition, 5);
    }

    [Fact]
    public void AFlungListGlidesOnAndAFingerHoldsItBeforeItRests()
    {
        using var stage = new ListStage(30);
        var helper = AddTo(stage);
        stage.Hand.Drag("List", new Vector2(-200, 0), 0.1f);
        stage.App.Run(0.3f);
        Assert.DoesNotContain("end", news);
        // The finger stops the glide, but the list may not settle while it is held: "end" has to
        // wait for the release, and the item is then the one nearest to where it was held.
        stage.Hand.Press("List");
        stage.App.Run(0.5f);
        var held = helper.NormalizedPosition;
        Assert.DoesNotContain("end", news);
        stage.Hand.Release();
        stage.App.Run(2);
        Assert.Contains("end", news);
        var item = helper.NormalizedPosition * 29;
        Assert.Equal(MathF.Round(held * 29), item, 3);

        stage.Hand.Drag("List", new Vector2(-200, 0), 0.1f);
        // A call from code takes over from a fling that is still going on; otherwise the glide
        // would end at some other item.
        helper.SetPosition(2, false, false);
        stage.App.Run(3);
        Assert.Equal(2 / 29f, helper.NormalizedPosition, 5);
    }

    /// <param name="parts">Those of a notch; a trackpad sends several.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void TheWheelAndAPressBesideTheHandleOfTheBarEndAtAnItemToo(int parts)
    {
        using var stage = new ListStage(7);
        var bar = stage.Add<Image>("Bar", 0, -300, 300, 30).Owner.Add<ScrollBar>();
        bar.Handle = stage.Add<Image>("Handle").Rect;
        bar.Handle!.Owner.SetParent(bar.Owner);
        bar.Owner.Add<ScrollbarHelper>();
        stage.List.HorizontalBar = bar;
        var helper = AddTo(stage);
        // Each whole notch moves on by one item and tells its three lines at once, before the list
        // has moved. The four parts of a trackpad's notch must add up to the same two items, not
        // to eight.
        stage.Hand.Wheel("List", -2, parts);
        Assert.Equal(["item 1", "to 1", "end", "item 2", "to 2", "end"], news);
        stage.App.Run(2);
        Assert.Equal(2 / 6f, helper.NormalizedPosition, 5);

        var (start, end) = (bar.Rect!.ScreenArea.Min, bar.Rect.ScreenArea.Max);
        // The press is 85 % along the bar. Lerp would also move it up, so Y is set to 5 units
        // above the lower edge.
        stage.Hand.Click(Vector2.Lerp(start, end, 0.85f) with { Y = start.Y + 5 });
        stage.App.Run(2);
        Assert.Equal("end", news[^1]);
        // Times 6, the position must be a whole number, which means that the list of seven rests
        // at an item and not just where the bar was pressed.
        Assert.Equal(MathF.Round(helper.NormalizedPosition * 6), helper.NormalizedPosition * 6, 3);
        Assert.True(helper.NormalizedPosition > 0.8f);
    }

    [Theory]
    [InlineData(9, true, 3)]
    [InlineData(-1, true, 0)]
    [InlineData(2, false, 2)]
    public void CodeSendsItToAnItemAndMaySwitchItOffThere(int index, bool now, int item)
    {
        using var stage = new ListStage(4);
        var helper = AddTo(stage);
        // Gives the helper a known earlier target, which GetLastTargetIndex must still tell after
        // the next call.
        helper.SetPosition(1, true, false);
        // An index outside the list is brought to its nearest end: with four items, 9 becomes 3
        // and -1 becomes 0.
        helper.SetPosition(index, now, disableAtEnd: true);
        if (!now) stage.App.Run(2);
        Assert.Equal((item, 1, false), (helper.GetCurrentTargetIndex, helper.GetLastTargetIndex, helper.IsSnapping));
        Assert.Equal(item / 3f, helper.NormalizedPosition, 5);
        // Moves that code asks for are not told; the events are for the player's own.
        Assert.Empty(news);

        // Having arrived with disableAtEnd, the list must ignore a finger until
        // SetMovementActive(true). The drag starts at (360, 640), the middle of the list.
        stage.Hand.Drag(new Vector2(360, 640), new Vector2(300, 640), 0.2f);
        stage.App.Run(1);
        Assert.Equal(item / 3f, helper.NormalizedPosition, 5);
        helper.SetMovementActive(true);
        // At the last item the list can only be pulled back, so the finger goes to the right there
        // and to the left otherwise.
        stage.Hand.Drag("List", new Vector2(item == 3 ? 60 : -60, 0), 0.2f);
        Assert.NotEmpty(news);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void AListWithNothingToChooseStaysWhereItIs(int items)
    {
        // With one item there are no steps between items, so a place worked out as item / steps
        // would divide by zero. The position has to stay 0 whatever is asked of the helper.
        using var stage = new ListStage(items);
        var helper = AddTo(stage);
        // Ends a drag that never began, to show that the helper copes without an earlier "begin".
        helper.OnEndDrag(new PointerEvent());
        helper.SetPosition(0, true, false);
        // This wheel call names no target, so the hand is first put over the middle of the list.
        stage.Hand.MoveTo(new Vector2(360, 640));
        stage.Hand.Wheel(3);
        stage.App.Run(1);
        Assert.Equal(0, helper.NormalizedPosition);
    }

    [Fact]
    public void AListWithoutStopsTellsOfDragsAndRestsAnywhere()
    {
        const int lastItem = 7;
        using var stage = new ListStage(lastItem + 1);
        var helper = AddTo(stage);
        helper.SnapToItemPos = false;
        // Eight items have steps of 500 / 7, about 71.4 units, so 130 units is 1.8 steps and
        // leaves the list clearly between two items.
        stage.Hand.Drag("List", new Vector2(-130, 0), 0.3f);
        // Takes away what is left of the swing, so that a later change of place could only come
        // from snapping.
        stage.List.Stop();
        var place = helper.NormalizedPosition;
        stage.App.Run(1);
        Assert.Equal(["begin", "end"], news);
        Assert.Equal(place, helper.NormalizedPosition);
        Assert.NotEqual(MathF.Round(place * lastItem), place * lastItem, 2);
    }

    [Fact]
    public void AListThatIsSwitchedOffStopsAtOnce()
    {
        using var stage = new ListStage(30);
        var helper = AddTo(stage);
        stage.Hand.Drag("List", new Vector2(-200, 0), 0.1f);
        helper.SetMovementActive(false);
        var place = helper.NormalizedPosition;
        stage.App.Run(1);
        // Switching the list on again must not bring back the fling that was cut off.
        helper.SetMovementActive(true);
        stage.App.Run(1);
        Assert.Equal(place, helper.NormalizedPosition);
    }

    [Fact]
    public void TheWheelDoesNotStopAListOnItsWayToWhereItIsSwitchedOff()
    {
        using var stage = new ListStage(7);
        var helper = AddTo(stage);
        helper.SetPosition(4, false, disableAtEnd: true);
        stage.App.Run(0.1f);
        // A wheel turn usually picks a new item. Here it must not, or the list would miss item 4
        // and never reach the place where it is to be switched off.
        stage.Hand.Wheel("List", 1);
        stage.App.Run(2);
        Assert.Equal(4 / 6f, helper.NormalizedPosition, 5);
        Assert.False(helper.IsSnapping);
    }

    [Fact]
    public void AListThatIsAllInSightTellsOfNoDrag()
    {
        using var stage = new ListStage(2, add: owner => owner.Add<ScrollRectCantMoveOnNotFill>());
        ((ScrollRectCantMoveOnNotFill)stage.List).CheckDontMoveHorizontal = true;
        AddTo(stage);
        stage.Hand.Wheel("List", -1);
        Assert.Empty(news);
        stage.Hand.Drag("List", new Vector2(-100, 0), 0.2f);
        Assert.DoesNotContain("begin", news);
    }

    private ScrollRectHelper AddTo(ListStage stage)
    {
        var helper = stage.List.Owner.Add<ScrollRectHelper>();
        helper.SnapToItemPos = true;
        helper.DragBegan.Add(_ => news.Add("begin"));
        helper.IndexChanged.Add(item => news.Add($"item {item}"));
        helper.Settling.Add(item => news.Add($"to {item}"));
        helper.DragEnded.Add(_ => news.Add("end"));
        return helper;
    }
}
