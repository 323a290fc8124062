/*
 * Drives a PageScrollView with a simulated finger, the wheel and calls from code, and checks which
 * pages it tells of and where its list comes to rest. AddTo puts the component on the stage's list
 * and gathers the PageChanged values in news, so a test can compare both their order and their
 * number. With four pages, page n rests at n / 3 of the way. Running the app lets time pass, which
 * is how a turn is looked at before and after its end.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class PageScrollViewTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so every case starts with an empty
    /// list.
    /// </summary>
    private readonly List<int> news = [];

    [Theory]
    [InlineData(0, 130, 0)]
    [InlineData(0, 160, 1)]
    [InlineData(2, 60, 1)]
    [InlineData(2, 240, 2)]
    public void ASwipeTurnsThePage(float sensitivity, float way, int page)
    {
        using var stage = new ListStage(4, itemSize: 300);
        var pager = AddTo(stage, sensitivity);
        // With a sensitivity of 0 the nearest page wins: 130 of 300 is less than half a page and
        // falls back to 0, while 160 turns to 1. With 2, a way of 60 is enough for one page and
        // 240 for two.
        stage.Hand.Drag("List", new Vector2(-way, 0), 0.3f);
        // The page is told as soon as the finger lifts, before the list has moved there, and also
        // when it is the page that the swipe began on.
        Assert.Equal([page], news);
        stage.App.Run(0.3f);
        Assert.Equal(page / 3f, stage.List.HorizontalPosition, 5);
        Assert.Equal(page, pager.CurrentPageIndex);
    }

    /// <param name="parts">Those of a notch; a trackpad sends several.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void CodeAndTheWheelTurnPagesToo(int parts)
    {
        using var stage = new ListStage(4, itemSize: 300);
        var pager = AddTo(stage, 0);
        // The two refused indexes, one below 0 and one just past the last page, are logged as
        // errors, which must not throw here.
        stage.App.Log.ThrowsErrors = false;
        Assert.Equal((false, false), (pager.PageTo(-1), pager.PageToIndexWithAnimation(4)));
        Assert.Equal(["页码不存在", "页码不存在"], stage.App.Log.Lines.Select(line => line.Text));

        Assert.True(pager.PageTo(3));
        Assert.True(pager.PageToIndexWithAnimation(2));
        stage.App.Run(0.3f);
        // An animated turn is told late: after 0.3 s there is only the 3 of the immediate PageTo,
        // and the 2 follows within the next 0.3 s.
        Assert.Equal([3], news);
        stage.App.Run(0.3f);
        Assert.Equal([3, 2], news);
        Assert.Equal(2 / 3f, stage.List.HorizontalPosition, 5);

        stage.Hand.Wheel("List", 1, parts);
        stage.App.Run(0.3f);
        Assert.Equal([3, 2, 1], news);
        Assert.Equal(1 / 3f, stage.List.HorizontalPosition, 5);
    }

    [Fact]
    public void AFingerEndsATurnThatIsUnderWay()
    {
        using var stage = new ListStage(4, itemSize: 300);
        var pager = AddTo(stage, 0);
        pager.PageToIndexWithAnimation(3);
        stage.App.Run(0.1f);
        // The finger catches the list on its way to page 3 and pulls it back. Page 3 was never
        // reached, so only page 1 may be told.
        stage.Hand.Drag("List", new Vector2(250, 0), 0.2f);
        stage.App.Run(1);
        Assert.Equal([1], news);
        Assert.Equal(1 / 3f, stage.List.HorizontalPosition, 5);
    }

    [Fact]
    public void EachNotchAndEachPageCountsOnce()
    {
        using var stage = new ListStage(4, itemSize: 300);
        var pager = AddTo(stage, 0);
        pager.PageTo(0);
        pager.PageTo(0);
        stage.Hand.Wheel("List", -1);
        // No time is run between the notches, so the second must count from the page that the
        // first is heading for: 0, 1, 2.
        stage.Hand.Wheel("List", -1);
        stage.App.Run(0.5f);
        Assert.Equal([0, 1, 2], news);
        Assert.Equal(2 / 3f, stage.List.HorizontalPosition, 5);
    }

    [Fact]
    public void APageThatIsAllInSightLeavesTheFingerToWhatIsAroundIt()
    {
        // A single item fits into the view, so neither the wheel nor the finger may turn or drag
        // anything.
        using var stage = new ListStage(1, add: owner => owner.Add<ScrollRectCantMoveOnNotFill>());
        ((ScrollRectCantMoveOnNotFill)stage.List).CheckDontMoveHorizontal = true;
        var (pager, drags) = (AddTo(stage, 0), 0);
        pager.DragBegan.Add(() => drags++);
        stage.Hand.Wheel("List", -1);
        Assert.Empty(news);
        stage.Hand.Drag("List", new Vector2(-100, 0), 0.2f);
        Assert.Equal(0, drags);
    }

    private PageScrollView AddTo(ListStage stage, float sensitivity)
    {
        var pager = stage.List.Owner.Add<PageScrollView>();
        pager.Sensitivity = sensitivity;
        pager.PageChanged.Add(news.Add);
        return pager;
    }
}
