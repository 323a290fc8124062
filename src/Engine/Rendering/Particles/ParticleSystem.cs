using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Throws out small pictures: sparks, confetti, steam. It starts with its object, and again whenever that is shown; it is as
/// large as its object is scaled. When the last picture is gone, every component beside it that has a method
/// "OnParticleSystemStopped" hears of it, once. Pairs of numbers are the least and the most.
/// </summary>
public sealed partial class ParticleSystem : FlatRenderer
{
    private const string StoppedMethod = "OnParticleSystemStopped";

    public bool PlaysOnStart = true;

    /// <summary>Goes on until it is stopped.</summary>
    public bool IsLooping = true;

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
    public Vector2 Speed = new(100, 100);

    /// <summary>How far its way may lean to any side, in degrees.</summary>
    public float Spread = 20;

    /// <summary>The box around the object in which pictures begin.</summary>
    public Vector3 Area;

    public Vector2 Size = new(20, 20);

    public Vector2 Angle;

    /// <summary>Degrees a second.</summary>
    public Vector2 Spin;

    /// <summary>What pulls at the pictures: their speed changes by this much a second.</summary>
    public Vector3 Pull;

    /// <summary>The part of its speed that a picture loses a second.</summary>
    public float Drag;

    /// <summary>Its colour from the beginning to the end of its life.</summary>
    public Color StartColor = Color.White;
    public Color EndColor = Color.White;

    /// <summary>Its size and its opacity over its life, 0 to 1.</summary>
    public Curve? Growth;
    public Curve Fade = new(new CurveKey(0, 0), new CurveKey(0.15f, 1), new CurveKey(0.6f, 1), new CurveKey(1, 0));

    /// <summary>One of these for each picture; a soft dot when there are none.</summary>
    public List<Sprite> Sprites = [];

    private readonly List<Particle> particles = [];
    private float time;
    private float due;
    private bool isThrowing;

    /// <summary>True until the last picture is gone.</summary>
    public bool IsPlaying { get; private set; }

    public int Count => particles.Count;

    /// <summary>Starts from the beginning, with all effects below.</summary>
    public void Play()
    {
        foreach (var effect in Owner.GetAllBelow<ParticleSystem>()) effect.Begin();
    }

    /// <summary>Throws no more, with all effects below; what flies may end its way unless it is to vanish.</summary>
    public void Stop(bool clears = false)
    {
        foreach (var effect in Owner.GetAllBelow<ParticleSystem>())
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
        particles.Clear();
        (time, due) = (0, 0);
        isThrowing = IsPlaying = true;
        AddSome(Burst);
    }

    private void Throw(float seconds)
    {
        time += seconds;
        due += Rate * seconds;
        AddSome((int)due);
        due -= (int)due;
        if (time < Duration) return;

        time -= Duration;
        if (IsLooping) AddSome(Burst);
        else isThrowing = false;
    }

    private void AddSome(int count)
    {
        for (; count > 0 && particles.Count < MostPictures; count--) particles.Add(NewParticle());
    }

    private Particle NewParticle()
    {
        var lean = Between(new Vector2(-Spread, Spread)) * Angles.ToRadians;
        var around = Between(new Vector2(0, MathF.PI));
        // On a canvas nothing flies out of the picture's plane.
        if (Owner.Rect is not null || Owner.Parent?.Rect is not null) around = 0;
        var way = new Vector3(MathF.Sin(lean) * MathF.Cos(around), MathF.Cos(lean), MathF.Sin(lean) * MathF.Sin(around));
        var start = new Vector3(Random.Shared.NextSingle() - 0.5f, Random.Shared.NextSingle() - 0.5f, Random.Shared.NextSingle() - 0.5f) * Area;
        return new Particle(
            start, way * Between(Speed), Between(Size), Between(Angle), Between(Spin), Math.Max(Between(Life), 0.01f),
            Sprites.Count == 0 ? -1 : Random.Shared.Next(Sprites.Count));
    }

    private static float Between(Vector2 range) => range.X + (range.Y - range.X) * Random.Shared.NextSingle();

    private void Move(float seconds)
    {
        var kept = 0;
        var slowing = MathF.Pow(1 - Math.Clamp(Drag, 0, 1), seconds);
        for (var i = 0; i < particles.Count; i++)
        {
            var particle = particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life) continue;
            particle.Speed = particle.Speed * slowing + Pull * seconds;
            particle.Position += particle.Speed * seconds;
            particle.Angle += particle.Spin * seconds;
            particles[kept++] = particle;
        }

        particles.RemoveRange(kept, particles.Count - kept);
    }
}
