/*
 * Scrolls two lists that differ only in their number of rows, each in an app of its own, and
 * compares their times. An instance is both the scene and the source of rows: the list asks it for
 * Count, a template and the binding of a row. Scroll moves the list by a fixed step per frame and
 * turns at the ends. Figures times both lists in each run and takes the median of the ratios, then
 * counts the bytes of the long one.
 */
using Brenvale.Engine;

namespace Brenvale.Benchmarks.Limits;

/// <summary>A scrolling list of mixed heights: 10,000 rows cost a frame what 20 do, and make no garbage.</summary>
internal sealed class RecycledRows : IListRows, IDisposable
{
    private const int Speed = 23;
    private const int FramesPerRun = 1000;
    private const int Runs = 101;

    /// <summary>The same cost, give or take the noise of so short a time.</summary>
    private const double MostRatio = 1.25;

    /// <summary>
    /// Created by the field initialiser, so the app exists before the constructor builds its scene
    /// objects.
    /// </summary>
    private readonly App app = new();
    private readonly RecyclingList list;
    private readonly SceneObject[] templates;
    private int direction = 1;

    private RecycledRows(int count)
    {
        Count = count;
        var view = Add<ScrollView>(new SceneObject("Canvas").Add<Canvas>().Owner, 1200);
        // Three templates with heights of 100, 200 and 300, which TemplateOf deals out in turn:
        // row 4 gets 4 % 3 = 1, the one of 200.
        templates = [.. Enumerable.Range(1, 3).Select(size => Add<Image>(new SceneObject("Template"), size * 100).Owner)];
        list = view.Owner.Add<RecyclingList>();
        (list.Viewport, list.Content) = (view.Rect!, Add<Image>(view.Owner, 0).Rect!);
        list.Show(this);
        list.MoveTo(Count / 2);
    }

    public int Count { get; }

    public static IEnumerable<Figure> Figures()
    {
        using var few = new RecycledRows(20);
        using var many = new RecycledRows(10_000);
        var ratio = Measure.Median(Runs, () => Measure.Milliseconds(many.Scroll) / Measure.Milliseconds(few.Scroll));
        yield return new("Recycling list: frame with 10,000 rows against 20", ratio, "times", MostRatio);
        // The small list ran last, so this keeps the change of app out of the counted bytes.
        many.app.MakeCurrent();
        yield return new($"Recycling list: {FramesPerRun} scrolling frames", Measure.Bytes(many.Scroll), "bytes", 0);
    }

    public SceneObject TemplateOf(int index) => templates[index % templates.Length];

    public void Bind(SceneObject row, int index) => row.Get<Image>()!.Alpha = index % 2 == 0 ? 1 : 0.8f;

    public void Dispose() => app.Dispose();

    private static T Add<T>(SceneObject below, float height) where T : Component, new()
    {
        var added = new SceneObject(typeof(T).Name, below).Add<T>();
        added.Rect!.Size = new(700, height);
        return added;
    }

    private void Scroll()
    {
        // The two lists take turns, so each run first has to make its own app the current one.
        app.MakeCurrent();
        for (var i = 0; i < FramesPerRun; i++)
        {
            // A run covers 1000 × 23 = 23,000, while 20 rows are only 3,900 high together, so the
            // short list turns several times in a run.
            if (list.Offset >= list.MaxOffset) direction = -1;
            if (list.Offset <= 0) direction = 1;
            list.Offset += direction * Speed;
            app.Frames();
        }
    }
}
