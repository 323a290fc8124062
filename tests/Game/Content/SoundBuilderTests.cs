/*
 * Checks that scores in XML are turned into sound files with the right tones, and that mistakes
 * and outdated files are dealt with. The constructor writes the instruments, a test adds its score
 * with Write, and Build runs SoundBuilder and starts an App on the output. Hear then plays a clip
 * through the app's mixer into an array, in which PitchIn measures the pitch between two times in
 * seconds.
 */
using Brenvale.ContentBuilder;
using Brenvale.ContentBuilder.Sounds;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Content;

public sealed class SoundBuilderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("sounds-").FullName;
    private readonly List<ContentProblem> problems = [];

    public SoundBuilderTests() => Write("instruments.xml", """
        <instruments>
          <instrument id="fork"><bar decays="3"/></instrument>
          <instrument id="pipe"><breath overtones="1" attack="0.01" release="0.01" sustain="1"/></instrument>
        </instruments>
        """);

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void AScoreIsPlayedAsItIsWritten()
    {
        // At tempo 120 a beat lasts 0.5 s, so a unit of 0.5 is 0.25 s. The a4 sounds until 0.5 s
        // because the dash holds it, the point is silent until 0.75 s, and a5 fills the rest.
        Write("Effect/call.xml", "<sound tempo='120' room='0'><part play='pipe' unit='0.5'>a4 - . a5</part></sound>");
        using var app = Build();
        var heard = Hear(app, Resources.Load<AudioClip>("Sound/Effect/call")!, 1);
        Assert.Equal(440, PitchIn(heard, 0.1, 0.4), 5f);
        Assert.True(heard[Samples(0.6)..Samples(0.7)].Max() < 0.001f);
        Assert.Equal(880, PitchIn(heard, 0.8, 0.95), 10f);
    }

    [Fact]
    public void TonesBetweenSlashesMakeVariantsOfASound()
    {
        // The slash gives two files: call plays a4 a4 and call2 plays a5 a4, since a tone without
        // a slash is the same in both.
        Write("Effect/call.xml", "<sound room='0'><part play='pipe' unit='0.5'>a4/a5 a4</part></sound>");
        using (var app = Build())
        {
            Assert.Equal(440, PitchIn(Hear(app, Resources.Load<AudioClip>("Sound/Effect/call")!, 1), 0.1, 0.4), 5f);
            var second = Hear(app, Resources.Load<AudioClip>("Sound/Effect/call2")!, 1);
            Assert.Equal(880, PitchIn(second, 0.1, 0.4), 10f);
            Assert.Equal(440, PitchIn(second, 0.6, 0.9), 5f);
        }

        // This score has one variant only, so call2 from the build before must be removed.
        Write("Effect/call.xml", "<sound><part play='pipe'>a4</part></sound>");
        Build().Dispose();
        Assert.False(File.Exists(Path.Combine(folder, "out/Sound/Effect/call2.qoa")));
    }

    [Fact]
    public void MusicFollowsItsHarmonyAndGoesRoundWithoutASeam()
    {
        // Each bar lasts 1 s, so one turn of the form takes 2 s. Tone 0 over F/A is a4 with 440
        // Hz, and tone 1 over C7 is the b flat above it with 466 Hz.
        Write("music/Hall.xml", """
            <music tempo="60" bar="1" form="a b" room="0.3">
              <chords in="a">F/A</chords>
              <chords in="b">C7</chords>
              <part play="fork" from="a4" in="a">0</part>
              <part play="fork" from="a4" in="b">1</part>
            </music>
            """);
        using var app = Build();
        var clip = Bundle.Open(Path.Combine(folder, "out/bundles/hall"))!.Load<AudioClip>("hall")!;
        var heard = Hear(app, clip, (float)clip.Length + 2);
        Assert.Equal(440, PitchIn(heard, 0.1, 0.2), 5f);
        // In 0.05 s one crossing more or less changes the result by 20 Hz, hence the wide
        // tolerance.
        Assert.Equal(466, PitchIn(heard, 1.1, 1.15), 25f);

        // What was heard one turn before the end of the file comes again after it.
        var end = Samples(clip.Length);
        // The range begins 100 samples before the end, so the jump itself is compared. The clip
        // must be longer than one turn, or the second range would begin below 0. That range may
        // stay open, as Zip stops with the shorter one.
        var difference = heard[(end - 100)..(end + 4800)].Zip(heard[(end - 100 - Samples(2))..])
            .Max(pair => Math.Abs(pair.First - pair.Second));
        Assert.True(difference < 0.01f * heard.Max(), $"off by {difference}");
    }

    [Fact]
    public void AToneOfAChordThatIsHeldGoesOnWithTheNextChord()
    {
        // The two chords share a bar of 3 s, so C7 begins at 1.5 s, between the beats at 1 s and 2
        // s.
        Write("music/Hall.xml", """
            <music tempo="60" bar="3" form="a" room="0"><chords>F C7</chords><part play="pipe" from="a4">1 - -</part></music>
            """);
        using var app = Build();
        var heard = Hear(app, Bundle.Open(Path.Combine(folder, "out/bundles/hall"))!.Load<AudioClip>("hall")!, 3);

        // The second chord begins in the middle of a beat, but nobody strikes before the next one.
        Assert.Equal(440, PitchIn(heard, 0.1, 1.9), 5f);
        Assert.Equal(466, PitchIn(heard, 2.1, 2.9), 5f);
    }

    [Theory]
    [InlineData("<sound>\n<part play='gong'>c4</part></sound>",
        "Effect/bad.xml(2): error CONTENT: play=\"gong\" should name an instrument")]
    [InlineData("<sound><part play='fork'>h4</part></sound>", "nobody knows the tone h4")]
    [InlineData("<sound><part play='fork'>c4 | c4 - - -</part></sound>", "bar 1 holds 1 units instead of 4")]
    [InlineData("<sound><part play='fork' volumes='1'>c4</part></sound>", "volumes=\"1\" means nothing to <part>")]
    [InlineData("<music form='a'><chords>Hm</chords></music>", "nobody knows the chord Hm")]
    [InlineData("<music form='a'><part play='fork'>c4</part></music>", "names a, which has no chords")]
    public void AMistakeIsNamedWithItsLine(string score, string message)
    {
        Write("Effect/bad.xml", score);
        using var app = Build();
        Assert.Contains(message, Assert.Single(problems).ToString());
    }

    [Fact]
    public void OnlyWhatChangedIsPlayedAgainAndWhatIsGoneGoes()
    {
        const string Score = "<sound><part play='fork'>c5</part></sound>";
        Write("Effect/one.xml", Score);
        Write("Effect/two.xml", Score);
        Build().Dispose();
        var one = Path.Combine(folder, "out/Sound/Effect/one.qoa");
        // The score of one stays the same, so the second build must leave the time of its file
        // alone.
        var time = File.GetLastWriteTimeUtc(one);
        File.Delete(Path.Combine(folder, "sounds/Effect/two.xml"));
        Build().Dispose();
        Assert.Equal(time, File.GetLastWriteTimeUtc(one));
        Assert.False(File.Exists(Path.Combine(folder, "out/Sound/Effect/two.qoa")));
    }

    private static int Samples(double seconds) => (int)(seconds * AudioMixer.Rate);

    /// <summary>
    /// The clip loops, so a short one is repeated until the time is filled. The mixer's buffer
    /// holds two channels in turn, hence twice the samples, and the even places give back one of
    /// them.
    /// </summary>
    private static float[] Hear(App app, AudioClip clip, float seconds)
    {
        var source = new SceneObject("Ear").Add<AudioSource>();
        (source.Clip, source.Loops) = (clip, true);
        source.Play();
        var stereo = new float[Samples(seconds) * 2];
        app.Get<AudioMixer>().Mix(stereo);
        return [.. stereo.Where((_, index) => index % 2 == 0)];
    }

    /// <summary>How often a second the sound goes up through the middle.</summary>
    private static float PitchIn(float[] sound, double from, double to)
    {
        var part = sound[Samples(from)..Samples(to)];
        // Counts the neighbours that go from below zero to zero or above: 132 of them in 0.3 s
        // make 440 Hz, and silence gives 0.
        return part.Zip(part.Skip(1)).Count(pair => pair.First < 0 && pair.Second >= 0) / (float)(to - from);
    }

    /// <summary>
    /// Mistakes in a score don't stop it: they are added to problems, and the caller still gets an
    /// app to dispose.
    /// </summary>
    private App Build()
    {
        SoundBuilder.Build(folder, Path.Combine(folder, "out"), problems);
        return new App(new AppOptions { ContentFolder = Path.Combine(folder, "out") });
    }

    private void Write(string file, string text)
    {
        var path = Path.Combine(folder, "sounds", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
