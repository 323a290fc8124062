namespace Brenvale.Engine;

/// <summary>
/// Shows a copy of the scene's last picture while nothing changes, and draws only that area again in which something moves by itself.
/// Where a scene takes the place of something else, its first picture is drawn in bands over several hidden frames: all of it at once
/// would hold up the game where the processor draws.
/// </summary>
internal sealed class StillScenePainter(ScenePainter scene, PicturePainter pictures, GpuStore gpu)
{
    private const int Bands = 4;
    private RenderTexture? picture;
    private int? lastKey;
    private int? storedKey;
    private int lastCamera;
    private int drawnBands;

    public void Draw(in CameraView view, LightRig rig)
    {
        var key = scene.StillKey(view, rig, out var movingArea);
        var (isStill, isStored) = (key is not null && key == lastKey, key is not null && key == storedKey);
        lastKey = key;
        if (lastCamera != view.Camera.Id) (lastCamera, drawnBands) = (view.Camera.Id, 0);

        // A scene that changes between two bands is drawn at once, so that the window doesn't wait for it to stand still.
        if (key is not null && !isStored && gpu.MayHideFrame && (isStill || drawnBands == 0))
        {
            DrawNextBand(view, rig);
            return;
        }

        if (isStored) ShowPicture(view, rig, movingArea);
        else DrawAll(view, rig, isStill);
        if (!gpu.HasGaps) drawnBands = 0;
    }

    private void DrawNextBand(in CameraView view, LightRig rig)
    {
        var window = view.Viewport;
        var bottom = window.Height * drawnBands / Bands;
        var band = window with { Y = window.Y + bottom, Height = window.Height * (drawnBands + 1) / Bands - bottom };
        scene.Draw(view, rig, band);
        if (!gpu.HasGaps)
        {
            Store(window, band);
            drawnBands++;
            storedKey = drawnBands == Bands ? lastKey : null;
        }

        gpu.HideFrame();
    }

    private void ShowPicture(in CameraView view, LightRig rig, PixelBox? movingArea)
    {
        pictures.Start(view, picture!);
        if (movingArea is { } area) scene.Draw(view, rig, area);
    }

    private void DrawAll(in CameraView view, LightRig rig, bool isStill)
    {
        scene.Draw(view, rig);
        if (!isStill || gpu.HasGaps) return;
        Store(view.Viewport, view.Viewport);
        storedKey = lastKey;
    }

    /// <summary>Copies a part of the scene that was just drawn into the window.</summary>
    private void Store(PixelBox window, PixelBox part)
    {
        if (picture is null || (picture.Width, picture.Height) != (window.Width, window.Height))
        {
            picture?.Destroy();
            picture = new RenderTexture(window.Width, window.Height) { HasDepth = false };
        }

        gpu.CopyTarget(0, part, gpu.FindTarget(picture));
    }
}
