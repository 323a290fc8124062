using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Finds places and triangles that are kept from frame to frame but would be others if they were computed now, because a change was
/// never marked. What is kept afterwards is up to date.
/// </summary>
internal sealed class OutdatedDrawings(App app)
{
    private const float Tolerance = 0.5f;

    public IEnumerable<(Component Source, string Fault)> Find() => [.. FindPlaces(), .. FindTriangles()];

    private IEnumerable<(Component Source, string Fault)> FindPlaces()
    {
        app.Get<LayoutQueue>().Settle();
        var kept = app.World.FindComponents<UiRect>().Where(rect => rect.IsRunning)
            .Select(rect => (Rect: rect, Place: PlaceOf(rect))).ToList();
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

    private IEnumerable<(Component Source, string Fault)> FindTriangles()
    {
        foreach (var graphic in app.World.FindComponents<Graphic>().Where(graphic => graphic.IsRunning))
        {
            if (IsOutdated(graphic, graphic.CurrentMesh, graphic.MarkDirty)) yield return (graphic, "is drawn as it was before a change");
        }

        var cameras = app.World.FindComponents<Camera>().Where(camera => camera.IsRunning).ToList();
        foreach (var flat in app.World.FindComponents<FlatRenderer>().Where(flat => flat.IsRunning && flat is not ParticleEffect))
        {
            if (cameras.Count > 0 && IsOutdated(flat, () => flat.CurrentMesh(cameras[0]), flat.MarkDirty))
                yield return (flat, "is drawn as it was before a change");
        }
    }

    private static bool IsOutdated(Component source, Func<UiMesh> build, Action markDirty)
    {
        // Letters are drawn in the resolution in which they were seen largest.
        var tolerance = source switch { TextGraphic => 4, WorldText => 0.04f, _ => 0 };
        var isText = tolerance > 0;
        var kept = build();
        var (vertices, parts) = (kept.Vertices.ToArray(), kept.Parts.ToArray());
        markDirty();
        var now = build();
        return vertices.Length != now.Vertices.Count || (!isText && !parts.SequenceEqual(now.Parts))
            || vertices.Zip(now.Vertices).Any(pair => pair.First.Color != pair.Second.Color
                || (isText ? Vector3.Distance(pair.First.Position, pair.Second.Position) > tolerance : pair.First != pair.Second));
    }

    private static Vector4 PlaceOf(UiRect rect) => new(rect.Owner.LocalPosition.X, rect.Owner.LocalPosition.Y, rect.Width, rect.Height);

    private static bool IsNear(Vector4 a, Vector4 b) => Vector4.Distance(a, b) < Tolerance;
}
