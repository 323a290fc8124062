using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>
/// All that canvases show, back to front. The painter draws this list and the pointer is tested against it from its end, so
/// that what is seen on top is also what is touched.
/// </summary>
public sealed partial class ScreenOrder : AppPart
{
    private static readonly Comparison<Run> BackToFront = (a, b) => a.CompareTo(b);
    private readonly List<Run> runs = [];
    private List<ScreenItem> items = [];
    private List<ScreenItem> spare = [];
    private Canvases canvases = null!;
    private ScreenMap map;
    private Box2 screen;
    private int firstSeen = -1;

    /// <summary>
    /// Canvases that stand in the scene come first: their cameras draw them together with the scene. All others lie over
    /// every scene camera.
    /// </summary>
    public ReadOnlySpan<ScreenItem> Items => CollectionsMarshal.AsSpan(items);

    /// <summary>Those that an opaque backdrop leaves to be seen on the screen.</summary>
    public ReadOnlySpan<ScreenItem> SeenItems => Items[Math.Max(firstSeen, 0)..];

    /// <summary>An opaque backdrop lies over the whole scene.</summary>
    public bool HidesScene => firstSeen >= 0;

    protected override void OnStart()
    {
        canvases = App.Get<Canvases>();
        App.Get<LayoutQueue>();
        App.Each(FramePhase.Layout, Refresh);

        // Texts are fitted as soon as they are listed.
        App.Get<EvenTextSizes>();
    }

    /// <summary>Lists everything again, as it stands now.</summary>
    public void Refresh()
    {
        items.Clear();
        runs.Clear();
        screen = new Box2(0, 0, App.Screen.Width, App.Screen.Height);
        foreach (var canvas in canvases.Running)
        {
            if (canvas.IsRoot) ListTree(canvas);
        }

        Sort();
        firstSeen = items.FindLastIndex(static item => item.HidesRest);
    }

    private void ListTree(Canvas root)
    {
        if (root.Camera is not { } camera) return;
        map = new ScreenMap(camera);
        ListBelow(root.Owner, new Surroundings(root, screen, 1, new Rank(!root.IsInScene, root.Order, root.LayerIndex)));
    }

    private void ListBelow(SceneObject item, Surroundings around)
    {
        var components = item.ComponentList;
        var seen = ComponentTraits.None;
        for (var i = 0; i < components.Count; i++)
        {
            var traits = components[i].Traits;
            seen |= traits;
            if ((traits & ComponentTraits.Frames) != 0 && !Enter(components[i], ref around)) return;
        }

        if ((seen & ComponentTraits.Seen) != 0) ListSeen(item, components, around);
        var children = item.ChildList;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].IsActive) ListBelow(children[i], around);
        }
    }

    /// <summary>Takes over what a frame does to all below it; false when nothing of that is seen.</summary>
    private bool Enter(Component frame, ref Surroundings around)
    {
        if (frame is Canvas canvas)
        {
            if (!canvas.IsRunning) return false;
            around.Canvas = canvas;
            around.Rank = around.Rank with { Order = canvas.Order };
        }
        else if (frame.IsRunning && frame is PanelGroup group)
        {
            around.Alpha *= group.Alpha;
        }
        else if (frame.IsRunning && frame.Rect is { } rect)
        {
            around.Clip = around.Clip.And(map.AreaOf(rect.Owner.ToWorld, rect.Area));
            return around.Clip is { Width: > 0, Height: > 0 };
        }

        return true;
    }

    private void ListSeen(SceneObject item, List<Component> components, in Surroundings around)
    {
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if ((component.Traits & ComponentTraits.Seen) == 0 || !component.IsRunning) continue;
            var (rank, hidesRest) = (around.Rank, false);
            if (component is Graphic graphic)
            {
                var area = map.AreaOf(item.ToWorld, graphic.DrawnArea);
                if (!around.Clip.Overlaps(area)) continue;
                hidesRest = graphic is Image { IsOpaque: true, Alpha: 1 } && around is { Alpha: 1, Rank.IsOnScreen: true }
                    && PixelBox.Around(around.Clip.And(area)) == PixelBox.Around(screen);
            }
            else if (((ICanvasDrawable)component).CanvasOrder is { } order)
            {
                rank.Order = order;
            }

            if (runs.Count == 0 || runs[^1].Rank != rank) runs.Add(new Run(rank, items.Count));
            items.Add(new ScreenItem(component, around.Canvas, around.Clip, around.Alpha, hidesRest));
        }
    }

    private void Sort()
    {
        if (IsSorted()) return;
        for (var i = 0; i < runs.Count; i++)
        {
            var end = i + 1 < runs.Count ? runs[i + 1].First : items.Count;
            runs[i] = runs[i] with { End = end };
        }

        runs.Sort(BackToFront);
        var unsorted = CollectionsMarshal.AsSpan(items);
        foreach (var run in runs) spare.AddRange(unsorted[run.First..run.End]);
        (items, spare) = (spare, items);
        spare.Clear();
    }

    private bool IsSorted()
    {
        for (var i = 1; i < runs.Count; i++)
        {
            if (runs[i - 1].CompareTo(runs[i]) > 0) return false;
        }

        return true;
    }

    /// <summary>What decides between canvases: where they are drawn, their order, their layer.</summary>
    private record struct Rank(bool IsOnScreen, int Order, int Layer)
    {
        public readonly int CompareTo(Rank other)
        {
            if (IsOnScreen != other.IsOnScreen) return IsOnScreen ? 1 : -1;
            return Order != other.Order ? Order.CompareTo(other.Order) : Layer.CompareTo(other.Layer);
        }
    }

    /// <summary>Neighbours in the hierarchy that share a rank.</summary>
    private readonly record struct Run(Rank Rank, int First, int End = 0)
    {
        public int CompareTo(Run other)
        {
            var byRank = Rank.CompareTo(other.Rank);
            return byRank != 0 ? byRank : First.CompareTo(other.First);
        }
    }

    private record struct Surroundings(Canvas Canvas, Box2 Clip, float Alpha, Rank Rank);
}
