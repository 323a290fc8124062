using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Emits particles: sparks, confetti, steam. It starts with its object, and again whenever that is shown; it is as
/// large as its object is scaled. When the last particle is gone, every component beside it that has a method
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

    /// <summary>The duration of the emission in seconds; a looping one starts over then.</summary>
    public float Duration = 1;

    /// <summary>Particles emitted per second.</summary>
    public float Rate = 10;

    /// <summary>Particles emitted in a burst at the start.</summary>
    public int Burst;

    public int MostPictures = 200;

    /// <summary>A particle's lifetime in seconds.</summary>
    public Vector2 Life = Vector2.One;

    /// <summary>The start speed, along the object's up axis.</summary>
    public Vector2 Speed = Vector2.One;

    /// <summary>The cone angle of the emission in degrees; 180 is all around.</summary>
    public float Spread = 20;

    /// <summary>The box around the object in which particles spawn.</summary>
    public Vector3 Area;

    /// <summary>The spawn distance along the direction; with a full cone this gives a ring or a sphere.</summary>
    public Vector2 Radius;

    public Vector2 PictureSize = new(0.2f, 0.2f);

    public Vector2 Angle;

    /// <summary>Degrees per second: the spin on the screen, and the tumbling as of falling paper.</summary>
    public Vector2 Spin;
    public Vector2 Tumble;

    /// <summary>Stretches a particle along its velocity, by the distance that it covers in this many seconds.</summary>
    public float Trail;

    /// <summary>The acceleration of the particles.</summary>
    public Vector3 Pull;

    /// <summary>The drag: the fraction of its speed that a particle loses per second.</summary>
    public float Drag;

    /// <summary>Each particle takes one of these.</summary>
    public List<Color> Colors = [];

    /// <summary>The colour at the end of its life, if that is another one.</summary>
    public Color? EndColor;

    /// <summary>Its size and its opacity over its life, 0 to 1.</summary>
    public Curve? Growth;
    public Curve Fade = new(new CurveKey(0, 0), new CurveKey(0.1f, 1), new CurveKey(0.6f, 1), new CurveKey(1, 0));

    /// <summary>Each particle shows one of these; a soft dot when there are none.</summary>
    public List<Sprite> Sprites = [];

    /// <summary>Shows the sprites one after the other over its life instead.</summary>
    public bool IsFilm;

    private readonly List<Particle> particles = [];
    private float time;
    private float due;
    private bool isThrowing;
    private bool isFlat;

    /// <summary>True until the last particle is gone.</summary>
    public bool IsPlaying { get; private set; }

    public int Count => particles.Count;

    /// <summary>Starts from the beginning, with all effects below.</summary>
    public void Play()
    {
        foreach (var effect in Owner.GetAllBelow<ParticleEffect>()) effect.Begin();
    }

    /// <summary>Stops emitting, also in child effects; live particles go on unless they are cleared.</summary>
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
        // Play starts the effects below an effect, too: where it waits for that, they do.
        if (PlaysOnStart && Owner.Parent?.Get<ParticleEffect>() is not { PlaysOnStart: false }) Begin();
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
