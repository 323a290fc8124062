/*
 * Captures position, rotation and world scale with Of; ApplyTo writes them back and must run after
 * the new parent is set, because it derives the local scale from that parent.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>An object's place in the world, to be restored below another parent.</summary>
internal readonly record struct WorldPlacement(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static WorldPlacement Of(SceneObject item) => new(item.Position, item.Rotation, item.WorldScale);

    public void ApplyTo(SceneObject item)
    {
        item.Position = Position;
        item.Rotation = Rotation;
        var above = item.Parent?.WorldScale ?? Vector3.One;
        item.LocalScale = new Vector3(Ratio(Scale.X, above.X), Ratio(Scale.Y, above.Y), Ratio(Scale.Z, above.Z));
    }

    /// <summary>
    /// World scale 6 under a parent of 2 gives 3; a parent flattened to 0 gives 0 instead of
    /// infinity or NaN.
    /// </summary>
    private static float Ratio(float scale, float above) => above == 0 ? 0 : scale / above;
}
