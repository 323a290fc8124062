/*
 * Builds a sheet with one brick-colored sprite, opens it from a bundle named walls and checks when
 * its pixels arrive and how damage is logged. The page is either a photo in a single block or
 * plain pixels deflated once for each picture scale. One Open makes the sheet, whole or cut, and
 * passes it to the other, which packs and opens it.
 */
using System.IO.Compression;
using System.Numerics;
using SkiaSharp;

namespace Brenvale.Engine.Tests.Assets;

public sealed class SheetTests : IDisposable
{
    private const int Side = 16;
    private static readonly SKColor Brick = new(200, 80, 40);

    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARoutineWaitsForThePixelsThatItsPictureNeeds(bool isPhoto)
    {
        app.Get<AssetStore>().IsShown = true;
        var load = Open(isPhoto).LoadAsync<Sprite>("Brick");
        Assert.Equal((false, 0), (load.IsDone, load.Progress));
        app.RunUntil(() => load.IsDone);
        Assert.Equal(1, load.Progress);
        // Takes the second pixel of the second row: one row of 16 pixels is 64 bytes, one more
        // pixel makes 68.
        var pixel = ((Sprite)load.Asset!).Texture.Pixels!.AsSpan(Side * 4 + 4, 4).ToArray();
        // A photo need not give its color back exactly, so red may lie between 192 and 208.
        Assert.InRange(pixel[0], Brick.Red - 8, Brick.Red + 8);
        Assert.Equal(255, pixel[3]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADamagedPictureIsNamedAndNothingIsSeenOfIt(bool isPhoto)
    {
        var sprite = Open(isPhoto, isCut: true).LoadAll<Sprite>().Single();
        // The last byte is the alpha of the last pixel; at zero, that pixel is transparent.
        Assert.Equal(0, sprite.Texture.Pixels![^1]);
        Assert.Contains("walls", Assert.Single(app.Log.Lines).Text);
    }

    [Fact]
    public void AFileThatIsNoSheetIsNamed()
    {
        Assert.Empty(Open("no sheet"u8.ToArray()).LoadAll<Sprite>());
        Assert.Contains("walls.sheet", Assert.Single(app.Log.Lines).Text);
    }

    private static Bundle Open(bool isPhoto, bool isCut = false)
    {
        var blocks = isPhoto ? [Photo()] : PictureScales.All.Select(scale => Deflate((int)(Side * scale))).ToArray();
        // The blocks are cut before the index is written, so the sheet itself is in order and the
        // damage lies in the pictures.
        if (isCut) blocks = Array.ConvertAll(blocks, block => block[..(block.Length / 2)]);
        var sheet = new MemoryStream();
        SheetIndex.Write(sheet, [new("Brick", 0, new Box2(0, 0, Side, Side), Vector2.Zero, Vector4.Zero)], [(Side, Side, blocks)]);
        return Open(sheet.ToArray());
    }

    private static Bundle Open(byte[] sheet)
    {
        var file = new MemoryStream();
        BundleFile.Write(file, [("walls.sheet", sheet)]);
        return Bundle.Open(file.ToArray(), "walls")!;
    }

    private static byte[] Photo()
    {
        using var bitmap = new SKBitmap(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.Erase(Brick);
        return PhotoFile.Write(bitmap);
    }

    private static byte[] Deflate(int side)
    {
        var packed = new MemoryStream();
        // The stream must be disposed before the bytes are taken, as it writes its last compressed
        // bytes then.
        using (var deflate = new DeflateStream(packed, CompressionLevel.Fastest))
        {
            for (var i = 0; i < side * side; i++) deflate.Write([Brick.Red, Brick.Green, Brick.Blue, 255]);
        }

        return packed.ToArray();
    }
}
