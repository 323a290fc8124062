/*
 * Checks how rows, columns and grids place and size their children, and what makes them do it
 * again. A test puts children below a layout, sets it going with Rebuild or by letting frames run,
 * and compares places and sizes with sums worked out by hand. Images are 100 x 100 unless told
 * otherwise. Balloon and Words supply preferred sizes that depend on the width they already have:
 * the first asks for more until it meets its limit, the second gets higher as it gets narrower.
 * Their settings are plain fields, so a later change has to be announced with InvalidateLayout or
 * a Rebuild.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Ui;

public sealed class LayoutTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// In the first case A is at -200 + 10 + 50 = -140 and 50 - 20 = 30, and B is a width and a
    /// spacing further on, at -30 and 50 - 35 = 15. FromRight turns the order of the children round
    /// but not the side they are aligned to. The hidden child takes neither room nor spacing.
    /// </summary>
    [Theory]
    [InlineData(Alignment.UpperLeft, false, "-140,30 -30,15")]
    [InlineData(Alignment.LowerCentre, false, "-55,-30 55,-15")]
    [InlineData(Alignment.UpperLeft, true, "-30,30 -140,15")]
    [InlineData(Alignment.MiddleRight, true, "140,0 30,0")]
    public void ARowStandsWhereItIsAligned(Alignment alignment, bool fromRight, string places)
    {
        var row = stage.Add<RowLayout>("Row", width: 400, height: 100);
        row.Padding = new Edges(10, 0, 10, 0);
        row.Spacing = 10;
        (row.Alignment, row.FromRight) = (alignment, fromRight);
        stage.Add<Image>("A", width: 100, height: 40, below: row.Owner);
        stage.Add<Image>("Hidden", below: row.Owner).Owner.SetActive(false);
        stage.Add<Image>("B", width: 100, height: 70, below: row.Owner);

        row.Rebuild();
        Assert.Equal(places, string.Join(' ', row.Owner.Children.Where(child => child.IsActive)
            .Select(child => $"{child.LocalPosition.X:0},{child.LocalPosition.Y:0}")));
    }

    [Theory]
    [InlineData("en", -250)]
    [InlineData("ar", 250)]
    public void ChipsBelowATitleBeginOnItsSideAndArrowsPointAwayFromIt(string language, float place)
    {
        stage.App.Get<FontBook>().Language = language;
        var row = stage.Add<RowLayout>("Chips", width: 600, height: 100);
        (row.FollowsLanguage, row.Alignment) = (true, Alignment.MiddleLeft);
        var first = stage.Add<Image>("First", below: row.Owner);
        var arrow = stage.Add<Image>("Arrow", below: row.Owner);
        arrow.Owner.Add<LayoutItem>().PointsAlong = true;
        stage.App.Frames();
        // The row is 600 wide, so the first child stands at -300 + 50 = -250, or mirrored at 250
        // for Arabic, where the arrow is flipped by a scale of -1.
        Assert.Equal(place, first.Owner.LocalPosition.X);
        Assert.Equal(-MathF.Sign(place), arrow.Owner.LocalScale.X);
    }

    [Fact]
    public void AShrinkingChildKeepsItsWidthAndTheOthersCloseUp()
    {
        var row = stage.Add<RowLayout>("Tray", width: 600, height: 100);
        var pieces = Enumerable.Range(0, 3).Select(i => stage.Add<Image>("Piece" + i, below: row.Owner).Rect!).ToArray();
        stage.App.Frames();
        var start = pieces[2].Owner.LocalPosition.X;

        Animate.Size(pieces[1], new Vector2(0, 100), 0.5f).Ease(Ease.Linear);
        // Half the time leaves half of the width, and the third piece must have followed by the
        // same 50 while the animation is still running.
        stage.App.Run(0.25f);
        Assert.Equal(50, pieces[1].Width, 1);
        Assert.Equal(start - 50, pieces[2].Owner.LocalPosition.X, 1);
        stage.App.Run(0.5f);
        Assert.Equal(start - 100, pieces[2].Owner.LocalPosition.X, 1);
    }

    [Fact]
    public void ARowClosesUpWhenAChildGoes()
    {
        var row = stage.Add<RowLayout>("Tray", width: 600, height: 100);
        var pieces = Enumerable.Range(0, 3).Select(i => stage.Add<Image>("Piece" + i, below: row.Owner).Rect!).ToArray();
        pieces[2].Pivot = new Vector2(0.5f, 1);
        stage.App.Frames();
        // The position is that of the pivot, here the middle of the top edge: x = -300 + 200 + 50
        // and y = 50, the top of the row.
        Assert.Equal(new Vector3(-50, 50, 0), pieces[2].Owner.LocalPosition);
        pieces[0].Owner.SetActive(false);
        stage.App.Frames();
        Assert.Equal(-150, pieces[2].Owner.LocalPosition.X);
        pieces[1].Owner.DestroyNow();
        stage.App.Frames();
        Assert.Equal(-250, pieces[2].Owner.LocalPosition.X);
    }

    [Fact]
    public void AMovedChildStaysThereUntilTheRowHasAReason()
    {
        var row = stage.Add<RowLayout>("Row", width: 300, height: 100);
        var child = stage.Add<Image>("Child", below: row.Owner).Rect!;
        stage.App.Frames();
        // Moving a child by hand does not start a new layout. Adding another one does, and that
        // puts this child back at -150 + 50 = -100.
        child.Owner.LocalPosition = new Vector3(77, 0, 0);
        stage.App.Frames(3);
        Assert.Equal(77, child.Owner.LocalPosition.X);
        stage.Add<Image>("Other", below: row.Owner);
        stage.App.Frames();
        Assert.Equal(-100, child.Owner.LocalPosition.X);
    }

    [Fact]
    public void RowsGrowWithTheirTextsAndPagesWithTheirRows()
    {
        var page = stage.Add<ColumnLayout>("Page", width: 300, height: 10);
        page.Stretch = true;
        page.Owner.Add<FitContent>().Axes = Axes.Height;
        var row = stage.Add<RowLayout>("Row", below: page.Owner);
        row.Padding = new Edges(0, 5, 0, 5);
        row.Owner.Add<FitContent>().Axes = Axes.Height;
        var text = stage.Add<Words>("Words", below: row.Owner);
        text.Owner.Add<LayoutItem>().Grow = 1;
        text.Owner.Add<FitContent>().Axes = Axes.Height;

        // The text would like a width of 6000 but gets the page's 300 and so needs 6000 / 300 = 20
        // of height; the row adds 5 above and below. Widths must therefore be settled from the
        // page down before heights are added from the text up.
        text.Area = 6000;
        stage.App.Frames();
        Assert.Equal(new Vector2(300, 20), text.Rect!.Size);
        Assert.Equal(30, page.Rect!.Height);

        page.Rect.Width = 200;
        // One Rebuild of the page has to reach the text two levels down: 6000 / 200 = 30, and 40
        // with the padding.
        page.Rebuild();
        Assert.Equal(40, page.Rect.Height);

        text.Area = 2000;
        text.Rect.InvalidateLayout();
        stage.App.Frames();
        Assert.Equal(20, page.Rect.Height);
    }

    /// <summary>
    /// Zero columns means as many as fit: 3 * 100 + 2 * 20 = 340, exactly the width of the grid. In
    /// both cases four cells make two rows, 2 * 50 + 10 = 110 high.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(2, 2)]
    public void AGridFillsRowAfterRow(int columns, int perRow)
    {
        var grid = stage.Add<GridLayout>("Grid", width: 340, height: 500);
        (grid.CellSize, grid.Spacing, grid.Columns) = (new Vector2(100, 50), new Vector2(20, 10), columns);
        grid.Owner.Add<FitContent>().Axes = Axes.Height;
        var cells = Enumerable.Range(0, 4).Select(i => stage.Add<Image>("Cell" + i, below: grid.Owner).Rect!).ToArray();
        grid.Rebuild();

        Assert.Equal(110, grid.Rect!.Height);
        Assert.Equal(new Vector2(100, 50), cells[3].Size);
        for (var i = 0; i < cells.Length; i++)
        {
            // Places count from the upper left corner, and the divisions are of whole numbers:
            // with three to a row, cell 3 is in column 0 of row 1, at (50, -85).
            Assert.Equal(new Vector2(50 + i % perRow * 120, -25 - i / perRow * 60), cells[i].AnchoredPosition);
        }
    }

    [Fact]
    public void AStretchedGridFillsItsRows()
    {
        var grid = stage.Add<GridLayout>("Grid", width: 400, height: 500);
        (grid.CellSize, grid.Spacing, grid.Stretch) = (new Vector2(100, 50), new Vector2(20, 10), true);
        var cells = Enumerable.Range(0, 4).Select(i => stage.Add<Image>("Cell" + i, below: grid.Owner).Rect!).ToArray();
        grid.Rebuild();

        // Three columns share 400 - 2 * 20 = 360, which makes 120 each, while the height stays at
        // 50. A fourth would need 460, so the last cell begins a new row.
        Assert.All(cells, cell => Assert.Equal(new Vector2(120, 50), cell.Size));
        Assert.Equal([60, 200, 340, 60], cells.Select(cell => cell.AnchoredPosition.X));
    }

    [Fact]
    public void ALayoutThatNeverComesToRestIsNamedOnceAndMayDoSoLater()
    {
        var balloon = stage.Add<Balloon>("Balloon");
        balloon.Owner.Add<FitContent>().Axes = Axes.Width;
        stage.App.Frames(3);
        // The layout must give up within a frame instead of looping, and three such frames leave
        // one line in the log.
        Assert.Contains("Balloon", Assert.Single(stage.App.Log.Lines).Text);

        balloon.Most = 300;
        // With a limit the width comes to rest at 300 within one frame, and the log gets no second
        // line.
        balloon.Rect!.InvalidateLayout();
        stage.App.Frames();
        Assert.Equal(300, balloon.Rect.Width);
        Assert.Single(stage.App.Log.Lines);
    }

    private sealed class Balloon : Component, IPreferredSize
    {
        public float Most = float.PositiveInfinity;

        /// <summary>
        /// Ten more than the present width, so fitting to it raises the wish again until Most stops
        /// it.
        /// </summary>
        public float PreferredWidth => MathF.Min(Rect!.Width + 10, Most);

        public float PreferredHeight => 10;
    }

    /// <summary>Needs an area, like a text that wraps.</summary>
    private sealed class Words : Component, IPreferredSize
    {
        public float Area;

        public float PreferredWidth => Area;

        /// <summary>
        /// Reads the present width, so it is right once that has been set; for an area above zero,
        /// a width of zero gives infinity.
        /// </summary>
        public float PreferredHeight => Area / Rect!.Width;
    }
}
