using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Models.Studio;

/// <summary>Where a picture is taken from, without perspective: what is seen of the world, and how large.</summary>
/// <param name="PixelsPerUnit">How many pixels one unit of the world takes.</param>
internal readonly record struct View(Quaternion Rotation, float PixelsPerUnit)
{
    /// <summary>A camera that looks down by some degrees and stands to the front (0), or further round to the left.</summary>
    public static View From(float pitch, float yaw, float pixelsPerUnit) => new(Angles.ToRotation(pitch, yaw, 0), pixelsPerUnit);

    /// <summary>Towards the viewer.</summary>
    public Vector3 Back => Vector3.Transform(-Vector3.UnitZ, Rotation);

    /// <summary>Pixels to the right and down from the world's origin, and the depth away from the viewer.</summary>
    public Vector3 Project(Vector3 point)
    {
        var seen = Vector3.Transform(point, Quaternion.Inverse(Rotation));
        return new Vector3(seen.X * PixelsPerUnit, -seen.Y * PixelsPerUnit, seen.Z);
    }
}
