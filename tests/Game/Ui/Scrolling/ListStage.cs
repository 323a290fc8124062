/*
 * Builds a scroll view with a row or column of equal images for tests of scrolling. The
 * constructor does all the work and lets two frames pass, so the layout has settled when a test
 * begins. Tests then drive it through App and Hand and read List and Items.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Engine.Tests.Ui;

namespace Brenvale.Game.Tests.Ui;

/// <summary>A canvas with a list of 300 x 300 units in its middle.</summary>
public sealed class ListStage : IDisposable
{
    private readonly Stage stage = new();

    public ListStage(int items, bool isVertical = false, float itemSize = 100, Func<SceneObject, ScrollView>? add = null)
    {
        var owner = stage.Add<RectMask>("List", width: 300, height: 300).Owner;
        // A caller can pass a function that adds its own kind of ScrollView; without one a plain
        // ScrollView is used.
        List = add?.Invoke(owner) ?? owner.Add<ScrollView>();
        (List.Horizontal, List.Vertical) = (!isVertical, isVertical);
        LayoutGroup line = isVertical ? stage.Add<ColumnLayout>("Content", below: owner) : stage.Add<RowLayout>("Content", below: owner);
        var content = line.Rect!;
        // Pivot and anchors lie on the edge where the list begins, the top for a column and the
        // left for a row. At position zero the first item is therefore in view and the content
        // grows away from that edge.
        content.Pivot = content.AnchorMin = content.AnchorMax = isVertical ? new Vector2(0.5f, 1) : new Vector2(0, 0.5f);
        content.AnchoredPosition = Vector2.Zero;
        line.Owner.Add<FitContent>().Axes = Axes.Both;
        List.Content = content;
        for (var i = 0; i < items; i++) Items.Add(stage.Add<Image>("Item" + i, 0, 0, itemSize, itemSize, line.Owner).Owner);
        App.Frames(2);
    }

    public App App => stage.App;

    public Hand Hand => stage.Hand;

    public ScrollView List { get; }

    public List<SceneObject> Items { get; } = [];

    /// <summary>
    /// Adds to the canvas itself and not to the list, so the new object is not in Items.
    /// </summary>
    public T Add<T>(string name, float x = 0, float y = 0, float width = 100, float height = 100) where T : Component, new() =>
        stage.Add<T>(name, x, y, width, height);

    public void Dispose() => stage.Dispose();
}
