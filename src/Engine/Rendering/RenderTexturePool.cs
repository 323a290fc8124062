/*
 * Reuses render textures of exactly equal size. A borrowed one leaves the list, so it has one
 * borrower until GiveBack adds it with the current frame; DropOld destroys what lies unused.
 */
namespace Brenvale.Engine;

/// <summary>A pool of temporary render textures by size; unused ones are released after a while.</summary>
internal sealed class RenderTexturePool : AppPart
{
    private const int FramesKept = 30;
    private readonly List<(RenderTexture Texture, int Frame)> free = [];

    public RenderTexture Borrow(int width, int height)
    {
        // The latest returned goes out first, so surplus ones can age.
        for (var i = free.Count - 1; i >= 0; i--)
        {
            var texture = free[i].Texture;
            if (texture.Width != width || texture.Height != height) continue;
            free.RemoveAt(i);
            return texture;
        }

        return new RenderTexture(width, height) { HasDepth = false };
    }

    public void GiveBack(RenderTexture texture) => free.Add((texture, App.Clock.Frame));

    protected override void OnStart() => App.Each(FramePhase.End, DropOld);

    private void DropOld()
    {
        for (var i = free.Count - 1; i >= 0; i--)
        {
            // Returned in frame 100, a texture is destroyed at the end of frame 130.
            if (free[i].Frame + FramesKept > App.Clock.Frame) continue;
            free[i].Texture.Destroy();
            free.RemoveAt(i);
        }
    }
}
