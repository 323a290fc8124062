using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>A box along the axes that grows around what is added to it. Vectors of four numbers are the fastest.</summary>
internal record struct Box(Vector4 Min, Vector4 Max)
{
    public static readonly Box Empty = new(new Vector4(float.PositiveInfinity), new Vector4(float.NegativeInfinity));

    public readonly float Surface
    {
        get
        {
            var size = Max - Min;
            return size.X * size.Y + size.Y * size.Z + size.Z * size.X;
        }
    }

    public void Add(Vector4 point) => (Min, Max) = (Vector4.MinNative(Min, point), Vector4.MaxNative(Max, point));

    public void Add(in Box other) => (Min, Max) = (Vector4.MinNative(Min, other.Min), Vector4.MaxNative(Max, other.Max));
}
