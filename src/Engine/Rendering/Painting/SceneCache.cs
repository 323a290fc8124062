namespace Brenvale.Engine;

/// <summary>A copy of the scene's last picture, which is shown in place of drawing the scene for as long as nothing changes.</summary>
internal sealed class SceneCache(GpuStore gpu)
{
    private RenderTexture? picture;
    private int? lastKey;
    private int? storedKey;

    /// <summary>The picture of a scene with this key, if it is the stored one.</summary>
    public RenderTexture? Find(int? key) => key is not null && key == storedKey ? picture : null;

    /// <summary>Copies the scene that was just drawn into the window, once it has been the same for two frames.</summary>
    public void Store(int key, PixelBox viewport)
    {
        var isStill = key == lastKey;
        lastKey = key;
        if (!isStill) return;
        if (picture is null || (picture.Width, picture.Height) != (viewport.Width, viewport.Height))
        {
            picture?.Destroy();
            picture = new RenderTexture(viewport.Width, viewport.Height) { HasDepth = false };
        }

        gpu.CopyTarget(0, viewport, gpu.FindTarget(picture));
        storedKey = key;
    }
}
