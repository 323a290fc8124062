/*
 * Checks that a render texture given back is handed out again only for a request of the same width
 * and height, and that one left unused for 100 frames is destroyed.
 */
namespace Brenvale.Engine.Tests.Rendering;

public sealed class RenderTexturePoolTests
{
    [Fact]
    public void OnlyATextureOfTheSameSizeIsUsedAgain()
    {
        using var app = new App(new AppOptions());
        var first = RenderTexture.Borrow(80, 40);
        first.GiveBack();
        Assert.NotSame(first, RenderTexture.Borrow(80, 50));
        Assert.NotSame(first, RenderTexture.Borrow(60, 40));
        Assert.Same(first, RenderTexture.Borrow(80, 40));

        first.GiveBack();
        app.Frames(100);
        Assert.True(first.IsDestroyed);
        Assert.NotSame(first, RenderTexture.Borrow(80, 40));
    }
}
