/*
 * Builds a canvas with a scrolling column of 300 animated rows, then times single frames while the
 * column glides. Build makes the tree from the canvas down, and AddRow gives each row its scale,
 * fade and click helpers, two pictures, a label and a button. GlidingFrame keeps the list moving
 * from call to call through the velocity that the view holds.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Benchmarks.Ui;

/// <summary>A list of 300 rows that grow, fade and listen, flung up and down: a frame may take 16 ms, and makes no garbage.</summary>
[MemoryDiagnoser]
public class LiveRows
{
    private App app = null!;
    private ScrollView view = null!;

    [GlobalSetup]
    public void Build()
    {
        app = new App();
        view = Add<ScrollView>(new SceneObject("Canvas").Add<Canvas>().Owner, 700, 1200);
        view.Owner.Add<RectMask>();
        view.Owner.Add<ScrollRectHelper>().SnapToItemPos = true;
        var column = Add<ColumnLayout>(view.Owner, 700, 100);
        column.Owner.Add<FitContent>().Axes = Axes.Height;
        view.Content = column.Rect;
        for (var i = 0; i < 300; i++) AddRow(column.Owner, i);
        // Five frames run here, so that the first layout of the new tree stays out of the
        // measurement.
        app.Frames(5);
    }

    [Benchmark]
    public void GlidingFrame()
    {
        // A list that has come to rest is flung again, by the half it stopped in: at 0.8 it gets
        // 9000, at 0.2 it gets -9000.
        if (view.Velocity.Y == 0) view.Velocity = new Vector2(0, view.VerticalPosition > 0.5f ? 9000 : -9000);
        app.Frames();
    }

    [GlobalCleanup]
    public void End() => app.Dispose();

    private static void AddRow(SceneObject column, int number)
    {
        var row = Add<Image>(column, 680, 120).Owner;
        row.Add<ScrollClickHelper>();
        row.Add<ButtonExtent>();
        var scale = row.Add<ScrollScaleItemHelper>();
        (scale.StartValue, scale.EndValue, scale.DistanceToEndValue) = (new Vector3(0.8f), Vector3.One, 6);
        var fade = row.Add<ScrollFadeItemHelper>();
        (fade.StartValue, fade.EndValue, fade.DistanceToEndValue) = (0.3f, 1, 6);
        Add<Image>(row, 100, 100).Rect!.AnchoredPosition = new Vector2(-280, 0);
        Add<Text>(row, 300, 40).Text = $"Row {number}";
        Add<Image>(row, 160, 80).Owner.Add<Button>().Rect!.AnchoredPosition = new Vector2(250, 0);
    }

    private static T Add<T>(SceneObject below, float width, float height) where T : Component, new()
    {
        var added = new SceneObject(typeof(T).Name, below).Add<T>();
        added.Rect!.Size = new Vector2(width, height);
        return added;
    }
}
