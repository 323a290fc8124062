/*
 * Writes an index of two pages and two sprites, reads it back and compares. The blocks are cut out
 * of the written bytes by the start and length that were read, so a wrong offset shows as wrong
 * contents.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Assets;

public sealed class SheetFileTests
{
    [Fact]
    public void PicturesAreReadAsTheyWereWritten()
    {
        SheetIndex.SpriteEntry[] sprites =
        [
            new("Frame", 1, new Box2(1, 2, 30, 40), new(0.25f, 0.75f), new(3, 5, 7, 11)),
            new("Leaf", 0, new Box2(6, 8, 9, 10), new(0, 1), Vector4.Zero),
        ];
        (int Width, int Height, byte[][] Blocks)[] pages = [(64, 32, [[1], [2, 2], [3, 3, 3]]), (16, 128, [[4, 4, 4, 4]])];
        var file = new MemoryStream();
        SheetIndex.Write(file, sprites, pages);
        var bytes = file.ToArray();
        var read = SheetIndex.Read(new MemoryStream(bytes));

        Assert.Equal(sprites, read.Sprites);
        Assert.Equal([(64, 32, false), (16, 128, true)], read.Pages.Select(page => (page.Width, page.Height, page.IsPhoto)));
        var blocks = read.Pages.SelectMany(page => page.Blocks).Select(block => bytes.AsSpan((int)block.Start, block.Length).ToArray());
        // The page with one block counts as a photo, and its block is listed once for each picture
        // scale.
        Assert.Equal([[1], [2, 2], [3, 3, 3], .. Enumerable.Repeat(pages[1].Blocks[0], PictureScales.All.Count)], blocks);
    }
}
