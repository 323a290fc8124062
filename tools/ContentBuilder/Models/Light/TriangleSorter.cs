/*
 * Sorts triangle numbers in place so that a group is a run of Order, given by its first index and
 * its count. The constructor works out a box and a middle for each triangle, and afterwards only
 * Order changes. Divide keeps cutting the costliest part in two through Cut, which asks FindCut
 * for the cheapest axis and bin and moves the numbers to two sides. A cut moves numbers only
 * within its own run, so the runs of other parts stay valid.
 */
using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>Divides triangles into groups that lie close together, so that a ray meets only few of them.</summary>
internal sealed class TriangleSorter
{
    private const int Axes = 3;
    private const int Bins = 12;
    private readonly Box[] boxes;
    private readonly Vector4[] middles;

    public TriangleSorter(Vector3[] corners)
    {
        boxes = new Box[corners.Length / 3];
        middles = new Vector4[boxes.Length];
        Order = new int[boxes.Length];
        for (var i = 0; i < boxes.Length; i++)
        {
            var box = Box.Empty;
            for (var corner = i * 3; corner < i * 3 + 3; corner++) box.Add(corners[corner].AsVector4());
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
        // The first cost only has to be 0 or more to start the loop; -1 marks a part that is small
        // enough and is not cut again.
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
        foreach (var triangle in Order.AsSpan(first, count)) around.Add(middles[triangle]);
        // Maps middles to bins 0 to 11 on each axis. The factor just under 12 keeps the greatest
        // middle out of a bin 12: with an extent of 2 it comes to 2 * 5.9994 = 11.9988, bin 11.
        // The least extent prevents a division by zero on a flat axis.
        var perUnit = new Vector4(Bins * 0.9999f) / Vector4.Max(around.Max - around.Min, new Vector4(1e-6f));
        var (axis, bin) = FindCut(Order.AsSpan(first, count), around.Min, perUnit);
        var (left, right) = (first, first + count - 1);
        while (left <= right)
        {
            // The bin has to be worked out just as in FindCut, or the sides would not be those it
            // weighed. After a swap left stays, as the number that came from the right is still
            // untested.
            if ((int)((middles[Order[left]] - around.Min) * perUnit)[axis] < bin) left++;
            else (Order[left], Order[right]) = (Order[right--], Order[left]);
        }

        // When all middles coincide, FindCut gives bin 0 and nothing goes left. Halving by count,
        // such as 9 into 4 and 5, still gives Divide smaller parts.
        return left == first || left == first + count ? first + count / 2 : left;
    }

    /// <summary>The axis, and the first bin of the second side, that leave the least surfaces for rays to meet.</summary>
    private (int Axis, int Bin) FindCut(ReadOnlySpan<int> group, Vector4 start, Vector4 perUnit)
    {
        Span<Box> bins = stackalloc Box[Axes * Bins];
        Span<int> counts = stackalloc int[Axes * Bins];
        bins.Fill(Box.Empty);
        counts.Clear();
        foreach (var triangle in group)
        {
            var place = (middles[triangle] - start) * perUnit;
            Put((int)place.X, triangle, bins, counts);
            Put(Bins + (int)place.Y, triangle, bins, counts);
            Put(2 * Bins + (int)place.Z, triangle, bins, counts);
        }

        var best = (Cost: float.MaxValue, Axis: 0, Bin: 0);
        for (var axis = 0; axis < Axes; axis++)
        {
            var (cost, bin) = FindCut(bins.Slice(axis * Bins, Bins), counts.Slice(axis * Bins, Bins));
            if (cost < best.Cost) best = (cost, axis, bin);
        }

        return (best.Axis, best.Bin);
    }

    /// <summary>
    /// The middle chose the bin, but the whole box goes in, so the boxes of two sides may overlap.
    /// </summary>
    private void Put(int bin, int triangle, Span<Box> bins, Span<int> counts)
    {
        bins[bin].Add(boxes[triangle]);
        counts[bin]++;
    }

    private static (float Cost, int Bin) FindCut(ReadOnlySpan<Box> bins, ReadOnlySpan<int> counts)
    {
        Span<float> costs = stackalloc float[Bins];
        var (side, count) = (Box.Empty, 0);
        for (var cut = Bins - 1; cut > 0; cut--)
        {
            side.Add(bins[cut]);
            count += counts[cut];
            // The cost of bins cut to 11 as the second side. An empty side gets the greatest
            // value, so that no such cut can win below.
            costs[cut] = count == 0 ? float.MaxValue : count * side.Surface;
        }

        var best = (Cost: float.MaxValue, Bin: 0);
        (side, count) = (Box.Empty, 0);
        for (var cut = 1; cut < Bins; cut++)
        {
            side.Add(bins[cut - 1]);
            count += counts[cut - 1];
            if (count > 0 && costs[cut] + count * side.Surface < best.Cost) best = (costs[cut] + count * side.Surface, cut);
        }

        return best;
    }
}
