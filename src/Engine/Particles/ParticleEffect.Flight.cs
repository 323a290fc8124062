/*
 * Runs the emission clock and the life of each particle. The field time is negative during the
 * delay and then counts the seconds of the current turn, while due holds the fraction of a
 * particle still owed. OnFrame calls Move before Throw, because Add has already advanced the
 * particles it spreads over a step and they must not move twice in a frame.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>Emits and moves the particles.</summary>
public sealed partial class ParticleEffect
{
    /// <summary>
    /// Without this floor, a looping effect with a Duration of 0 would take steps of 0 and Throw
    /// would not end.
    /// </summary>
    private const float ShortestTurn = 0.02f;

    /// <summary>Repeats itself with the application's seed, but takes no numbers from the game's own source.</summary>
    private static readonly AppLocal<Rng> draws = new(() => new Rng(App.Current.Options.Seed));

    private static Rng Draws => draws.Value;

    private static float Between(Vector2 range) => Draws.Range(range.X, range.Y);

    private static float Chance() => Draws.Range(0f, 1f);

    /// <summary>A slow frame may hold the end of the delay, and of several turns.</summary>
    private void Throw(float seconds)
    {
        while (seconds > 0 && isThrowing)
        {
            var isWaiting = time < 0;
            // A step ends at the next boundary at the latest: at time 0.9 of a Duration of 1, a
            // frame of 0.3 is split into 0.1 and 0.2.
            var step = Math.Min(seconds, isWaiting ? -time : Math.Max(Duration, ShortestTurn) - time);
            time += step;
            seconds -= step;
            if (isWaiting)
            {
                if (time >= 0) Add(Burst, seconds);
                continue;
            }

            // Rate 25 over 0.1 seconds makes 2.5: two come out, and the 0.5 left counts towards
            // the next step.
            due += Rate * step;
            Add((int)due, step);
            due -= (int)due;
            if (time < Math.Max(Duration, ShortestTurn)) return;

            time = 0;
            isThrowing = IsLooping;
            if (IsLooping) Add(Burst, seconds);
        }
    }

    /// <param name="seconds">The time over which they came out: the first ones are on their way already.</param>
    private void Add(int count, float seconds)
    {
        var slowing = SlowingIn(seconds);
        // What the limit cuts off is lost, since Throw takes the full count from due.
        for (var i = 0; i < count && particles.Count < MostPictures; i++)
        {
            var particle = NewParticle();
            // Four particles over 0.1 seconds start with ages 0, 0.025, 0.05 and 0.075, so they
            // don't leave in a clump.
            if (i > 0) particle.Move(seconds * i / count, slowing, Pull);
            particles.Add(particle);
        }
    }

    /// <summary>
    /// The order of the draws matters: moving one changes what every later particle gets from the
    /// same seed. The floor under Life keeps Progress from dividing by zero.
    /// </summary>
    private Particle NewParticle()
    {
        var way = NewWay();
        var start = new Vector3(Chance() - 0.5f, Chance() - 0.5f, isFlat ? 0 : Chance() - 0.5f) * Area;
        return new Particle
        {
            Position = start + way * Between(Radius),
            Speed = way * Between(Speed),
            Size = Between(PictureSize),
            Life = Math.Max(Between(Life), 0.01f),
            Angle = Between(Angle),
            Spin = Between(Spin),
            Lean = Tumble == Vector2.Zero ? 0 : Chance() * 360,
            Tumble = Between(Tumble),
            Color = Colors.Count == 0 ? Color.White : Colors[Draws.Range(0, Colors.Count)],
            Picture = Sprites.Count == 0 ? 0 : Draws.Range(0, Sprites.Count),
        };
    }

    private Vector3 NewWay()
    {
        var spread = Math.Clamp(Spread, 0, 180) * Angles.ToRadians;
        if (isFlat)
        {
            var (side, ahead) = MathF.SinCos(spread * (2 * Chance() - 1));
            return new Vector3(side, ahead, 0);
        }

        // A height drawn evenly between cos(spread) and 1 covers the cap of the sphere evenly; at
        // 180 degrees it runs from 1 to -1, the whole sphere.
        var up = 1 - Chance() * (1 - MathF.Cos(spread));
        var (x, z) = MathF.SinCos(2 * MathF.PI * Chance());
        var wide = MathF.Sqrt(Math.Max(1 - up * up, 0));
        return new Vector3(x * wide, up, z * wide);
    }

    /// <summary>
    /// The power makes drag independent of the frame rate: with Drag 0.5, two half seconds keep
    /// 0.71 each, together the 0.5 of a full second.
    /// </summary>
    private float SlowingIn(float seconds) => MathF.Pow(1 - Math.Clamp(Drag, 0, 1), seconds);

    private void Move(float seconds)
    {
        var slowing = SlowingIn(seconds);
        var all = CollectionsMarshal.AsSpan(particles);
        var kept = 0;
        foreach (ref var particle in all)
        {
            particle.Move(seconds, slowing, Pull);
            // Survivors close up in their old order; kept can't overtake the reading position, so
            // no unread particle is overwritten.
            if (particle.Age < particle.Life) all[kept++] = particle;
        }

        CollectionsMarshal.SetCount(particles, kept);
    }
}
