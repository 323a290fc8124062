/*
 * Checks a list that shows thousands of rows with a few scene objects, with the test class itself
 * as the source of the rows. The constructor puts the list in a view 1000 units high, hands itself
 * over through Show and runs two frames, so a test starts with rows in place. TemplateOf makes
 * even rows 150 high and odd ones 50, so a pair takes 200 units, and the expected offsets follow
 * from that. Bind just counts its calls, and tests compare that count before and after a step.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Ui;

public sealed class RecyclingListTests : IDisposable, IListRows
{
    private readonly Stage stage = new();
    private readonly RecyclingList list;
    private readonly SceneObject low;
    private readonly SceneObject high;
    private int highEvery = 2;
    private int binds;

    public RecyclingListTests()
    {
        low = stage.Add<Image>("Low", height: 50).Owner;
        high = stage.Add<Image>("High", height: 150).Owner;
        var view = stage.Add<ScrollView>("List", width: 600, height: 1000);
        list = view.Owner.Add<RecyclingList>();
        list.Viewport = view.Rect!;
        list.Content = stage.Add<Image>("Content", below: view.Owner).Rect!;
        list.Show(this);
        stage.App.Frames(2);
    }

    public int Count { get; private set; } = 10_000;

    SceneObject IListRows.TemplateOf(int index) => index % highEvery == 0 ? high : low;

    void IListRows.Bind(SceneObject row, int index) => binds++;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ScrollingThroughThousandsOfRowsReusesAFewAndAllocatesNothing()
    {
        Memory.AssertCostsNone(() =>
        {
            // Steps of 37 are smaller than the lowest row, 50, so the sweep over 1,000 pairs jumps
            // over no row.
            for (var offset = 0; offset < 200_000; offset += 37) list.Offset = offset;
        });

        Assert.InRange(list.Content.Owner.Children.Count, 14, 18);
    }

    [Fact]
    public void ItMovesToARowAndStaysThereWhenTheCountChanges()
    {
        list.MoveTo(5001, offset: 30);
        // Rows 0 to 5000 lie above row 5001: 2,500 pairs and one more high row, 500,150 units, of
        // which the offset leaves 30 in sight.
        Assert.Equal(2500 * 200 + 150 - 30, list.Offset);

        list.MoveTo(-3);
        Assert.Equal(0, list.Offset);
        list.MoveTo(5001, offset: 30);

        Count = 6000;
        // A new count is handed over by another Show, which must keep the place while row 5001
        // still exists.
        list.Show(this);
        Assert.Equal(2500 * 200 + 150 - 30, list.Offset);

        Count = 0;
        list.Show(this);
        list.MoveTo(7);
        Assert.Equal(0, list.Offset);
        Assert.DoesNotContain(list.Content.Owner.Children, row => row.ActiveSelf);
    }

    [Fact]
    public void ItRollsToAPlaceButNeverPastItsEnds()
    {
        var isThere = false;
        list.ScrollTo(700, 0.5f, () => isThere = true);
        stage.App.Run(0.4f);
        Assert.False(isThere);
        stage.App.Run(0.2f);
        Assert.Equal((true, 700), (isThere, list.Offset));
        // Aims beyond the list end at its nearest end. After 0.3 s of the 0.5 s roll the offset
        // must still be strictly between the ends.
        foreach (var (aim, end) in new[] { (9e9f, list.MaxOffset), (-500, 0) })
        {
            list.ScrollTo(aim, 0.5f);
            stage.App.Run(0.3f);
            Assert.InRange(list.Offset, 1, list.MaxOffset - 1);
            stage.App.Run(0.3f);
            Assert.Equal(end, list.Offset);
        }
    }

    [Fact]
    public void AJumpStopsAListThatRollsOrGlides()
    {
        list.ScrollTo(9000, 0.5f);
        stage.App.Run(0.1f);
        list.MoveTo(10);
        // This outlasts the 0.5 s roll, so a roll that went on would have carried the list away
        // from row 10.
        stage.App.Run(0.6f);
        Assert.Equal(list.TopOf(10), list.Offset);

        var view = list.Owner.Get<ScrollView>()!;
        list.Content.Pivot = list.Content.AnchorMin = list.Content.AnchorMax = new Vector2(0.5f, 1);
        view.Content = list.Content;
        view.Velocity = new Vector2(0, 3000);
        stage.App.Frames();
        list.MoveTo(4);
        stage.App.Run(0.3f);
        Assert.Equal(list.TopOf(4), list.Offset);
    }

    [Fact]
    public void ARowWhoseTemplateChangesGetsAnotherObject()
    {
        // Any index modulo 1 is 0, so row 1 goes from the low template to the high one.
        highEvery = 1;
        list.Show(this);

        Assert.Equal(150, list.ObjectOf(1)!.Rect!.Height);
    }

    [Fact]
    public void AListThatGetsWiderTakesTheWideRows()
    {
        (low.Rect!.Width, high.Rect!.Width) = (600, 900);
        Assert.Same(low, list.FittingRow(low, high));
        var shown = binds;
        list.Viewport.Width = 900;
        stage.App.Frames(1);

        Assert.Same(high, list.FittingRow(low, high));
        Assert.Equal(shown * 2, binds);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void AListThatOpensFartherDownFillsNoRowsAboveThat(int framesBeforeItsRows)
    {
        var other = list.Owner.Copy(list.Owner.Parent).Get<RecyclingList>()!;
        stage.App.Frames(framesBeforeItsRows);
        binds = 0;
        other.Show(this);
        other.MoveTo(5000);
        Assert.Equal(0, binds);

        // Asking for the object is what fills the rows: 1000 units hold five pairs, so ten rows,
        // with room for one or two cut at the edges.
        Assert.NotNull(other.ObjectOf(5000));
        Assert.InRange(binds, 10, 12);
    }

    [Fact]
    public void RedrawingFillsOnlyTheRowsInSight()
    {
        var shown = binds;
        list.Redraw();

        Assert.Equal(shown * 2, binds);
    }
}
