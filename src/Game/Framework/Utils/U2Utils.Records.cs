using System.Numerics;

namespace Brenvale.Game.Framework;

/// <summary>Converts positions and rotations to and from their saved form.</summary>
public static partial class U2Utils
{
    /// <summary>A point whose fields are written by name.</summary>
    public sealed class Vector3Obj
    {
        public double x;
        public double y;
        public double z;

        public void SetVector(Vector3 vector) => (x, y, z) = (vector.X, vector.Y, vector.Z);

        public Vector3 GetVector() => new((float)x, (float)y, (float)z);
    }

    /// <summary>A rotation whose fields are written by name.</summary>
    public sealed class QuaternionObj
    {
        public double x;
        public double y;
        public double z;
        public double w;
    }
}
