using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brenvale.Engine;

/// <summary>Streams the mixer's output to the audio device, from a thread that opens it and waits for one that is missing.</summary>
internal sealed unsafe class AudioOutput : IDisposable
{
    private const int Channels = 2;
    private const int BitsASample = 32;

    // In milliseconds, until nothing is heard any more: music that breaks off would click.
    private const int FadeTime = 100;

    // In milliseconds: closing a device never ends when the system's sound service has died.
    private const int LongestClose = 1000;

    // The audio callback has no user data argument, so its target must be static.
    private static AudioMixer? playing;
    private readonly AudioMixer mixer;
    private readonly ManualResetEventSlim closing = new();
    private readonly TimeSpan retryInterval;
    private readonly Thread thread;

    public AudioOutput(AudioMixer mixer, TimeSpan retryInterval)
    {
        this.retryInterval = retryInterval;
        playing = this.mixer = mixer;
        thread = new Thread(Run) { Name = "Sound", IsBackground = true };
        thread.Start();
    }

    /// <summary>
    /// By default the sound service of Linux desktops keeps 25 ms of the game's sound, which crackles on a busy machine. Must be called
    /// before other threads start, since they may read the environment meanwhile.
    /// </summary>
    public static void AskForLongBuffer()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "setenv", out var export))
            return;

        // .NET keeps variables of its own, which native libraries don't see.
        const int KeepsOld = 0;
        var setVariable = (delegate* unmanaged<byte*, byte*, int, int>)export;
        fixed (byte* name = "PULSE_LATENCY_MSEC\0"u8, value = "60\0"u8) setVariable(name, value, KeepsOld);
    }

    public void Dispose()
    {
        mixer.IsHeld = true;
        closing.Set();
        thread.Join(LongestClose);
        playing = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* samples, uint pairs)
    {
        var stereo = new Span<float>(samples, (int)pairs * Channels);
        if (playing is { } mixer) mixer.Mix(stereo);
        else stereo.Clear();
    }

    private void Run()
    {
        if (!Open()) return;
        var stream = Raylib.LoadAudioStream(AudioMixer.Rate, BitsASample, Channels);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        closing.Wait();
        Thread.Sleep(FadeTime);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>False when the game ended before there was a device.</summary>
    private bool Open()
    {
        do
        {
            Raylib.InitAudioDevice();
            if (Raylib.IsAudioDeviceReady()) return true;
            SilenceAlsa();
        }
        while (!closing.Wait(retryInterval));
        return false;
    }

    /// <summary>ALSA writes some forty lines about a missing device, which are enough once.</summary>
    private static void SilenceAlsa()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out var alsa)) return;
        if (!NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var export)) return;
        var setHandler = (delegate* unmanaged<delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>, int>)export;
        _ = setHandler(&Ignore);
    }

    // The values that follow the format can be left alone: the caller removes them.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }
}
