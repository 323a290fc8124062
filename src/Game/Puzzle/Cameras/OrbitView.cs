using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Where an orbiting camera stands in relation to its target.</summary>
internal record struct OrbitView(float Distance, float Yaw, float Pitch, Vector3 Pan)
{
    public readonly Quaternion Rotation => Angles.ToRotation(Pitch, Yaw, 0);

    /// <summary>The pose that looks at the target from here.</summary>
    public readonly Pose Around(Vector3 target) => new(target - Vector3.Transform(Vector3.UnitZ, Rotation) * Distance, Rotation);
}
