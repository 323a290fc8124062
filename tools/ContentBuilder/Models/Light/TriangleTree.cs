using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>Triangles in a tree of boxes, so that a ray meets only few of them.</summary>
internal sealed class TriangleTree
{
    private const int LeafSize = 4;
    private const int Bins = 12;
    private readonly Vector3[] corners;
    private readonly Node[] nodes;
    private int used = 1;

    /// <param name="corners">Three corners a triangle, clockwise as seen from outside.</param>
    public TriangleTree(Vector3[] corners)
    {
        this.corners = corners;
        nodes = new Node[Math.Max(corners.Length, 1)];
        var order = new int[corners.Length / 3];
        var middles = new Vector3[order.Length];
        for (var i = 0; i < order.Length; i++) (order[i], middles[i]) = (i, (corners[i * 3] + corners[i * 3 + 1] + corners[i * 3 + 2]) / 3);
        Divide(0, order, middles, 0, order.Length);
        this.corners = [.. order.SelectMany(i => new[] { corners[i * 3], corners[i * 3 + 1], corners[i * 3 + 2] })];
    }

    private record struct Node(Vector3 Min, int First, Vector3 Max, int Count);

    public bool IsBlocked(Vector3 from, Vector3 way, float length) => Nearest(from, way, length, stopsAtFirst: true, out _) < length;

    /// <summary>The distance to the nearest triangle, or <paramref name="length"/> when there is none before.</summary>
    /// <param name="isInside">The ray met the triangle from behind: it began inside something.</param>
    public float Nearest(Vector3 from, Vector3 way, float length, bool stopsAtFirst, out bool isInside)
    {
        isInside = false;
        if (corners.Length == 0) return length;
        Span<int> open = stackalloc int[64];
        var count = 1;
        open[0] = 0;
        var inverse = Vector3.One / way;
        while (count > 0)
        {
            ref readonly var node = ref nodes[open[--count]];
            if (node.Count == 0)
            {
                var (near, far) = (node.First, node.First + 1);
                var (toNear, toFar) = (Meet(nodes[near], from, inverse, length), Meet(nodes[far], from, inverse, length));
                if (toNear > toFar) (near, far, toNear, toFar) = (far, near, toFar, toNear);
                if (toFar < length) open[count++] = far;
                if (toNear < length) open[count++] = near;
                continue;
            }

            for (var i = node.First; i < node.First + node.Count; i++)
            {
                if (!TryHit(i * 3, from, way, length, out var distance, out var isBack)) continue;
                (length, isInside) = (distance, isBack);
                if (stopsAtFirst) return length;
            }
        }

        return length;
    }

    /// <summary>How far it is to a box, or endless for a ray that misses it.</summary>
    private static float Meet(in Node node, Vector3 from, Vector3 inverse, float length)
    {
        var (a, b) = ((node.Min - from) * inverse, (node.Max - from) * inverse);
        var (near, far) = (Vector3.Min(a, b), Vector3.Max(a, b));
        var start = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0));
        return start <= MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, length)) ? start : float.MaxValue;
    }

    private bool TryHit(int first, Vector3 from, Vector3 way, float length, out float distance, out bool isBack)
    {
        (distance, isBack) = (0, false);
        var origin = corners[first];
        var (right, up) = (corners[first + 1] - origin, corners[first + 2] - origin);
        var across = Vector3.Cross(way, up);
        var scale = Vector3.Dot(right, across);
        if (MathF.Abs(scale) < 1e-12f) return false;
        isBack = scale < 0;
        var inverse = 1 / scale;
        var offset = from - origin;
        var u = Vector3.Dot(offset, across) * inverse;
        if (u is < 0 or > 1) return false;
        var along = Vector3.Cross(offset, right);
        var v = Vector3.Dot(way, along) * inverse;
        if (v < 0 || u + v > 1) return false;
        distance = Vector3.Dot(up, along) * inverse;
        return distance > 0 && distance < length;
    }

    private void Divide(int node, int[] order, Vector3[] middles, int first, int count)
    {
        var box = Box.Empty;
        var around = Box.Empty;
        for (var i = first; i < first + count; i++)
        {
            box.Add(BoxOf(order[i]));
            around.Add(middles[order[i]]);
        }

        var cut = count <= LeafSize ? first : Part(order, middles, first, count, around);
        if (cut == first)
        {
            nodes[node] = new Node(box.Min, first, box.Max, count);
            return;
        }

        var below = used;
        used += 2;
        nodes[node] = new Node(box.Min, below, box.Max, 0);
        Divide(below, order, middles, first, cut - first);
        Divide(below + 1, order, middles, cut, first + count - cut);
    }

    /// <summary>Sorts triangles to two sides, so that rays have the least to do; gives the first one of the second side.</summary>
    private int Part(int[] order, Vector3[] middles, int first, int count, Box around)
    {
        var size = around.Max - around.Min;
        var axis = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
        if (size[axis] < 1e-6f) return first + count / 2;

        Span<Box> boxes = stackalloc Box[Bins];
        Span<int> counts = stackalloc int[Bins];
        boxes.Fill(Box.Empty);
        var scale = Bins * 0.9999f / size[axis];
        for (var i = first; i < first + count; i++)
        {
            var bin = (int)((middles[order[i]][axis] - around.Min[axis]) * scale);
            boxes[bin].Add(BoxOf(order[i]));
            counts[bin]++;
        }

        var best = BestCut(boxes, counts);
        var (left, right) = (first, first + count - 1);
        while (left <= right)
        {
            if ((int)((middles[order[left]][axis] - around.Min[axis]) * scale) < best) left++;
            else (order[left], order[right]) = (order[right--], order[left]);
        }

        return left == first || left == first + count ? first + count / 2 : left;
    }

    private static int BestCut(ReadOnlySpan<Box> boxes, ReadOnlySpan<int> counts)
    {
        var (best, least) = (1, float.MaxValue);
        for (var cut = 1; cut < Bins; cut++)
        {
            var cost = CostOf(boxes[..cut], counts[..cut]) + CostOf(boxes[cut..], counts[cut..]);
            if (cost < least) (best, least) = (cut, cost);
        }

        return best;
    }

    private static float CostOf(ReadOnlySpan<Box> boxes, ReadOnlySpan<int> counts)
    {
        var whole = Box.Empty;
        var count = 0;
        for (var i = 0; i < boxes.Length; i++)
        {
            if (counts[i] == 0) continue;
            whole.Add(boxes[i]);
            count += counts[i];
        }

        var size = whole.Max - whole.Min;
        return count == 0 ? 0 : count * (size.X * size.Y + size.Y * size.Z + size.Z * size.X);
    }

    private Box BoxOf(int triangle)
    {
        var box = Box.Empty;
        for (var corner = triangle * 3; corner < triangle * 3 + 3; corner++) box.Add(corners[corner]);
        return box;
    }

    private record struct Box(Vector3 Min, Vector3 Max)
    {
        public static readonly Box Empty = new(new Vector3(float.MaxValue), new Vector3(float.MinValue));

        public void Add(Vector3 point) => (Min, Max) = (Vector3.Min(Min, point), Vector3.Max(Max, point));

        public void Add(in Box other) => (Min, Max) = (Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));
    }
}
