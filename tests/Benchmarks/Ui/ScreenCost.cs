/*
 * Times four cases on one large scene: a frame with nothing changed, a frame after scrolling, a
 * frame after one row is resized, and 300 collider objects switched off and on. Build makes the
 * scene once and runs five frames, so the first layout is not measured.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Brenvale.Engine;

namespace Brenvale.Benchmarks.Ui;

/// <summary>A list of 300 rows with ten objects each, as the longest screens have it, and the slots of a large model.</summary>
[MemoryDiagnoser]
public class ScreenCost
{
    private readonly List<SceneObject> rows = [];
    private readonly List<SceneObject> slots = [];
    private App app = null!;
    private ScrollView view = null!;

    [GlobalSetup]
    public void Build()
    {
        app = new App();
        view = Add<ScrollView>(new SceneObject("Canvas").Add<Canvas>().Owner, new Vector2(700, 1200));
        view.Owner.Add<RectMask>();
        var column = Add<ColumnLayout>(view.Owner, new Vector2(700, 100));
        column.Owner.Add<FitContent>().Axes = Axes.Height;
        view.Content = column.Rect;
        for (var i = 0; i < 300; i++) rows.Add(AddRow(column.Owner));
        for (var i = 0; i < 300; i++) slots.Add(new SceneObject("Slot").Add<BoxCollider>().Owner);
        app.Frames(5);
    }

    [Benchmark]
    public void SteadyFrame() => app.Frames();

    [Benchmark]
    public void ScrolledFrame()
    {
        // The remainder is taken first and then divided as a float: frame 250 gives 0.5, and the
        // position climbs to 0.99 before it jumps back to 0.
        view.VerticalPosition = app.Clock.Frame % 100 / 100f;
        app.Frames();
    }

    [Benchmark]
    public void FrameWithAChangedRow()
    {
        // Even and odd frame numbers give 100 and 101, so the height changes from one frame to the
        // next and the layout has work to do.
        rows[5].Rect!.Height = 100 + app.Clock.Frame % 2;
        app.Frames();
    }

    [Benchmark]
    public void SlotsOffAndOn()
    {
        // The second loop puts back what the first one took away, so each call starts with active
        // slots.
        foreach (var slot in slots) slot.SetActive(false);
        foreach (var slot in slots) slot.SetActive(true);
    }

    [GlobalCleanup]
    public void End() => app.Dispose();

    private static SceneObject AddRow(SceneObject column)
    {
        var row = Add<Image>(column, new Vector2(680, 100)).Owner;
        // Nine pictures and the row itself make ten objects; the pictures stand from -240 to 240
        // in steps of 60.
        for (var i = 0; i < 9; i++) Add<Image>(row, new Vector2(50, 50)).Rect!.AnchoredPosition = new Vector2(i * 60 - 240, 0);
        row.Add<Button>();
        return row;
    }

    private static T Add<T>(SceneObject below, Vector2 size) where T : Component, new()
    {
        var added = new SceneObject(typeof(T).Name, below).Add<T>();
        added.Rect!.Size = size;
        return added;
    }
}
