/*
 * Goes through the screen items in the order given and hands those of the camera's own canvases to
 * the shared FlatPainter, which batches them and draws them at the end. The list and the lights
 * for models begin only with the first visible item, so a camera without any leaves both alone.
 * Each item's clip area is converted from screen units to pixels of the camera's target.
 */
namespace Brenvale.Engine;

/// <summary>Draws what canvases show to one camera, in the order in which it can be touched.</summary>
internal sealed class CanvasPainter(Painter painter, FlatPainter flats)
{
    private const DrawState OnTop = DrawState.Blend;
    private readonly CanvasLights lights = new(painter);

    public void Draw(in CameraView view, ReadOnlySpan<ScreenItem> items)
    {
        Canvas? canvas = null;
        var isSeen = false;
        var hasBegun = false;
        foreach (ref readonly var item in items)
        {
            // The camera is compared again only when the canvas changes, so items of one canvas
            // are cheapest in a row.
            if (!ReferenceEquals(item.Canvas, canvas))
            {
                canvas = item.Canvas;
                isSeen = ReferenceEquals(canvas.Camera, view.Camera);
            }

            if (!isSeen || !view.Sees(item.Source.Owner) || item.Alpha <= 0) continue;
            if (!hasBegun) Begin(view);
            hasBegun = true;
            Add(view, item);
        }

        // Nothing reaches the GPU before this call, and it must follow a Begin.
        if (hasBegun) flats.End(separatesModels: true);
    }

    private void Begin(in CameraView view)
    {
        flats.Begin(view, mayReorder: true);
        lights.Begin(view);
    }

    private void Add(in CameraView view, in ScreenItem item)
    {
        var clip = ClipOf(view, item.Clip);
        // An area without pixels drops the item. Null means no limit, matches neither pattern and
        // goes on.
        if (clip is { Width: <= 0 } or { Height: <= 0 }) return;
        var toWorld = item.Source.Owner.ToWorld;
        switch (item.Source)
        {
            case Graphic graphic:
                flats.Add(graphic.CurrentMesh(), graphic.DrawnPlace, painter.LookOf(graphic.Material), clip, item.Alpha, OnTop);
                break;
            case FlatRenderer flat:
                flats.Add(flat.CurrentMesh(view.Camera), toWorld, painter.LookOf(flat, 0), clip, item.Alpha, OnTop);
                break;
            case SolidRenderer solid when solid.Mesh.OrNone() is { } mesh:
                // Parts of one model share their lights, and FlatPainter sets lights up again only
                // when the reference differs.
                var around = lights.Find(solid.Owner);
                for (var part = 0; part < mesh.Parts.Count; part++)
                {
                    flats.Add(new SolidDraw(solid, part, painter.LookOf(solid, part), item.Alpha, around), clip);
                }

                break;
        }
    }

    /// <summary>Null when the whole picture is free.</summary>
    private static PixelBox? ClipOf(in CameraView view, Box2 area)
    {
        var screen = App.Current.Screen;
        // Null instead of a full-size box also gives unclipped items equal batch keys.
        if (area.Min.X <= 0 && area.Min.Y <= 0 && area.Max.X >= screen.Width && area.Max.Y >= screen.Height) return null;
        // With a screen 1920 wide, a target 960 wide and a fineness of 1, the scale is 0.5 and x =
        // 100 becomes pixel 50.
        var scale = view.Camera.TargetSize * view.Fineness / new System.Numerics.Vector2(screen.Width, screen.Height);
        return PixelBox.Around(new Box2(area.Min * scale, area.Size * scale));
    }
}
