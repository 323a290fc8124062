using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Where the object of a track stands at one moment, and what it looks at.</summary>
[Data]
public sealed class TimelineKey
{
    public float Time;
    public Vector3 Position;
    public Vector3 LookAt;
}
