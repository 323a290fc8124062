/*
 * Plays generated tones and checks either the samples that the mixer gives or whether a source
 * still plays after some time. Tone makes a sine, Clip and Load turn it into a clip by way of a
 * sound file in a bundle, Play starts it on a new object, and Hear draws samples from the mixer.
 * Hear moves the mixed sound on and app.Run moves the app's time, so the order of these calls
 * matters where a test uses both. Loudness is measured as the highest sample of a stretch.
 */
using System.Runtime.CompilerServices;

namespace Brenvale.Engine.Tests.Audio;

public sealed class SoundTests : IDisposable
{
    private const int Rate = AudioMixer.Rate;
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void AClipSoundsAsItWasMade()
    {
        var tone = Tone(seconds: 0.5f, volume: 0.5f);
        Play(Clip(tone));
        var heard = Hear(tone.Length);
        // The energy of the difference is divided by the energy of the tone, so the limit of
        // 0.0005 allows 0.05 percent of noise from the encoding.
        var fault = tone.Zip(heard)
            .Sum(pair => (pair.First - pair.Second) * (pair.First - pair.Second)) / tone.Sum(sample => sample * sample);
        Assert.True(fault < 0.0005, $"{fault:0.00000} of the sound is noise");
        Assert.All(Hear(100), sample => Assert.Equal(0, sample));
    }

    [Fact]
    public void ASourceKeepsItsTimeWithoutALoudspeaker()
    {
        var source = Play(Clip(Tone(1)));
        app.Run(0.5f);
        source.Pause();
        app.Run(3);
        Assert.False(source.IsPlaying);
        source.Play();
        // The pause does not count: 0.5 and 0.4 seconds make 0.9 of a one-second clip, and the
        // next 0.2 pass its end.
        app.Run(0.4f);
        Assert.True(source.IsPlaying);
        app.Run(0.2f);
        Assert.False(source.IsPlaying);

        // The sound starts after 2 seconds and would end at 3, so it still plays at 2.9. Looping
        // until 7.95 brings it to 5.95 seconds of sound, just before the end of its sixth round.
        // Without the loop it ends within the next 0.1.
        source.PlayLater(2);
        app.Run(2.9f);
        Assert.True(source.IsPlaying);
        source.Loops = true;
        app.Run(5.05f);
        source.Loops = false;
        Assert.True(source.IsPlaying);
        app.Run(0.1f);
        Assert.False(source.IsPlaying);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APausedSoundBeginsAnewAfterAStopOrWithAnotherClip(bool hasOtherClip)
    {
        var source = Play(Clip(Tone(1)));
        app.Run(0.5f);
        source.Pause();
        if (hasOtherClip) source.Clip = Clip(Tone(1));
        else source.Stop();
        source.Play();
        // Had the sound gone on from the middle, 0.5 and 0.9 seconds would be past its end. That
        // it still plays shows that it began anew.
        app.Run(0.9f);
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void AMissingClipIsSilentAndASleepingSourceToo()
    {
        Assert.False(Play(null).IsPlaying);
        var source = Play(Clip(Tone(1)));
        source.PlaysOnWake = true;
        source.Owner.SetActive(false);
        source.Play();
        Assert.False(source.IsPlaying);
        source.Owner.SetActive(true);
        // Play had no effect while the object was inactive; it is PlaysOnWake that starts the
        // sound here.
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void ADelayedSoundComesInTimeAndNotAtAllWhenItIsStopped()
    {
        var source = Play(Clip(Tone(1)));
        source.PlayLater(0.5f);
        // Play had already started this source, so the first 1000 samples are left unchecked. From
        // there up to half a second there must be silence.
        Hear(1000);
        Assert.Equal(0, Hear(Rate / 2 - 1000).Max());
        Assert.InRange(Hear(1000).Max(), 0.4f, 0.6f);
        source.PlayLater(0.5f);
        source.Stop();
        Hear(1000);
        Assert.Equal(0, Hear(Rate).Max());
    }

    [Fact]
    public void ALoopGoesOnWithItsOwnStart()
    {
        // The quiet first quarter is heard only once, the others for ever.
        var quarters = new[] { 0.1f, 0.6f, 0.3f, 0.4f }.Select(volume => Tone(0.2f, volume)).ToArray();
        var music = quarters.SelectMany(samples => samples).ToArray();
        Play(Clip(music, loopStart: quarters[0].Length)).Loops = true;
        foreach (var volume in new[] { 0.1f, 0.6f, 0.3f, 0.4f, 0.6f, 0.3f, 0.4f, 0.6f })
            Assert.Equal(volume, Hear(quarters[0].Length).Max(), 0.02f);
    }

    [Fact]
    public void ALoopDoesNotTickWhereItStartsOver()
    {
        const int period = 120;
        // The last sample is the top of a wave and the loop begins one sample after a top, so the
        // wave runs on without a step: sample 9720 is followed by sample 121.
        var tone = Enumerable.Range(0, 81 * period + 1).Select(i => 0.5f * MathF.Cos(i * MathF.Tau / period)).ToArray();
        Play(Clip(tone, loopStart: period + 1)).Loops = true;
        var heard = Hear(tone.Length + period);
        // The last two periods lie on either side of the seam, 120 samples before it and 120
        // after. Both must follow the wave from its second sample on.
        Assert.All(heard[^(2 * period)..], (sample, i) => Assert.Equal(tone[i + 1], sample, 0.01f));
    }

    [Fact]
    public void NothingClicksWhenItIsCutOffMutedOrGoesOn()
    {
        var source = Play(Clip(Tone(1, 0.5f)));
        var heard = Hear(1010).ToList();
        source.IsMuted = true;
        heard.AddRange(Hear(1000));
        source.IsMuted = false;
        heard.AddRange(Hear(1020));
        source.Pause();
        heard.AddRange(Hear(1000));
        source.Play();
        heard.AddRange(Hear(1000));
        app.SetPaused(true);
        heard.AddRange(Hear(5000));
        Assert.Equal(0, heard[^1]);
        app.SetPaused(false);
        heard.AddRange(Hear(5000));
        Assert.Equal(0.5f, heard[^1000..].Max(), 0.02f);
        // A sine of volume 0.5 moves by at most 0.5 * 0.05 = 0.025 from one sample to the next. A
        // hard cut would exceed 0.05, while the lower bound shows that there was a sound at all.
        Assert.InRange(heard.Zip(heard.Skip(1)).Max(pair => Math.Abs(pair.First - pair.Second)), 0.01f, 0.05f);
    }

    [Fact]
    public void EachEarHearsItsOwnSideAsLoudAsTheSourceIsNow()
    {
        var source = Play(Load(SoundFile.Write(Tone(1, 0.2f), Tone(1, 0.6f))));
        Assert.Equal((0.2f, 0.6f), Loudness());
        source.Volume = 0.5f;
        // A change of volume may take a moment to be heard in full, so these samples are passed
        // over before measuring.
        Hear(1000);
        Assert.Equal((0.1f, 0.3f), Loudness());

        (float Left, float Right) Loudness()
        {
            var stereo = new float[2000];
            app.Get<AudioMixer>().Mix(stereo);
            // Left and right samples alternate, so an even index belongs to the left ear. Rounding
            // to one decimal hides small losses of the encoding.
            var ears = stereo.Index().ToLookup(sample => sample.Index % 2, sample => sample.Item);
            return (MathF.Round(ears[0].Max(), 1), MathF.Round(ears[1].Max(), 1));
        }
    }

    [Theory]
    [InlineData(0.2f, false, 0.1f)]
    [InlineData(1, true, 0)]
    public void ASoundBeginsAsLoudAsItsSourceIs(float volume, bool isMuted, float loudness)
    {
        var source = Play(Clip(Tone(1, 0.5f)));
        (source.Volume, source.IsMuted) = (volume, isMuted);
        // The new start must have its loudness at once. The 100 samples heard are too few to hide
        // a glide from the old volume, yet long enough to hold a peak of the tone.
        source.Play();
        Assert.Equal(loudness, Hear(100).Max(), 0.02f);
    }

    [Fact]
    public void MusicFadesOutInItsTimeAndComesBackTheSameWay()
    {
        var source = Play(Clip(Tone(3, 0.5f)));
        source.FadeTime = 0.5f;
        source.Play();
        Hear(1000);
        app.Run(0.1f);
        source.Pause();
        // A quarter of a second is half the fade time, so half of 0.5 is left; another quarter
        // brings silence. Coming back passes the same middle.
        Hear(Rate / 4);
        Assert.Equal(0.25f, Hear(500).Max(), 0.02f);
        Hear(Rate / 4);
        Assert.Equal(0, Hear(500).Max());
        source.Play();
        Hear(Rate / 4);
        Assert.Equal(0.25f, Hear(500).Max(), 0.02f);
    }

    [Fact]
    public void AMouthFollowsTheLatestSamples()
    {
        var tone = Tone(1);
        var source = Play(Clip(tone));
        app.Run(0.5f);
        var samples = new float[128];
        source.GetOutput(samples);
        // The source has played since time zero, so the clock gives the position of its latest
        // sample. The tolerance of 0.03 leaves room for being one sample off, which makes at most
        // 0.025.
        var end = (int)(app.Clock.RealTime * Rate);
        Assert.All(tone[(end - samples.Length)..end].Zip(samples), pair => Assert.Equal(pair.First, pair.Second, 0.03f));
        source.IsMuted = true;
        source.GetOutput(samples);
        Assert.All(samples, sample => Assert.Equal(0, sample));
    }

    [Fact]
    public void AmongVeryManySoundsTheNewestAndTheMusicAreHeard()
    {
        var silence = Clip(new float[Rate]);
        // The looping tone stands for the music. It must outlast a hundred later sounds and add to
        // the newest one: 0.1 + 0.4 = 0.5.
        Play(Clip(Tone(1, 0.1f))).Loops = true;
        for (var i = 0; i < 100; i++) Play(silence);
        Play(Clip(Tone(1, 0.4f)));
        Assert.Equal(0.5f, Hear(1000).Max(), 0.02f);

        Play(Clip(Tone(1, 0.4f)));
        Assert.Equal(0.87f, Hear(1000).Max(), 0.02f);
        for (var i = 0; i < 40; i++) Play(Clip(Tone(1, 1)));
        // Forty tones at full volume would add up to far more than 1, but the mix must stay within
        // it.
        Assert.InRange(Hear(2000).Max(), 0.9f, 1);
    }

    [Fact]
    public void PlayingAllocatesNothing()
    {
        for (var i = 0; i < 20; i++) Play(Clip(Tone(1))).Loops = true;
        var stereo = new float[2048];
        var mixer = app.Get<AudioMixer>();
        // One mix beforehand keeps the work of the first call out of the measurement.
        mixer.Mix(stereo);
        Memory.AssertCostsNone(() =>
        {
            for (var i = 0; i < 100; i++) mixer.Mix(stereo);
        });
    }

    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    [InlineData(2000)]
    public void ADamagedFileIsNamedOnceInTheLog(int length)
    {
        Assert.Null(Load(SoundFile.Write(Tone(1), Tone(1))[..length]));
        // A second request for the same damaged clip must fail without another line in the log.
        Assert.Null(Resources.Load<AudioClip>("Sound/Bell"));
        Assert.Contains("Sound/Bell.qoa", Assert.Single(app.Log.Lines).Text);
    }

    /// <param name="place">Where a byte of the file is not as it should be.</param>
    [Theory]
    [InlineData(0, 0, "no sound")]
    [InlineData(8, 3, "3 channels")]
    [InlineData(10, 0, "samples a second")]
    public void AFileOfAnotherKindIsNamedWithItsReason(int place, byte value, string reason)
    {
        // Byte 8 holds the number of channels and byte 10 belongs to the sample rate, as the
        // expected reasons tell.
        var file = SoundFile.Write(Tone(1), Tone(1));
        file[place] = value;
        Assert.Null(Load(file));
        Assert.Contains(reason, Assert.Single(app.Log.Lines).Text);
    }

    [Fact]
    public void ASoundWithoutSamplesIsDamagedToo()
    {
        var file = SoundFile.Write(Tone(1), Tone(1));
        // Clears the number of samples and leaves the sound data in place.
        file.AsSpan(4, 4).Clear();
        Assert.Null(Load(file));
        Assert.Single(app.Log.Lines);
    }

    [Theory]
    [InlineData(2, 0.5f)]
    [InlineData(-1, 0)]
    public void ASourceIsNeverLouderThanItsClip(float volume, float loudness)
    {
        // Volumes outside 0 to 1 act like the nearer end: 2 leaves the clip at 0.5, and -1
        // silences it.
        var source = Play(Clip(Tone(1, 0.5f)));
        source.Volume = volume;
        source.Play();
        Assert.Equal(loudness, Hear(1000).Max(), 0.02f);
    }

    [Fact]
    public void WhatIsTooLoudForAFileIsCutOffAndDoesNotCrackle()
    {
        Play(Clip(Tone(1, 1.5f)));
        var heard = Hear(5000);
        // A sine of 1.5 moves by at most 0.075 a sample. Were the samples beyond 1 to wrap around
        // instead of being cut off, neighbors would jump by nearly 2.
        Assert.InRange(heard.Zip(heard.Skip(1)).Max(pair => Math.Abs(pair.First - pair.Second)), 0.01f, 0.1f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(9600)]
    [InlineData(20_000)]
    public void ALoopWithoutAStartOfItsOwnBeginsAnew(int loopStart)
    {
        // At 48,000 samples a second the clip has 9600, so the starts tried are none, the very end
        // and one beyond it. Each of them must loop from the first sample.
        Play(Clip([.. Tone(0.1f, 0.2f), .. Tone(0.1f, 0.6f)], loopStart)).Loops = true;
        foreach (var volume in new[] { 0.2f, 0.6f, 0.2f, 0.6f }) Assert.Equal(volume, Hear(Rate / 10).Max(), 0.02f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1000)]
    public void TheMixerDoesNotKeepAStoppedSound(int samplesHeard)
    {
        var bytes = PlayAndStop(samplesHeard);
        // A sound that was already heard needs some more mixing after its stop before the mixer
        // lets go of it.
        if (samplesHeard > 0) Hear(1000);
        app.Frames(2);
        GC.Collect();
        Assert.False(bytes.IsAlive);
    }

    /// <summary>
    /// Kept out of line so that its locals, which refer to the bytes, are gone when it returns.
    /// Inlined, they could keep the array alive through the collection.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference PlayAndStop(int samplesHeard)
    {
        var file = new MemoryStream();
        BundleFile.Write(file, [("Sound/Bell.qoa", SoundFile.Write(Tone(1), Tone(1)))]);
        var bytes = file.ToArray();
        var bundle = Bundle.Open(bytes, "bells")!;
        var source = Play(Resources.Load<AudioClip>("Sound/Bell"));
        Hear(samplesHeard);
        source.Stop();
        // The source itself lives on in the world, so it must give up the clip for the bytes to
        // become free.
        source.Clip = null;
        bundle.Close();
        return new WeakReference(bytes);
    }

    /// <summary>
    /// A step of 0.05 makes one wave about 126 samples long with its first peak near sample 31, so
    /// even a short stretch holds the full volume.
    /// </summary>
    private static float[] Tone(float seconds, float volume = 0.5f) =>
        [.. Enumerable.Range(0, (int)(seconds * Rate)).Select(i => volume * MathF.Sin(i * 0.05f))];

    /// <summary>
    /// Both ears get the same samples, so listening to the left one is enough.
    /// </summary>
    private static AudioClip Clip(float[] samples, int loopStart = 0) => Load(SoundFile.Write(samples, samples, loopStart))!;

    private static AudioClip? Load(byte[] file)
    {
        var bundle = new MemoryStream();
        BundleFile.Write(bundle, [("Sound/Bell.qoa", file)]);
        // Each call opens another bundle with the same path inside, and the newest must answer.
        // Tests that play several tones of different volume depend on this.
        Bundle.Open(bundle.ToArray(), "bells");
        return Resources.Load<AudioClip>("Sound/Bell");
    }

    private static AudioSource Play(AudioClip? clip)
    {
        var source = new SceneObject("Bell").Add<AudioSource>();
        source.Clip = clip;
        source.Play();
        return source;
    }

    /// <summary>What comes to the left ear.</summary>
    private float[] Hear(int samples)
    {
        var stereo = new float[samples * 2];
        app.Get<AudioMixer>().Mix(stereo);
        return [.. stereo.Where((_, index) => index % 2 == 0)];
    }
}
