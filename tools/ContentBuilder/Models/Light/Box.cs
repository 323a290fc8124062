using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>A box along the axes that grows around what is added to it.</summary>
internal record struct Box(Vector3 Min, Vector3 Max)
{
    public static readonly Box Empty = new(new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));

    public readonly float Surface
    {
        get
        {
            var size = Max - Min;
            return size.X * size.Y + size.Y * size.Z + size.Z * size.X;
        }
    }

    public void Add(Vector3 point) => (Min, Max) = (Vector3.MinNative(Min, point), Vector3.MaxNative(Max, point));

    public void Add(in Box other) => (Min, Max) = (Vector3.MinNative(Min, other.Min), Vector3.MaxNative(Max, other.Max));
}
