using System.Numerics;

namespace Brenvale.Engine;

/// <summary>One small picture on its way, in the space of the effect that threw it.</summary>
internal record struct Particle(Vector3 Position, Vector3 Speed, float Size, float Angle, float Spin, float Life, int Picture)
{
    public float Age;

    /// <summary>The part of its life that has passed.</summary>
    public readonly float Progress => Age / Life;
}
