using System.Collections.Concurrent;
using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>
/// Remembers what the rays from each place met first. When the same place is looked at again without some of the things, only those rays
/// go out anew that had met one of these.
/// </summary>
internal sealed class RayMemory
{
    private readonly ConcurrentDictionary<(Vector3 Place, Vector3 Normal), RayHit[]> known = new();

    /// <summary>Only what rays met in the whole tree tells something of its parts.</summary>
    public void Keep(Vector3 place, Vector3 normal, TriangleTree tree, ReadOnlySpan<RayHit> hits)
    {
        if (tree.IsWhole) known.TryAdd((place, normal), hits.ToArray());
    }

    /// <summary>Fills in what is still true when only the things of a tree count.</summary>
    public void Recall(Vector3 place, Vector3 normal, TriangleTree tree, Span<RayHit> hits)
    {
        if (!known.TryGetValue((place, normal), out var before)) return;
        for (var i = 0; i < hits.Length; i++) hits[i] = before[i].IsMet && !tree.Counts(before[i].Thing) ? default : before[i];
    }
}
