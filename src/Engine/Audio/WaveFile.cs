namespace Brenvale.Engine;

/// <summary>A sound file that any player opens, for listening to what the game makes.</summary>
public static class WaveFile
{
    private const int FrameSize = 2 * sizeof(short);

    /// <param name="path">Where it is saved.</param>
    /// <param name="stereo">Pairs of left and right.</param>
    public static void Write(string path, ReadOnlySpan<float> stereo)
    {
        var size = stereo.Length * sizeof(short);
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        file.Write(36 + size);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)2);
        file.Write(AudioMixer.Rate);
        file.Write(AudioMixer.Rate * FrameSize);
        file.Write((short)FrameSize);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(size);
        foreach (var sample in stereo) file.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }
}
