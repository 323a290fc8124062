/*
 * Splits what one camera sees into opaque and transparent draws, and draws them in the order each
 * kind needs. Prepare fills the lists and then lights the scene, because shadows need the finished
 * list of casters. StillKey and Draw read those lists, so Prepare has to run first for the same
 * view. StillKey hashes the draws in list order and Draw sorts them in place, so the key is to be
 * taken before drawing. Draw may run again with another part of the window without a new Prepare.
 */
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>Draws the models, pictures and particles that stand in space, as one camera sees them.</summary>
internal sealed class ScenePainter(Painter painter, GpuStore gpu, SolidPainter solids, FlatPainter flats, PicturePainter pictures)
{
    private static readonly Comparison<TransparentDraw> BackToFront = (a, b) => a.CompareTo(b);
    private readonly ShadowMap shadows = new(gpu, solids, pictures, painter.Shaders);
    private readonly TablePainter table = new(painter, solids);
    private readonly List<SolidDraw> opaque = [];
    /// <summary>
    /// Entry for entry the sort keys of the opaque list. Both are filled and cleared together,
    /// since sorting them as a pair throws when their lengths differ.
    /// </summary>
    private readonly List<float> distances = [];
    /// <summary>
    /// Holds models outside the view too, because their shadows can still fall into it.
    /// </summary>
    private readonly List<ShadowCaster> casters = [];
    private readonly List<TransparentDraw> transparents = [];

    /// <summary>What stands below a rectangle belongs to a canvas, which draws it in its own order.</summary>
    public static bool IsInCanvas(SceneObject item)
    {
        // Starts at the object itself, so one with its own rectangle counts as well.
        for (var at = item; at is not null; at = at.Parent)
        {
            if (at.Rect is not null) return true;
        }

        return false;
    }

    /// <summary>Lists what the camera sees, and brings shadows up to date.</summary>
    public void Prepare(in CameraView view, LightRig rig)
    {
        opaque.Clear();
        distances.Clear();
        casters.Clear();
        transparents.Clear();
        foreach (var renderer in painter.Renderers.Items)
        {
            if (!view.Sees(renderer.Owner) || IsInCanvas(renderer.Owner)) continue;
            if (renderer is SolidRenderer solid) List(view, solid);
            else if (renderer is FlatRenderer flat) List(view, flat);
        }

        Light(view, rig);
    }

    /// <summary>Draws all that was prepared, or what of it lies in a part of the window.</summary>
    public void Draw(in CameraView view, LightRig rig, PixelBox? part = null)
    {
        pictures.Start(view, part);
        // Sorts the draws by their distances, nearest far end first: a crate that ends at 6 comes
        // before a floor that ends at 40.
        CollectionsMarshal.AsSpan(distances).Sort(CollectionsMarshal.AsSpan(opaque));
        solids.Begin(view.ToClip, rig.Values);
        foreach (ref readonly var draw in CollectionsMarshal.AsSpan(opaque))
        {
            if (part is not { } wanted || view.AreaOf(draw.Renderer.Bounds).Overlaps(wanted)) solids.Draw(draw);
        }

        // The table goes through the same SolidPainter, so it must be drawn while the camera and
        // lights from Begin still hold, before the flats start.
        if (view.Camera.Clear == ClearMode.Table) table.Draw();
        // From here on the part of the window is passed along with each transparent draw instead.
        gpu.Device.Clip(null);

        if (transparents.Count == 0) return;
        CollectionsMarshal.AsSpan(transparents).Sort(BackToFront);
        // Reordering would undo the sort above, and blending depends on it.
        flats.Begin(view, mayReorder: false);
        foreach (ref readonly var transparent in CollectionsMarshal.AsSpan(transparents))
        {
            // Only flat renderers are listed without a solid draw, which is what makes the cast
            // below hold.
            if (transparent.Solid is { } solid) flats.Add(solid, part);
            else Add(view, (FlatRenderer)transparent.Renderer, part);
        }

        flats.End(separatesModels: false);
    }

    /// <summary>
    /// A hash of all that the prepared picture depends on, outside the area of transparent models that change by themselves. Null when
    /// something else does.
    /// </summary>
    public int? StillKey(in CameraView view, LightRig rig, out PixelBox? movingArea)
    {
        movingArea = null;
        var (key, around) = (new HashCode(), Ambience.Current);
        key.Add(view.ToClip);
        key.Add(HashCode.Combine(view.Viewport, view.Camera.Clear, view.Camera.Background, shadows.DrawnKey));
        key.Add(HashCode.Combine(around.BackgroundTop, around.BackgroundHorizon, around.BackgroundTable));

        // The first value holds the time.
        key.AddBytes(MemoryMarshal.AsBytes(rig.Values[1..]));
        foreach (ref readonly var draw in CollectionsMarshal.AsSpan(opaque))
        {
            // An opaque model that can't be hashed makes the whole picture unkeyable; only
            // transparent ones may move within an area of their own.
            if (!TryAdd(ref key, draw)) return null;
        }

        foreach (ref readonly var transparent in CollectionsMarshal.AsSpan(transparents))
        {
            // Without this line a skinned model would merely widen the moving area, as TryAdd
            // refuses it too.
            if (transparent.Renderer is SkinnedMeshRenderer) return null;
            if (transparent.Renderer is FlatRenderer flat && flat.CurrentMesh(view.Camera).Indices.Count > 0) return null;
            if (transparent.Solid is not { } solid || TryAdd(ref key, solid)) continue;
            var area = view.AreaOf(solid.Renderer.Bounds);
            // The first area is taken as it is and later ones are joined to it, so it stays null
            // when nothing moves by itself.
            movingArea = movingArea?.Join(area) ?? area;
        }

        return key.ToHashCode();
    }

    /// <summary>
    /// Mesh, part and place are added even when the result is false, so a transparent model that is
    /// moved still changes the key. Alpha and own lights are left out because List leaves them at
    /// their defaults.
    /// </summary>
    private static bool TryAdd(ref HashCode key, in SolidDraw draw)
    {
        var renderer = draw.Renderer;
        key.Add(HashCode.Combine(renderer.Mesh!.Id, draw.Part, renderer.TakesShadows, renderer.SortingOrder));
        key.Add(renderer.Owner.ToWorld);
        return renderer is not SkinnedMeshRenderer && draw.Look.TryAddTo(ref key);
    }

    private void List(in CameraView view, SolidRenderer renderer)
    {
        if (renderer.Mesh.OrNone() is not { } mesh) return;
        var bounds = renderer.Bounds;
        // Seen or not is decided once for the whole model; an unseen one still goes through the
        // loop for its shadows.
        var isSeen = view.Sees(bounds);
        var distance = view.DistanceTo(bounds.Centre);
        for (var part = 0; part < mesh.Parts.Count; part++)
        {
            var look = painter.LookOf(renderer, part);
            var draw = new SolidDraw(renderer, part, look);
            // Renderer and shader must both allow a shadow, and blended parts cast none.
            if (renderer.CastsShadows && look.Source!.CastsShadows && !look.IsBlended) casters.Add(new ShadowCaster(draw, bounds, isSeen));
            if (!isSeen) continue;
            if (look.IsBlended)
            {
                // All parts of a model share one distance, so the count at this moment serves as
                // the tie-breaker that keeps them in submesh order.
                transparents.Add(new TransparentDraw(renderer, renderer.SortingOrder, distance, transparents.Count, draw));
                continue;
            }

            // Floors and walls are drawn last, because most of them is hidden by what stands in front.
            opaque.Add(draw);
            distances.Add(view.FarEndOf(bounds));
        }
    }

    private void List(in CameraView view, FlatRenderer renderer)
    {
        var bounds = renderer.Bounds;
        if (view.Sees(bounds))
            transparents.Add(
                new TransparentDraw(renderer, renderer.SortingOrder, view.DistanceTo(bounds.Centre), transparents.Count, null));
    }

    private void Add(in CameraView view, FlatRenderer renderer, PixelBox? part)
    {
        var look = painter.LookOf(renderer, 0);
        // The triangles are in the object's own space, hence its matrix. Testing depth lets models
        // that stand in front hide them.
        flats.Add(renderer.CurrentMesh(view.Camera), renderer.Owner.ToWorld, look, part, 1, DrawState.Blend | DrawState.TestDepth);
    }

    private void Light(in CameraView view, LightRig rig)
    {
        Light? main = null;
        foreach (var light in painter.Lights)
        {
            // The brightest directional light wins, and the first of equals: of 0.8, 1.2 and 1.2
            // it is the second. One without intensity is never chosen, so main can stay null.
            if (light.Kind == LightKind.Directional && !IsInCanvas(light.Owner) && light.Intensity > (main?.Intensity ?? 0)) main = light;
        }

        rig.SetMain(main);
        foreach (var light in painter.Lights)
        {
            // Weaker directional lights end up here as well, next to all other kinds.
            if (!ReferenceEquals(light, main) && !IsInCanvas(light.Owner)) rig.AddLamp(light);
        }

        // ForcesShadows overrules the quality setting, but not a light that casts no shadows.
        var hasShadows = main is { CastsShadows: true } && (main.ForcesShadows || Quality.Current.HasShadows);
        if (hasShadows) shadows.Update(main!, CollectionsMarshal.AsSpan(casters), rig);
    }

    /// <summary>Something that is transparent: it must be drawn after what lies behind it.</summary>
    private readonly record struct TransparentDraw(Renderer Renderer, int Order, float Distance, int Index, SolidDraw? Solid)
    {
        public int CompareTo(TransparentDraw other)
        {
            // A lower order is drawn first whatever the distance: order 0 at 3 metres comes before
            // order 1 at 9. Within one order the operands are swapped, so 9 comes before 3. The
            // index settles ties, as the sort itself doesn't keep equal items in place.
            if (Order != other.Order) return Order.CompareTo(other.Order);
            return Distance != other.Distance ? other.Distance.CompareTo(Distance) : Index.CompareTo(other.Index);
        }
    }
}
