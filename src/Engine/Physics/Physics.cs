namespace Brenvale.Engine;

/// <summary>Tells which colliders a ray hits and which ones touch. There is no simulation.</summary>
public sealed class Physics : AppPart
{
    private readonly List<BoxCollider> colliders = [];

    /// <summary>The nearest hit on the given layers, or null.</summary>
    public RayHit? Cast(Ray ray, float length = float.MaxValue, int mask = Layers.All)
    {
        RayHit? nearest = null;
        for (var i = 0; i < colliders.Count; i++)
        {
            var collider = colliders[i];
            if (!Counts(collider, mask) || !collider.Hits(ray, length, out var distance)) continue;
            length = distance;
            nearest = new RayHit(collider, ray.At(distance), distance);
        }

        return nearest;
    }

    /// <summary>Fills <paramref name="hits"/> with the nearest hits, nearest first; returns how many there are.</summary>
    public int CastAll(Ray ray, Span<RayHit> hits, float length = float.MaxValue, int mask = Layers.All)
    {
        var count = 0;
        for (var i = 0; i < colliders.Count; i++)
        {
            var collider = colliders[i];
            if (!Counts(collider, mask) || !collider.Hits(ray, length, out var distance)) continue;
            count = Insert(hits, count, new RayHit(collider, ray.At(distance), distance));
        }

        return count;
    }

    /// <summary>The other colliders that share some space with this one now.</summary>
    public IEnumerable<BoxCollider> Touching(BoxCollider collider, int mask = Layers.All) =>
        colliders.Where(other => other != collider && Counts(other, mask) && other.Touches(collider));

    internal void Add(BoxCollider collider) => colliders.Add(collider);

    internal void Remove(BoxCollider collider) => colliders.Remove(collider);

    private static bool Counts(BoxCollider collider, int mask) => collider.IsRunning && (mask & 1 << collider.Owner.Layer) != 0;

    private static int Insert(Span<RayHit> hits, int count, RayHit hit)
    {
        var at = count;
        while (at > 0 && hits[at - 1].Distance > hit.Distance) at--;
        if (at == hits.Length) return count;

        var kept = Math.Min(count, hits.Length - 1);
        hits[at..kept].CopyTo(hits[(at + 1)..]);
        hits[at] = hit;
        return kept + 1;
    }
}
