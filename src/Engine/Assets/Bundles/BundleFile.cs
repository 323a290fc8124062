/*
 * Packs files into one stream and finds them again in its bytes. No offsets are stored: Write puts
 * a table of paths and lengths before the contents, and Read adds up those lengths to place each
 * file. The segments Read returns share the given array, which must stay unchanged while they are
 * used.
 */
namespace Brenvale.Engine;

/// <summary>The form of a bundle: the paths of its files, then their bytes as they are.</summary>
public static class BundleFile
{
    private const uint Mark = 0x31444E42;

    public static void Write(Stream bundle, IReadOnlyCollection<(string Path, byte[] Bytes)> files)
    {
        // Disposing the writer also closes the caller's stream.
        using var writer = new BinaryWriter(bundle);
        writer.Write(Mark);
        writer.Write(files.Count);
        foreach (var (path, bytes) in files)
        {
            writer.Write(path);
            writer.Write(bytes.Length);
        }

        foreach (var (_, bytes) in files) writer.Write(bytes);
    }

    /// <summary>The files by path, or null when the bytes are no whole bundle.</summary>
    public static Dictionary<string, ArraySegment<byte>>? Read(byte[] bundle)
    {
        try
        {
            using var reader = new BinaryReader(new MemoryStream(bundle));
            if (reader.ReadUInt32() != Mark) return null;
            var count = reader.ReadInt32();
            // Checked before the array is allocated, so a damaged count cannot ask for a huge one.
            if (count < 0 || count > bundle.Length) return null;
            var entries = new (string Path, int Length)[count];
            for (var i = 0; i < entries.Length; i++) entries[i] = (reader.ReadString(), reader.ReadInt32());

            var start = (int)reader.BaseStream.Position;
            var files = new Dictionary<string, ArraySegment<byte>>();
            foreach (var (path, length) in entries)
            {
                // With a table ending at 40, lengths 10 and 5 start at 40 and 50. A length that is
                // negative or runs past the end throws ArgumentException, which becomes null
                // below.
                files[path] = new ArraySegment<byte>(bundle, start, length);
                start += length;
            }

            return files;
        }
        catch (Exception error) when (error is IOException or ArgumentException or FormatException)
        {
            return null;
        }
    }
}
