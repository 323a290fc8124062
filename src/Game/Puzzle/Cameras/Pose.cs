using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A position and a rotation in the world.</summary>
internal readonly record struct Pose(Vector3 Position, Quaternion Rotation)
{
    public static Pose Of(SceneObject item) => new(item.Position, item.Rotation);

    public void ApplyTo(SceneObject item) => (item.Position, item.Rotation) = (Position, Rotation);

    public Vector3 ToLocal(Vector3 world) => Vector3.Transform(world - Position, Quaternion.Inverse(Rotation));

    public Vector3 ToWorld(Vector3 local) => Position + Vector3.Transform(local, Rotation);

    /// <summary>This pose after a turn about the vertical axis through a point.</summary>
    public Pose TurnedAround(Vector3 point, float degrees)
    {
        var turn = Angles.ToRotation(0, degrees, 0);
        return new Pose(point + Vector3.Transform(Position - point, turn), turn * Rotation);
    }
}
