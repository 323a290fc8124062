/*
 * These tests run a real window and measure what reaches the loudspeaker, which is read as a file
 * named by the environment. The constructor starts a listener thread before any scene opens, and
 * it keeps the highest sample of each channel in the shared peaks. A test plays a looping bell
 * with different volumes on its two channels, waits for the peaks, then closes the scene and joins
 * the listener.
 */
using System.Runtime.InteropServices;
using Brenvale.Engine;

namespace Brenvale.WindowTests;

public sealed class SoundTests
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    /// <summary>The highest sample of each channel so far.</summary>
    private readonly float[] peaks = new float[2];
    /// <summary>
    /// A background thread, so a stream that never ends can't keep the test process alive.
    /// </summary>
    private readonly Thread listener;

    public SoundTests()
    {
        listener = new Thread(Listen) { IsBackground = true };
        listener.Start();
    }

    [Fact]
    public void TheLoudspeakerPlaysBothChannels()
    {
        using (new WindowScene("Window", new WindowOptions()))
        {
            Play();
            SpinWait.SpinUntil(() => peaks[1] > 0.4f, patience);
        }

        Assert.True(listener.Join(patience), "The loudspeaker is never closed.");
        // Joined before the peaks are compared, so they no longer change. Their ratio is expected
        // near 0.33, whatever overall volume both channels share.
        Assert.Equal(0.2f / 0.6f, peaks[0] / peaks[1], 0.05f);
    }

    [Fact]
    public void ALoudspeakerThatAppearsLaterIsHeard()
    {
        var devices = Environment.GetEnvironmentVariable("ALSA_CONFIG_PATH")!;
        File.Move(devices, devices + ".away");
        using (new WindowScene("Window", new WindowOptions { SoundRetryInterval = TimeSpan.FromSeconds(0.1) }))
        {
            Play();
            Thread.Sleep(500); // The first tries find no device.
            // Must still be 0, or sound was heard without the device configuration.
            var before = peaks[1];
            File.Move(devices + ".away", devices);
            SpinWait.SpinUntil(() => peaks[1] > 0.4f, patience);
            Assert.Equal((0, true), (before, peaks[1] > 0.4f));
        }

        Assert.True(listener.Join(patience), "The loudspeaker is never closed.");
    }

    private static void Play()
    {
        var bundle = new MemoryStream();
        BundleFile.Write(bundle, [("Sound/Bell.qoa", SoundFile.Write(Tone(0.2f), Tone(0.6f)))]);
        Bundle.Open(bundle.ToArray(), "bells");
        var source = new SceneObject("Bell").Add<AudioSource>();
        source.Clip = Resources.Load<AudioClip>("Sound/Bell");
        source.Loops = true;
        source.Play();
    }

    /// <summary>
    /// A sine wave, about 126 samples long, whose peak is close to the given volume.
    /// </summary>
    private static float[] Tone(float volume) => [.. Enumerable.Range(0, AudioMixer.Rate).Select(i => volume * MathF.Sin(i * 0.05f))];

    /// <summary>Ends when the loudspeaker is closed.</summary>
    private void Listen()
    {
        using var loudspeaker = File.OpenRead(Environment.GetEnvironmentVariable("HEARD_SOUND")!);
        var bytes = new byte[1 << 14];
        while (loudspeaker.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false) > 0)
        {
            var samples = MemoryMarshal.Cast<byte, float>(bytes);
            // Samples alternate between the channels. A full buffer holds 4096 floats, an even
            // number, so each full block begins with channel 0 again.
            for (var i = 0; i < samples.Length; i++) peaks[i % 2] = MathF.Max(peaks[i % 2], samples[i]);
        }
    }
}
