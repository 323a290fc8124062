/*
 * Builds a one-second film with a red square that jumps from left to right, then decodes the WebP
 * from its bundle. The test compares the length of the frames and the colour at two points, which
 * shows both when the square moves and where it stands.
 */
using Brenvale.ContentBuilder;
using Brenvale.ContentBuilder.Films;
using Brenvale.Engine;
using SkiaSharp;

namespace Brenvale.Game.Tests.Content;

public sealed class FilmBuilderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("films-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void PicturesMoveAtTheirTime()
    {
        Write("pictures/dot.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" width="90" height="90"><rect width="90" height="90" fill="red"/></svg>
            """);
        Write("films/Jump.xml", "<film seconds='1'><layer picture='dot' place='0.5: -180 0; 0.55: 180 0'/></film>");
        List<ContentProblem> problems = [];
        FilmBuilder.Build(folder, Path.Combine(folder, "out"), problems);
        Assert.Empty(problems);

        var film = BundleFile.Read(File.ReadAllBytes(Path.Combine(folder, "out/bundles/jump")))!["Jump.webp"];
        using var codec = SKCodec.Create(new MemoryStream([.. film]));
        // The square stays on the left until 0.55 seconds and then jumps without frames in
        // between, so 1000 ms split into 550 and 450.
        Assert.Equal([550, 450], codec.FrameInfo.Select(frame => frame.Duration));
        using var picture = new SKBitmap(codec.Info.WithAlphaType(SKAlphaType.Premul));
        Assert.Equal((true, false), Decode(0));
        Assert.Equal((false, true), Decode(1));

        (bool IsLeft, bool IsRight) Decode(int frame)
        {
            // The frame before must already be in the bitmap, as the options name it as the base.
            // Frames therefore have to be decoded in order, and for frame 0 the -1 means that
            // there is no base.
            Assert.Equal(SKCodecResult.Success, codec.GetPixels(picture.Info, picture.GetPixels(), new SKCodecOptions(frame, frame - 1)));
            return (picture.GetPixel(135, 480).Red > 200, picture.GetPixel(405, 480).Red > 200);
        }
    }

    private void Write(string file, string text)
    {
        var path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
