using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>Finds how much light from all around reaches a place between other things.</summary>
internal sealed class SkyLight(TriangleTree around)
{
    /// <summary>What is further away than this takes no light from a place.</summary>
    public const float Reach = 0.45f;

    private const int Rays = 26;
    private const float Far = 10;
    // Light that comes back from the neighbours keeps nooks from going black.
    private const float Depth = 0.85f;
    private const float Lift = 0.0015f;

    // How much of the light from below a table top takes away close above it.
    private const float Table = 0.4f;

    private static readonly Vector3[] Ways = MakeWays();

    /// <summary>What <see cref="At"/> says of a place inside something: nobody ever sees it.</summary>
    public const float Hidden = -1;

    /// <summary>1 for an open place, less for one that little light reaches. Shaders square it.</summary>
    public float At(Vector3 place, Vector3 normal)
    {
        if (IsInside(place, normal)) return Hidden;
        var from = place + normal * Lift;
        var (closed, turn) = (0f, TurnTo(normal));
        foreach (var way in Ways)
        {
            var ray = Vector3.TransformNormal(way, turn);
            var distance = around.Nearest(from, ray, Reach, stopsAtFirst: false, out var isInside);
            var taken = isInside ? 1 : 1 - distance / Reach;
            if (ray.Y < 0 && from.Y >= 0) taken = MathF.Max(taken, (1 + from.Y / ray.Y / Reach) * Table);
            closed += taken;
        }

        return MathF.Sqrt(1 - closed / Rays * Depth);
    }

    /// <summary>Inside a thing, whatever its size, one sees its walls from behind on nearly all sides.</summary>
    public bool IsInside(Vector3 place, Vector3 normal)
    {
        var (open, behind, turn) = (0, 0, TurnTo(normal));
        for (var i = Rays - 1; i > 0 && open < 2; i -= Rays / 5)
        {
            var ray = Vector3.TransformNormal(Ways[i], turn);
            around.Nearest(place + normal * Lift, ray, Far, stopsAtFirst: false, out var isBehind);
            if (isBehind) behind++;
            else open++;
        }

        return behind > 3;
    }

    /// <summary>Turns a way around the vertical into one around a surface's normal.</summary>
    private static Matrix4x4 TurnTo(Vector3 normal)
    {
        var side = Vector3.Normalize(MathF.Abs(normal.Y) < 0.9f
            ? Vector3.Cross(normal, Vector3.UnitY)
            : Vector3.Cross(normal, Vector3.UnitX));
        return Matrix4x4.Create(side.AsVector4(), normal.AsVector4(), Vector3.Cross(normal, side).AsVector4(), Vector4.UnitW);
    }

    // The same for every place, spread evenly and closer to where the surface faces: neighbours differ without noise.
    private static Vector3[] MakeWays()
    {
        var ways = new Vector3[Rays];
        for (var i = 0; i < Rays; i++)
        {
            var height = MathF.Sqrt((i + 0.5f) / Rays);
            var (sin, cos) = MathF.SinCos(i * 2.399963f);
            var width = MathF.Sqrt(1 - height * height);
            ways[i] = new Vector3(cos * width, height, sin * width);
        }

        return ways;
    }
}
