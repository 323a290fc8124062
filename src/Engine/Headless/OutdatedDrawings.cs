/*
 * Forces kept looks, places and meshes to be computed again and reports each component whose fresh
 * value differs from the kept one. Find checks controls first, then places, then triangles, and
 * has its whole list ready before the caller reads it. Each check notes the kept value, makes the
 * component compute it anew and compares the two, so looking also changes what the scene keeps.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Finds places and triangles that are kept from frame to frame but would be others if they were computed now, because a change was
/// never marked. What is kept afterwards is up to date.
/// </summary>
internal sealed class OutdatedDrawings(App app)
{
    /// <summary>
    /// Compared with the distance over x, y, width and height together: 0.3 off in x and in width
    /// gives 0.42 and passes, 0.4 in both gives 0.57 and is reported.
    /// </summary>
    private const float Tolerance = 0.5f;

    public IEnumerable<(Component Source, string Fault)> Find() => [.. FindControls(), .. FindPlaces(), .. FindTriangles()];

    private IEnumerable<(Component Source, string Fault)> FindControls()
    {
        foreach (var control in app.World.FindComponents<Control>().Where(control => control.IsRunning))
        {
            var kept = LookOf(control);
            control.ShowAnew();
            if (LookOf(control) != kept) yield return (control, "shows an earlier state");
        }
    }

    private IEnumerable<(Component Source, string Fault)> FindPlaces()
    {
        // Works off the changes that were marked, so that only unmarked ones can show up as a
        // difference.
        app.Get<LayoutQueue>().Settle();
        var kept = app.World.FindComponents<UiRect>().Where(rect => rect.IsRunning && rect.Owner.Get<Tween>() is null)
            .Select(rect => (Rect: rect, Place: PlaceOf(rect))).ToList();
        // ToList has read all places by now; a lazy query would read them after the marking had
        // begun.
        foreach (var (rect, _) in kept)
        {
            rect.MarkLayoutDirty();
            rect.Owner.MarkMoved();
            rect.InvalidateLayout();
        }

        app.Get<LayoutQueue>().Settle();
        foreach (var (rect, place) in kept)
        {
            if (!IsNear(place, PlaceOf(rect))) yield return (rect, $"is kept at {place:0} and belongs to {PlaceOf(rect):0}");
        }
    }

    /// <summary>Texts are left out: their triangles depend on how large they were seen before.</summary>
    private IEnumerable<(Component Source, string Fault)> FindTriangles()
    {
        foreach (var graphic in app.World.FindComponents<Graphic>().Where(graphic => graphic.IsRunning && graphic is not TextGraphic))
        {
            if (IsOutdated(graphic.CurrentMesh, graphic.MarkDirty)) yield return (graphic, "is drawn as it was before a change");
        }

        if (app.World.FindComponent<Camera>() is not { } camera) yield break;
        foreach (var sign in app.World.FindComponents<SpriteRenderer>().Where(sign => sign.IsRunning))
        {
            if (IsOutdated(() => sign.CurrentMesh(camera), sign.MarkDirty)) yield return (sign, "is drawn as it was before a change");
        }
    }

    private static bool IsOutdated(Func<UiMesh> build, Action markDirty)
    {
        // Copied before marking, since a rebuild that reuses the mesh's storage would otherwise be
        // compared with itself.
        var (vertices, parts) = (build().Vertices.ToArray(), build().Parts.ToArray());
        markDirty();
        var now = build();
        return !vertices.SequenceEqual(now.Vertices) || !parts.SequenceEqual(now.Parts);
    }

    private static (Color? Tint, Sprite? Picture, bool? IsOn, Vector2? Start, Vector2? End) LookOf(Control control)
    {
        var face = control.Face.OrNone() ?? control.Owner.Get<Graphic>();
        // A range shows its value in the anchors of its fill, or of its handle without one. Other
        // controls give null both times, which compares equal.
        var bar = control is RangeControl range ? range.Fill.OrNone() ?? range.Handle.OrNone() : null;
        var mark = (control as Toggle)?.Mark.OrNone();
        return (face?.Tint, (face as Image)?.OverrideSprite, mark?.ActiveSelf, bar?.AnchorMin, bar?.AnchorMax);
    }

    private static Vector4 PlaceOf(UiRect rect) => new(rect.Owner.LocalPosition.X, rect.Owner.LocalPosition.Y, rect.Width, rect.Height);

    private static bool IsNear(Vector4 a, Vector4 b) => Vector4.Distance(a, b) < Tolerance;
}
