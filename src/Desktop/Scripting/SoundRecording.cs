using Brenvale.Engine;

namespace Brenvale.Desktop.Scripting;

/// <summary>Records what the loudspeaker would play while a script runs, in the game's time, and prints the name of each sound.</summary>
internal sealed class SoundRecording
{
    private readonly App app;
    private readonly List<float> samples = [];
    private readonly string file;
    private float[] frame = [];
    private double missing;
    private bool isOver;

    public SoundRecording(App app, string file)
    {
        (this.app, this.file) = (app, file);
        app.Get<AudioMixer>().Started.Add(Tell);
        app.Each(FramePhase.End, TakeFrame);
    }

    /// <summary>Ends it and saves the file.</summary>
    public void Save()
    {
        if (isOver) return;
        isOver = true;
        app.Get<AudioMixer>().Started.Remove(Tell);
        WaveFile.Write(file, samples.ToArray());
    }

    private void Tell(AudioSource source) =>
        Console.WriteLine($"sound: {samples.Count / 2f / AudioMixer.Rate:0.0} s {source.Clip!.Name} {source.Volume:0.##}");

    private void TakeFrame()
    {
        if (isOver) return;
        missing += app.Clock.UnscaledFrameTime * AudioMixer.Rate;
        var pairs = (int)missing;
        missing -= pairs;
        if (frame.Length != pairs * 2) frame = new float[pairs * 2];
        app.Get<AudioMixer>().Mix(frame);
        samples.AddRange(frame);
    }
}
