using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// The first part of a sheet file: which sprites it has, and where the pixels of its pages lie. All lengths are canvas units;
/// the pages exist once for each of the <see cref="PictureScales"/>, with the same layout.
/// </summary>
public sealed record SheetIndex(IReadOnlyList<SheetIndex.SpriteEntry> Sprites, IReadOnlyList<SheetIndex.PageEntry> Pages)
{
    private const uint Mark = 0x31485342;

    /// <summary>One sprite: its place on a page, y counted from the top.</summary>
    public readonly record struct SpriteEntry(string Name, int Page, Box2 Area, Vector2 Pivot, Vector4 Border);

    /// <summary>One page, and the deflated pixels of each scale. A page of photos has one <see cref="PhotoFile"/> for all scales.</summary>
    public sealed record PageEntry(int Width, int Height, IReadOnlyList<Block> Blocks)
    {
        public bool IsPhoto => Blocks[0] == Blocks[^1];
    }

    /// <summary>A piece of the file.</summary>
    public readonly record struct Block(long Start, int Length);

    /// <exception cref="InvalidDataException">The file is no sheet, or one of another version.</exception>
    public static SheetIndex Read(Stream file)
    {
        using var reader = new BinaryReader(file);
        if (reader.ReadUInt32() != Mark) throw new InvalidDataException("it is no sheet of pictures");
        var pages = new PageEntry[reader.ReadUInt16()];
        for (var i = 0; i < pages.Length; i++) pages[i] = ReadPage(reader);
        var sprites = new SpriteEntry[reader.ReadInt32()];
        for (var i = 0; i < sprites.Length; i++) sprites[i] = ReadSprite(reader);
        return new SheetIndex(sprites, pages);
    }

    /// <summary>Writes the index, and behind it the pixels: for each page a block for each scale, or one for all.</summary>
    public static void Write(Stream file, IReadOnlyList<SpriteEntry> sprites, IReadOnlyList<(int Width, int Height, byte[][] Blocks)> pages)
    {
        var length = WriteIndex(Stream.Null, sprites, pages, 0);
        WriteIndex(file, sprites, pages, length);
        foreach (var block in pages.SelectMany(page => page.Blocks)) file.Write(block);
    }

    private static long WriteIndex(
        Stream file, IReadOnlyList<SpriteEntry> sprites, IReadOnlyList<(int Width, int Height, byte[][] Blocks)> pages, long start)
    {
        var counter = new MemoryStream();
        using var writer = new BinaryWriter(counter);
        writer.Write(Mark);
        writer.Write((ushort)pages.Count);
        foreach (var (width, height, blocks) in pages)
        {
            writer.Write((ushort)width);
            writer.Write((ushort)height);
            for (var scale = 0; scale < PictureScales.All.Count; scale++)
            {
                var own = Math.Min(scale, blocks.Length - 1);
                writer.Write(start + blocks.Take(own).Sum(block => block.Length));
                writer.Write(blocks[own].Length);
            }

            start += blocks.Sum(block => block.Length);
        }

        writer.Write(sprites.Count);
        foreach (var sprite in sprites) WriteSprite(writer, sprite);
        writer.Flush();
        counter.WriteTo(file);
        return counter.Length;
    }

    private static PageEntry ReadPage(BinaryReader reader)
    {
        var (width, height) = (reader.ReadUInt16(), reader.ReadUInt16());
        var blocks = new Block[PictureScales.All.Count];
        for (var i = 0; i < blocks.Length; i++) blocks[i] = new Block(reader.ReadInt64(), reader.ReadInt32());
        return new PageEntry(width, height, blocks);
    }

    private static SpriteEntry ReadSprite(BinaryReader reader)
    {
        var (name, page) = (reader.ReadString(), reader.ReadUInt16());
        var area = new Box2(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
        var pivot = new Vector2(reader.ReadSingle(), reader.ReadSingle());
        var border = new Vector4(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
        return new SpriteEntry(name, page, area, pivot, border);
    }

    private static void WriteSprite(BinaryWriter writer, in SpriteEntry sprite)
    {
        writer.Write(sprite.Name);
        writer.Write((ushort)sprite.Page);
        foreach (var number in (ReadOnlySpan<float>)[
            sprite.Area.Min.X, sprite.Area.Min.Y, sprite.Area.Width, sprite.Area.Height,
            sprite.Pivot.X, sprite.Pivot.Y,
            sprite.Border.X, sprite.Border.Y, sprite.Border.Z, sprite.Border.W])
        {
            writer.Write(number);
        }
    }
}
