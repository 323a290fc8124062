using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brenvale.Engine;

/// <summary>Streams the mixer's output to the audio device, which is opened in the background.</summary>
internal sealed unsafe class AudioOutput : IDisposable
{
    private const int Channels = 2;
    private const int BitsASample = 32;

    // Milliseconds until nothing is heard any more: music that breaks off would click.
    private const int FadeTime = 50;

    // The audio callback has no user data argument, so its target must be static.
    private static AudioMixer? playing;
    private readonly AudioMixer mixer;
    private readonly Task start;
    private AudioStream stream;

    public AudioOutput(AudioMixer mixer)
    {
        playing = this.mixer = mixer;
        start = Task.Run(Start);
    }

    public void Dispose()
    {
        start.Wait();
        if (!Raylib.IsAudioDeviceReady()) return;
        mixer.IsHeld = true;
        Thread.Sleep(FadeTime);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
        playing = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* samples, uint pairs)
    {
        var stereo = new Span<float>(samples, (int)pairs * Channels);
        if (playing is { } mixer) mixer.Mix(stereo);
        else stereo.Clear();
    }

    private void Start()
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return;
        stream = Raylib.LoadAudioStream(AudioMixer.Rate, BitsASample, Channels);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
    }
}
