namespace Brenvale.Engine;

/// <summary>A file of the built content: on the disk, or inside an open bundle. May be read from any thread.</summary>
public sealed class ContentFile
{
    private readonly string? path;
    private readonly ArraySegment<byte> bytes;

    internal ContentFile(string path) => this.path = path;

    internal ContentFile(ArraySegment<byte> bytes) => this.bytes = bytes;

    /// <summary>True for a file inside a bundle.</summary>
    public bool IsPacked => path is null;

    public Stream Open() => path is null ? new MemoryStream(bytes.Array!, bytes.Offset, bytes.Count, writable: false) : File.OpenRead(path);

    public byte[] ReadAll() => path is null ? bytes.ToArray() : File.ReadAllBytes(path);

    /// <summary>All bytes, only to be read: those of a bundle are not copied.</summary>
    public ReadOnlyMemory<byte> ReadShared() => path is null ? bytes : File.ReadAllBytes(path);

    /// <summary>Some bytes from the middle of the file.</summary>
    public byte[] Read(long start, int length)
    {
        if (path is null) return bytes.Slice((int)start, length).ToArray();
        using var file = File.OpenHandle(path);
        var part = new byte[length];
        var read = 0;
        while (read < length)
        {
            var count = RandomAccess.Read(file, part.AsSpan(read), start + read);
            if (count == 0) throw new EndOfStreamException();
            read += count;
        }

        return part;
    }
}
