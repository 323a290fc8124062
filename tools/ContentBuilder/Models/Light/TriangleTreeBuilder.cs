using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>Lays triangles out as a <see cref="TriangleTree"/> reads them.</summary>
internal sealed class TriangleTreeBuilder
{
    /// <summary>The boxes of a branch, and the triangles of a leaf.</summary>
    public const int Wide = 8;

    /// <summary>The numbers of a leaf.</summary>
    public const int TriangleNumbers = 9 * Wide;

    /// <summary>Where a branch tells what is in its boxes.</summary>
    public const int Below = 6 * Wide;

    private const int BranchNumbers = Below + Wide;
    private readonly Vector3[] corners;
    private readonly short[]? owners;
    private readonly TriangleSorter sorter;
    private readonly List<float> branches = [];
    private readonly List<float> leaves = [];
    private readonly List<short> things = [];

    public TriangleTreeBuilder(Vector3[] corners, short[]? owners)
    {
        (this.corners, this.owners, sorter) = (corners, owners, new TriangleSorter(corners));

        // Leaves are about two thirds full.
        leaves.Capacity = corners.Length / 3 / Wide * 3 / 2 * TriangleNumbers;
        if (corners.Length > 0) AddBranch((0, corners.Length / 3));
    }

    /// <summary>
    /// Eight numbers after each other for each of: least x, y, z, greatest x, y, z of a box, and the place of the branch in it, or that of
    /// the leaf turned over.
    /// </summary>
    public float[] Branches => [.. branches];

    /// <summary>Eight numbers after each other for each of: first corner x, y, z, way to the second x, y, z, and to the third.</summary>
    public float[] Leaves => [.. leaves];

    /// <summary>The things that the triangles of the leaves belong to.</summary>
    public short[] Things => [.. things];

    private int AddBranch((int First, int Count) group)
    {
        var place = branches.Count;
        CollectionsMarshal.SetCount(branches, place + BranchNumbers);
        var parts = sorter.Divide(group, Wide, Wide);
        var nowhere = new Box(new Vector4(1e30f), new Vector4(1e30f));
        for (var i = 0; i < Wide; i++)
        {
            var box = i < parts.Count ? sorter.BoxOf(parts[i]) : nowhere;
            for (var axis = 0; axis < 3; axis++)
                (branches[place + axis * Wide + i], branches[place + (axis + 3) * Wide + i]) = (box.Min[axis], box.Max[axis]);
        }

        for (var i = 0; i < parts.Count; i++)
        {
            var below = parts[i].Count > Wide ? AddBranch(parts[i]) : ~AddLeaf(parts[i]);
            branches[place + Below + i] = BitConverter.Int32BitsToSingle(below);
        }

        return place;
    }

    private int AddLeaf((int First, int Count) group)
    {
        var place = leaves.Count;
        CollectionsMarshal.SetCount(leaves, place + TriangleNumbers);
        CollectionsMarshal.SetCount(things, things.Count + Wide);
        var own = CollectionsMarshal.AsSpan(leaves)[place..];
        var owner = CollectionsMarshal.AsSpan(things)[^Wide..];
        own.Clear();
        for (var i = 0; i < group.Count; i++)
        {
            var triangle = sorter.Order[group.First + i];
            owner[i] = owners?[triangle] ?? 1;
            var first = corners[triangle * 3];
            var (second, third) = (corners[triangle * 3 + 1] - first, corners[triangle * 3 + 2] - first);
            for (var axis = 0; axis < 3; axis++)
                (own[axis * Wide + i], own[(axis + 3) * Wide + i], own[(axis + 6) * Wide + i]) = (first[axis], second[axis], third[axis]);
        }

        return place;
    }
}
