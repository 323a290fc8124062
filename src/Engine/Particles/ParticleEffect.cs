using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Throws out small pictures: sparks, confetti, steam. It starts with its object, and again whenever that is shown; it is as
/// large as its object is scaled. When the last picture is gone, every component beside it that has a method
/// "OnParticleSystemStopped" is notified, once. Pairs of numbers are the least and the most.
/// </summary>
public sealed partial class ParticleEffect : FlatRenderer
{
    private const string StoppedMethod = "OnParticleSystemStopped";

    public bool PlaysOnStart = true;

    /// <summary>Goes on until it is stopped.</summary>
    public bool IsLooping = true;

    /// <summary>Seconds until it begins.</summary>
    public float Delay;

    /// <summary>How long it throws, in seconds; a looping one starts over then.</summary>
    public float Duration = 1;

    /// <summary>Pictures thrown a second.</summary>
    public float Rate = 10;

    /// <summary>Pictures thrown at once at the beginning.</summary>
    public int Burst;

    public int MostPictures = 200;

    /// <summary>How long a picture lives, in seconds.</summary>
    public Vector2 Life = Vector2.One;

    /// <summary>How fast it leaves, upward on the object.</summary>
    public Vector2 Speed = Vector2.One;

    /// <summary>How far its way may lean to any side, in degrees; 180 is all around.</summary>
    public float Spread = 20;

    /// <summary>The box around the object in which pictures begin.</summary>
    public Vector3 Area;

    /// <summary>How far ahead on its way a picture begins: with all ways open, a ring or a ball.</summary>
    public Vector2 Radius;

    public Vector2 PictureSize = new(0.2f, 0.2f);

    public Vector2 Angle;

    /// <summary>Degrees a second: around on the screen, and over and over as paper falls.</summary>
    public Vector2 Spin;
    public Vector2 Tumble;

    /// <summary>Stretches a picture along its way, by what it flies in so many seconds.</summary>
    public float Trail;

    /// <summary>What pulls at the pictures: their speed changes by this much a second.</summary>
    public Vector3 Pull;

    /// <summary>The part of its speed that a picture loses a second.</summary>
    public float Drag;

    /// <summary>Each picture takes one of these.</summary>
    public List<Color> Colors = [];

    /// <summary>The colour at the end of its life, if that is another one.</summary>
    public Color? EndColor;

    /// <summary>Its size and its opacity over its life, 0 to 1.</summary>
    public Curve? Growth;
    public Curve Fade = new(new CurveKey(0, 0), new CurveKey(0.1f, 1), new CurveKey(0.6f, 1), new CurveKey(1, 0));

    /// <summary>Each picture shows one of these; a soft dot when there are none.</summary>
    public List<Sprite> Sprites = [];

    /// <summary>Shows the sprites one after the other over its life instead.</summary>
    public bool IsFilm;

    private readonly List<Particle> particles = [];
    private float time;
    private float due;
    private bool isThrowing;
    private bool isFlat;

    /// <summary>True until the last picture is gone.</summary>
    public bool IsPlaying { get; private set; }

    public int Count => particles.Count;

    /// <summary>Starts from the beginning, with all effects below.</summary>
    public void Play()
    {
        foreach (var effect in Owner.GetAllBelow<ParticleEffect>()) effect.Begin();
    }

    /// <summary>Throws no more, with all effects below; what flies may end its way unless it is to vanish.</summary>
    public void Stop(bool clears = false)
    {
        foreach (var effect in Owner.GetAllBelow<ParticleEffect>())
        {
            effect.isThrowing = false;
            if (clears) effect.particles.Clear();
        }
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysOnStart) Begin();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        particles.Clear();
        isThrowing = IsPlaying = false;
    }

    protected internal override void OnFrame()
    {
        if (!IsPlaying) return;
        var seconds = App.Current.Clock.FrameTime;
        Move(seconds);
        if (isThrowing) Throw(seconds);
        if (isThrowing || particles.Count > 0) return;

        IsPlaying = false;
        Owner.Call(StoppedMethod);
    }

    private void Begin()
    {
        if (!IsRunning) return;
        particles.Clear();
        (time, due) = (-Delay, 0);
        isThrowing = IsPlaying = true;
        // On a canvas nothing flies out of the picture's plane.
        isFlat = ScenePainter.IsInCanvas(Owner);
        if (Delay <= 0) Add(Burst, 0);
    }
}
