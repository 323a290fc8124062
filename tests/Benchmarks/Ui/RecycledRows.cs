/*
 * Scrolls a recycling list back and forth and times each frame, with 20 rows and with 10,000. The
 * class is the list's own source of rows: Build hands it over with Show, and the list gets
 * templates and contents through TemplateOf and Bind. The templates must exist before that call.
 */
using BenchmarkDotNet.Attributes;
using Brenvale.Engine;

namespace Brenvale.Benchmarks.Ui;

/// <summary>A scrolling list of mixed heights: 10,000 rows cost a frame what 20 do, and neither makes garbage.</summary>
[InProcess]
[MemoryDiagnoser]
public class RecycledRows : IListRows
{
    private const int Speed = 23;

    private App app = null!;
    private RecyclingList list = null!;
    private SceneObject[] templates = [];
    private int direction = 1;

    [Params(20, 10_000)]
    public int Count { get; set; }

    /// <summary>
    /// Row heights repeat as 100, 200 and 300: index 4 leaves 1 after division by 3, so it takes
    /// the template of 200.
    /// </summary>
    public SceneObject TemplateOf(int index) => templates[index % templates.Length];

    public void Bind(SceneObject row, int index) => row.Get<Image>()!.Alpha = index % 2 == 0 ? 1 : 0.8f;

    [GlobalSetup]
    public void Build()
    {
        app = new App();
        var view = Add<ScrollView>(new SceneObject("Canvas").Add<Canvas>().Owner, 1200);
        templates = [.. Enumerable.Range(1, 3).Select(size => Add<Image>(new SceneObject("Template"), size * 100).Owner)];
        list = view.Owner.Add<RecyclingList>();
        (list.Viewport, list.Content) = (view.Rect!, Add<Image>(view.Owner, 0).Rect!);
        list.Show(this);
        list.MoveTo(Count / 2);
    }

    [Benchmark]
    public void ScrollingFrame()
    {
        // An offset at or past an end turns the direction, so the steps of 23 need not land
        // exactly on it.
        if (list.Offset >= list.MaxOffset) direction = -1;
        if (list.Offset <= 0) direction = 1;
        list.Offset += direction * Speed;
        app.Frames();
    }

    [GlobalCleanup]
    public void End() => app.Dispose();

    private static T Add<T>(SceneObject below, float height) where T : Component, new()
    {
        var added = new SceneObject(typeof(T).Name, below).Add<T>();
        added.Rect!.Size = new(700, height);
        return added;
    }
}
