/*
 * Checks the arithmetic on pixel bytes: multiplying colours by alpha and back, cutting off at the
 * limits, and halving a picture.
 */
namespace Brenvale.Engine.Tests.Rendering;

public sealed class PixelMathTests
{
    [Fact]
    public void PixelsSurviveTheWayToTheCardAndBack()
    {
        byte[] pixels = [200, 100, 50, 255, 200, 100, 50, 128, 9, 9, 9, 0];
        var premultiplied = new byte[pixels.Length];
        PixelMath.Premultiply(pixels, premultiplied);
        Assert.Equal([100, 50, 25, 128, 0, 0, 0, 0], premultiplied[4..]);
        PixelMath.Unpremultiply(premultiplied);
        // Rounding costs a step: 200 * 128 / 255 becomes 100, which comes back as 199. The clear
        // pixel is left out, as its colour is lost.
        Assert.Equal([200, 100, 50, 255, 199, 100, 50, 128], premultiplied[..8]);
    }

    [Fact]
    public void ColoursBeyondTheirRangeAreCutOff()
    {
        byte[] glow = [200, 50, 0, 100];
        PixelMath.Unpremultiply(glow);
        // 200 * 255 / 100 is 510 and is cut to 255, while 50 gives 127.5 and is rounded up.
        Assert.Equal([255, 128, 0, 100], glow);
        Assert.Equal("#00FF00FF", new Color(-0.5f, 1.5f, 0).ToString());
    }

    [Fact]
    public void HalfAPictureLeavesOutItsOddEdge()
    {
        // Nine pixels whose red grows by ten.
        byte[] pixels = [.. Enumerable.Range(0, 9).SelectMany(i => new[] { (byte)(i * 10), (byte)0, (byte)0, (byte)255 })];
        // Only the upper left four pixels count: (0 + 10 + 30 + 40) / 4 = 20.
        Assert.Equal([20, 0, 0, 255], PixelMath.Halve(pixels, 3, 3));
    }
}
