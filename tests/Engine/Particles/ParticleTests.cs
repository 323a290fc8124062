/*
 * Moves particle effects forward in steps of a fixed length and checks how many particles there
 * are, where they are and what mesh they make. NewEffect builds a small effect that throws 5
 * particles at once, each living one second, and starts as its object is switched on. Tests change
 * some values and mostly call Play, which starts over and drops the particles thrown before. The
 * app is made before the effects, and time passes only when a test steps it.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Particles;

public sealed class ParticleTests : IDisposable
{
    private const float Frame = 0.1f;
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void AnEffectThatEndsSaysSoOnce()
    {
        var effect = NewEffect();
        var ear = effect.Owner.Add<Ear>();
        Step(3);
        Assert.Equal(5, effect.Count);
        // By now 1.3 seconds have passed: the particles lived for one, so the effect is empty and
        // has said so once.
        Step(10);
        Assert.Equal((0, 1), (effect.Count, ear.Stops));
        Step(10);
        Assert.Equal(1, ear.Stops);

        effect.Play();
        Step(13);
        Assert.Equal(2, ear.Stops);
    }

    [Fact]
    public void ShownAgainItStartsFromTheBeginning()
    {
        var effect = NewEffect();
        Step(8);
        effect.Owner.SetActive(false);
        Assert.Equal(0, effect.Count);
        effect.Owner.SetActive(true);
        // The new burst is there without a step, and the old particles, 0.8 seconds old, are not
        // added to it.
        Assert.Equal(5, effect.Count);
    }

    [Fact]
    public void StoppingHoldsForAllEffectsBelowAndWhatFliesEndsItsWay()
    {
        var effect = NewEffect();
        effect.IsLooping = true;
        effect.Rate = 20;
        var below = NewEffect(effect.Owner);
        below.IsLooping = true;
        Step(20);
        Assert.True(effect.Count > 15);
        effect.Stop();
        // Stop only ends the throwing. The effect counts as playing until its last particle has
        // lived its second, which the ten steps below cover.
        Assert.True(effect.IsPlaying && effect.Count > 15);
        Step(10);
        Assert.False(effect.IsPlaying || below.IsPlaying);

        effect.Play();
        effect.Stop(clears: true);
        Assert.Equal((0, 0), (effect.Count, below.Count));
    }

    [Fact]
    public void WhereAnEffectWaitsThoseBelowItDoToo()
    {
        var effect = NewEffect();
        var below = NewEffect(effect.Owner);
        effect.Owner.SetActive(false);
        // The effect below keeps its own wish to play on start, but must wait for the one above.
        effect.PlaysOnStart = false;
        effect.Owner.SetActive(true);
        Step(1);
        Assert.Equal((0, 0), (effect.Count, below.Count));

        effect.Play();
        Step(1);
        Assert.Equal((5, 5), (effect.Count, below.Count));
    }

    [Fact]
    public void ASlowFrameThrowsAsMuchAsManyQuickOnes()
    {
        var effect = NewEffect();
        effect.Delay = 0.35f;
        effect.Rate = 100;
        effect.Duration = 0.2f;
        effect.Life = new Vector2(10);
        effect.Play();
        app.Step(0.3f);
        Assert.Equal(0, effect.Count);
        app.Step(0.3f);
        // The delay ends at 0.35, and of the 0.25 seconds left only the duration of 0.2 counts:
        // 100 * 0.2 and the burst of 5 make 25.
        Assert.InRange(effect.Count, 24, 25);

        (effect.Delay, effect.IsLooping) = (0, true);
        effect.Play();
        app.Step(0.3f);
        app.Step(0.3f);
        // In 0.6 seconds the rate gives 60, and bursts at 0, 0.2, 0.4 and 0.6 give 20 more. The
        // lower limit leaves room for rounding.
        Assert.InRange(effect.Count, 78, 80);
    }

    [Fact]
    public void SparksRiseFallAndSlowDown()
    {
        var effect = NewEffect();
        effect.Pull = new Vector3(0, -20, 0);
        Step(4);
        var risen = effect.Bounds.Centre.Y;
        Step(4);
        // With speed 10 and pull -20 the height is 10t - 10t²: about 2.4 after 0.4 seconds and 1.6
        // after 0.8, with the top in between.
        Assert.InRange(risen, 1, 4);
        Assert.True(effect.Bounds.Centre.Y < risen);
    }

    [Fact]
    public void ParticlesHaveAllTheGivenColorsAndPictures()
    {
        var effect = NewEffect();
        effect.Colors = [new Color(1, 0, 0), new Color(0, 0, 1)];
        // Each picture has its own texture, so the textures in the mesh tell which pictures were
        // used.
        effect.Sprites = [new Sprite(new Texture(8, 8)), new Sprite(new Texture(8, 8))];
        var mesh = DrawMany(effect);
        Assert.Equal(2, mesh.Vertices.Select(corner => corner.Color).Distinct().Count());
        Assert.Equal(2, mesh.Parts.Select(part => part.Texture).Distinct().Count());
    }

    [Fact]
    public void ATumblingParticleCanBeSeenEvenFromItsEdgeAndIsLightOnBothSides()
    {
        var effect = NewEffect();
        effect.Tumble = Vector2.One;
        var corners = DrawMany(effect).Vertices;
        // Four corners make one particle, and the first two span one side. Seen from the edge it
        // must keep a tenth of its full size.
        for (var i = 0; i < corners.Count; i += 4)
        {
            var height = Vector3.Distance(corners[i].Position, corners[i + 1].Position);
            Assert.InRange(height / effect.PictureSize.X, 0.1f, 1.01f);
            Assert.InRange(corners[i].Color.R, 0.6f, 1);
        }
    }

    [Fact]
    public void InACanvasNothingLeavesThePicture()
    {
        var effect = NewEffect(new SceneObject("Canvas").Add<Canvas>().Owner);
        (effect.Spread, effect.Area, effect.Burst) = (180, Vector3.One, 50);
        effect.Play();
        Step(3);
        // Particles are thrown in all directions, yet the depth is only the margin of one picture
        // size, so none left the plane. The width shows that they did fly.
        Assert.Equal(effect.LocalBounds.Extents.Z, effect.PictureSize.X);
        Assert.True(effect.LocalBounds.Extents.X > 2);
    }

    [Fact]
    public void AnEffectWithoutADurationGoesOnAllTheSame()
    {
        var effect = NewEffect();
        (effect.IsLooping, effect.Duration, effect.Burst, effect.Rate, effect.Life) = (true, 0, 0, 10, new Vector2(10));
        // A round of no length must neither stall nor end the effect: 2 seconds at a rate of 10
        // give about 20, and none dies in that time.
        effect.Play();
        Step(20);
        Assert.InRange(effect.Count, 18, 21);
    }

    [Fact]
    public void TheStrongestDragStopsAParticleWhereItIs()
    {
        var effect = NewEffect();
        effect.Drag = 1.5f;
        effect.Play();
        Step(1);
        var place = effect.Bounds;
        Step(3);
        Assert.Equal(place, effect.Bounds);
        // Equals takes one NaN for another, so equal bounds alone would not prove that the drag
        // beyond its limit gave real numbers.
        Assert.True(float.IsFinite(place.Centre.Y));
    }

    [Fact]
    public void AHiddenEffectIsNotStartedWithTheOneAboveIt()
    {
        var effect = NewEffect();
        var below = NewEffect(effect.Owner);
        below.Owner.SetActive(false);
        effect.Play();
        // The count is 5 and not 10, as Play drops the burst from when the object was switched on.
        Assert.Equal((5, 0, false), (effect.Count, below.Count, below.IsPlaying));
    }

    [Fact]
    public void AnEffectThatGoesOnAllocatesNothing()
    {
        var effect = NewEffect();
        (effect.IsLooping, effect.Rate) = (true, 500);
        // The effect first runs for three seconds, so that its stores have grown to their full
        // size before the measuring.
        Step(30);
        Memory.AssertCostsNone(() => Step(30));
    }

    [Fact]
    public void TheSeedRepeatsParticlesWhichTakeNoNumbersFromTheGame()
    {
        var first = PlaySeeded(7);
        Assert.Equal(first, PlaySeeded(7));
        Assert.NotEqual(first.Bounds, PlaySeeded(8).Bounds);
        // The game's first number is that of a fresh generator with the same seed, so the
        // particles took none from it.
        Assert.Equal(new Rng(7).Range(0, 1000), first.NumberOfGame);
    }

    [Theory]
    [InlineData(500, 0, 180, 0)]
    [InlineData(-5, 0, 0, 0)]
    [InlineData(90, 3, 90, 1)]
    [InlineData(90, -1, 90, 0)]
    public void ANumberBeyondItsLimitCountsAsTheLimit(float spread, float drag, float spreadMeant, float dragMeant) =>
        Assert.Equal(PlaySeeded(7, spreadMeant, dragMeant), PlaySeeded(7, spread, drag));

    private static (Box3 Bounds, int NumberOfGame) PlaySeeded(int seed, float spread = 180, float drag = 0)
    {
        // NewEffect is not told which app to use, so the seeded one must be made before it.
        using var seeded = new App(new AppOptions { Seed = seed });
        var effect = NewEffect();
        (effect.Spread, effect.Drag) = (spread, drag);
        effect.Play();
        seeded.Step(Frame);
        return (effect.Bounds, seeded.Rng.Range(0, 1000));
    }

    private static UiMesh DrawMany(ParticleEffect effect)
    {
        effect.Burst = 100;
        effect.Play();
        return effect.CurrentMesh(new SceneObject("Camera") { LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>());
    }

    private static ParticleEffect NewEffect(SceneObject? parent = null)
    {
        var item = new SceneObject("Sparks", parent);
        // Switched off while it is set up, the effect does not start with its default values.
        item.SetActive(false);
        var effect = item.Add<ParticleEffect>();
        effect.IsLooping = false;
        effect.Rate = 0;
        effect.Burst = 5;
        effect.Duration = 0.2f;
        (effect.Speed, effect.Life, effect.Spread) = (new Vector2(10), Vector2.One, 0);
        item.SetActive(true);
        return effect;
    }

    private void Step(int frames)
    {
        for (var i = 0; i < frames; i++) app.Step(Frame);
    }

    /// <summary>
    /// No interface or override binds the method: the effect finds it by its name.
    /// </summary>
    private sealed class Ear : Component
    {
        public int Stops { get; private set; }

        public void OnParticleSystemStopped() => Stops++;
    }
}
