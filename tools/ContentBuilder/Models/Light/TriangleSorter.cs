using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>Divides triangles into groups that lie close together, so that a ray meets only few of them.</summary>
internal sealed class TriangleSorter
{
    private const int Bins = 8;
    private readonly Box[] boxes;
    private readonly Vector3[] middles;

    public TriangleSorter(Vector3[] corners)
    {
        boxes = new Box[corners.Length / 3];
        middles = new Vector3[boxes.Length];
        Order = new int[boxes.Length];
        for (var i = 0; i < boxes.Length; i++)
        {
            var box = Box.Empty;
            for (var corner = i * 3; corner < i * 3 + 3; corner++) box.Add(corners[corner]);
            (boxes[i], middles[i], Order[i]) = (box, (box.Min + box.Max) / 2, i);
        }
    }

    /// <summary>The numbers of the triangles, with those of a group side by side.</summary>
    public int[] Order { get; }

    public Box BoxOf((int First, int Count) group)
    {
        var box = Box.Empty;
        for (var i = group.First; i < group.First + group.Count; i++) box.Add(boxes[Order[i]]);
        return box;
    }

    /// <summary>Divides a group until it is in so many parts, or no part has more triangles than <paramref name="enough"/>.</summary>
    public List<(int First, int Count)> Divide((int First, int Count) group, int parts, int enough)
    {
        var found = new List<(int First, int Count)> { group };
        var costs = new List<float> { group.Count > enough ? 1 : -1 };
        while (found.Count < parts && costs.Max() is var most and >= 0)
        {
            var largest = costs.IndexOf(most);
            var (first, count) = found[largest];
            var cut = Cut(first, count);
            found[largest] = (first, cut - first);
            found.Add((cut, first + count - cut));
            costs[largest] = CostOfPart(found[largest]);
            costs.Add(CostOfPart(found[^1]));
        }

        return found;

        float CostOfPart((int First, int Count) part) => part.Count <= enough ? -1 : BoxOf(part).Surface * part.Count;
    }

    /// <summary>Sorts a group to two sides and gives the first triangle of the second one.</summary>
    private int Cut(int first, int count)
    {
        var around = Box.Empty;
        for (var i = first; i < first + count; i++) around.Add(middles[Order[i]]);
        var size = around.Max - around.Min;
        var axis = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
        if (size[axis] < 1e-6f) return first + count / 2;

        Span<Box> bins = stackalloc Box[Bins];
        Span<int> counts = stackalloc int[Bins];
        bins.Fill(Box.Empty);
        var (start, scale) = (around.Min[axis], Bins * 0.9999f / size[axis]);
        for (var i = first; i < first + count; i++)
        {
            var bin = (int)((middles[Order[i]][axis] - start) * scale);
            bins[bin].Add(boxes[Order[i]]);
            counts[bin]++;
        }

        var best = BestCut(bins, counts);
        var (left, right) = (first, first + count - 1);
        while (left <= right)
        {
            if ((int)((middles[Order[left]][axis] - start) * scale) < best) left++;
            else (Order[left], Order[right]) = (Order[right--], Order[left]);
        }

        return left == first || left == first + count ? first + count / 2 : left;
    }

    private static int BestCut(ReadOnlySpan<Box> bins, ReadOnlySpan<int> counts)
    {
        var (best, least) = (1, float.MaxValue);
        for (var cut = 1; cut < Bins; cut++)
        {
            var cost = CostOf(bins[..cut], counts[..cut]) + CostOf(bins[cut..], counts[cut..]);
            if (cost < least) (best, least) = (cut, cost);
        }

        return best;
    }

    private static float CostOf(ReadOnlySpan<Box> bins, ReadOnlySpan<int> counts)
    {
        var whole = Box.Empty;
        var count = 0;
        for (var i = 0; i < bins.Length; i++)
        {
            if (counts[i] == 0) continue;
            whole.Add(bins[i]);
            count += counts[i];
        }

        return count == 0 ? 0 : count * whole.Surface;
    }
}
