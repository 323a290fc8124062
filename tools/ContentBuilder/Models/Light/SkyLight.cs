using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>Finds how much light from all around reaches a place between other things.</summary>
/// <param name="memory">What rays from the same places met before in a tree that differs only in the things that count.</param>
internal sealed class SkyLight(TriangleTree around, RayMemory? memory = null)
{
    /// <summary>What is further away than this takes no light from a place.</summary>
    private const float Reach = 0.45f;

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
        Span<RayHit> hits = stackalloc RayHit[Rays];
        memory?.Recall(place, normal, around, hits);
        var (from, turn) = (place + normal * Lift, TurnTo(normal));
        var light = IsInside(from, turn, hits) ? Hidden : LightAt(from, turn, hits);
        memory?.Keep(place, normal, around, hits);
        return light;
    }

    /// <summary>Inside a thing, whatever its size, one sees its walls from behind on nearly all sides.</summary>
    public bool IsInside(Vector3 place, Vector3 normal) => IsInside(place + normal * Lift, TurnTo(normal), stackalloc RayHit[Rays]);

    private float LightAt(Vector3 from, in Matrix4x4 turn, Span<RayHit> hits)
    {
        var closed = 0f;
        for (var i = 0; i < Rays; i++)
        {
            var ray = Vector3.TransformNormal(Ways[i], turn);
            var hit = Find(from, ray, Reach, ref hits[i]);
            var taken = hit.Distance >= Reach ? 0 : hit.IsBehind ? 1 : 1 - hit.Distance / Reach;
            if (ray.Y < 0 && from.Y >= 0) taken = MathF.Max(taken, (1 + from.Y / ray.Y / Reach) * Table);
            closed += taken;
        }

        return MathF.Sqrt(1 - closed / Rays * Depth);
    }

    private bool IsInside(Vector3 from, in Matrix4x4 turn, Span<RayHit> hits)
    {
        var (open, behind) = (0, 0);
        for (var i = Rays - 1; i > 0 && open < 2; i -= Rays / 5)
        {
            if (Find(from, Vector3.TransformNormal(Ways[i], turn), Far, ref hits[i]).IsBehind) behind++;
            else open++;
        }

        return behind > 3;
    }

    /// <summary>Sends out a ray unless it is known what that meets.</summary>
    private RayHit Find(Vector3 from, Vector3 way, float reach, ref RayHit known)
    {
        if (!known.IsMet && known.Distance < reach) known = around.FindNearest(from, way, reach);
        return known;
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
