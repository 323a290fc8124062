namespace Brenvale.Engine.Tests.Audio;

public sealed class WaveFileTests
{
    [Fact]
    public void ARecordingOpensInAnyPlayer()
    {
        var path = Path.GetTempFileName();
        WaveFile.Write(path, [0, 0.5f, -1, 7]);
        var bytes = File.ReadAllBytes(path);
        Assert.Equal(
            "52494646 2C000000 57415645 " + // "RIFF", 44 more bytes, "WAVE"
            "666D7420 10000000 01000200 80BB0000 00EE0200 04001000 " + // "fmt ", 16 bytes: plain, stereo, 48,000 a second, 16 bits each
            "64617461 08000000 0000FF3F 0180FF7F", // "data", 8 bytes: two pairs of samples
            string.Join(' ', bytes.Chunk(4).Select(Convert.ToHexString)));
        File.Delete(path);
    }
}
