namespace Brenvale.Game.Network;

/// <summary>A number that stands in a file of its own, so that a change costs little and survives a kill.</summary>
internal sealed class CountFile : IDisposable
{
    private readonly FileStream file;
    private int value;

    public CountFile(string path)
    {
        file = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.Read, bufferSize: 0);
        var bytes = new byte[sizeof(int)];
        if (file.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false) == bytes.Length) value = BitConverter.ToInt32(bytes);
    }

    public int Value
    {
        get => value;
        set
        {
            this.value = value;
            file.Position = 0;
            file.Write(BitConverter.GetBytes(value));
        }
    }

    public void Dispose() => file.Dispose();
}
