/*
 * Checks how ScrollToSelectItem moves a list until a chosen item is in the middle of the view or
 * at a marker. The constructor builds a list of ten items with the mover and the marker for each
 * case, and ends counts how often MoveEnded is raised. PlaceOf reads where an item is on the
 * screen, with (360, 640) as the middle. The list's inertia is off during a move and has to be
 * back afterwards, also when a finger cuts the move short.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class ScrollToSelectItemTests : IDisposable
{
    private readonly ListStage stage = new(10);
    private readonly ScrollToSelectItem mover;
    private int ends;

    public ScrollToSelectItemTests()
    {
        mover = stage.List.Owner.Add<ScrollToSelectItem>();
        (mover.ScrollRect, mover.ContentTransform, mover.ViewPointTransform) = (stage.List, stage.List.Content!.Owner, stage.List.Rect);
        // The marker is 100 to the left of the middle and 200 above it. The list is horizontal and
        // can only follow x, so an item that goes to the marker ends at (260, 640).
        mover.NeedMovePos = stage.Add<UiRect>("Marker", -100, 200, 50, 50);
        mover.MoveEnded.Add(() => ends++);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>The list can't go farther than its first and its last item.</summary>
    [Theory]
    [InlineData(4, 360)]
    [InlineData(0, 260)]
    [InlineData(9, 460)]
    public void AnItemComesToTheMiddleOrAsNearAsTheListAllows(int item, float x)
    {
        mover.CenterToSelectedCenter(stage.Items[item]);
        Assert.False(stage.List.HasInertia);
        stage.App.Run(1);
        Assert.Equal((x, 640), PlaceOf(item));
        Assert.Equal((1, false, true), (ends, mover.OnMoving, stage.List.HasInertia));

        // Moves the list away first, so that the call without an animation has something to do.
        // That call works at once and raises no MoveEnded.
        stage.List.HorizontalPosition = 0.5f;
        mover.CenterToSelectedCenterNoTween(stage.Items[item]);
        Assert.Equal((x, 640), PlaceOf(item));
        Assert.Equal(1, ends);
    }

    [Fact]
    public void AnItemComesToAMarker()
    {
        mover.CenterToSelectedSpecified(stage.Items[5], 0.2f);
        stage.App.Run(0.25f);
        Assert.Equal((260, 640), PlaceOf(5));
        Assert.True(mover.IsPositionSameToNeedMovePosUp(mover.NeedMovePos!.Owner.Position));
        // A hundredth of a unit on any one axis is already a different position.
        foreach (var aside in new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ })
            Assert.False(mover.IsPositionSameToNeedMovePosUp(mover.NeedMovePos.Owner.Position + 0.01f * aside));
    }

    [Fact]
    public void TheLatestItemWinsAndAFingerWinsOverAll()
    {
        mover.CenterToSelectedCenter(stage.Items[7]);
        stage.App.Run(0.1f);
        mover.CenterToSelectedCenter(stage.Items[3]);
        stage.App.Run(1);
        Assert.Equal((360, 640), PlaceOf(3));
        // The replaced move to item 7 is not told as ended; only the one that arrives counts.
        Assert.Equal(1, ends);

        mover.CenterToSelectedCenter(stage.Items[8]);
        stage.App.Run(0.1f);
        // A touch ends the move and is counted in ends like an arrival. The finger stays down, so
        // the list must then remain where it was pulled to.
        stage.Hand.Press("List");
        stage.Hand.MoveBy(new Vector2(80, 0), 0.2f);
        var (held, _) = PlaceOf(3);
        stage.App.Run(1);
        Assert.Equal((held, 640), PlaceOf(3));
        Assert.Equal((2, true), (ends, stage.List.HasInertia));
    }

    [Fact]
    public void AListThatGetsShorterOnTheWayEndsTheMove()
    {
        mover.CenterToSelectedCenter(stage.Items[8]);
        stage.App.Run(0.3f);
        // Five items remain and the one that was aimed for is gone. The move has to finish at the
        // new end of the list instead of waiting for a place it can't reach.
        foreach (var item in stage.Items[5..]) item.SetActive(false);
        stage.App.Run(0.5f);
        Assert.Equal((1, false), (ends, mover.OnMoving));
        Assert.Equal(1, stage.List.HorizontalPosition, 4);
    }

    private (float X, float Y) PlaceOf(int item)
    {
        var centre = stage.Items[item].Rect!.ScreenArea.Centre;
        return (MathF.Round(centre.X), MathF.Round(centre.Y));
    }
}
