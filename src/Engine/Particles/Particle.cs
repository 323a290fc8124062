using System.Numerics;

namespace Brenvale.Engine;

/// <summary>One particle, in the space of its effect.</summary>
internal record struct Particle
{
    public Vector3 Position;
    public Vector3 Speed;
    public float Size;
    public float Age;
    public float Life;

    /// <summary>How it lies on the screen, and how far it is turned over like a leaf; in degrees.</summary>
    public float Angle;
    public float Lean;
    public float Spin;
    public float Tumble;
    public Color Color;
    public int Picture;

    /// <summary>The part of its life that has passed.</summary>
    public readonly float Progress => Age / Life;

    /// <param name="slowing">What is left of its speed after this time.</param>
    public void Move(float seconds, float slowing, Vector3 pull)
    {
        Age += seconds;
        Speed = Speed * slowing + pull * seconds;
        Position += Speed * seconds;
        Angle += Spin * seconds;
        Lean += Tumble * seconds;
    }
}
