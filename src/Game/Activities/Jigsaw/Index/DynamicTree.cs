namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>
/// Finds the boxes that overlap another one: a balanced tree of bounding boxes. Which of several loose pieces a dropped one joins
/// depends on the order of its answers, so another way to insert or to balance changes the game.
/// </summary>
internal sealed class DynamicTree<T>
{
    /// <summary>Leaves are a little larger than their objects, so that trembling leaves the tree as it is.</summary>
    private const float AABBExtension = 0.1f;

    private TreeNode<T>? root;

    public int Height => root?.Height ?? 0;

    public TreeNode<T> AddProxy(AABB box, T userData)
    {
        var leaf = new TreeNode<T> { AABB = box.Grow(AABBExtension), UserData = userData };
        Insert(leaf);
        return leaf;
    }

    public void RemoveProxy(TreeNode<T> leaf)
    {
        if (leaf.Parent is not { } parent)
        {
            root = null;
            return;
        }

        var sibling = parent.Child1 == leaf ? parent.Child2! : parent.Child1!;
        Put(sibling, inPlaceOf: parent);
        UpdateFrom(sibling.Parent);
    }

    /// <summary>False when the object is still within its leaf's box.</summary>
    public bool MoveProxy(TreeNode<T> leaf, AABB box)
    {
        if (leaf.AABB.Contains(box)) return false;
        RemoveProxy(leaf);
        leaf.AABB = box.Grow(AABBExtension);
        Insert(leaf);
        return true;
    }

    /// <summary>The objects whose leaves overlap a box, the newer branches first.</summary>
    public IEnumerable<T> Query(AABB box)
    {
        var open = new Stack<TreeNode<T>>();
        if (root is not null) open.Push(root);
        while (open.TryPop(out var node))
        {
            if (!AABB.TestOverlap(node.AABB, box)) continue;
            if (node.IsLeaf)
            {
                yield return node.UserData!;
                continue;
            }

            open.Push(node.Child1!);
            open.Push(node.Child2!);
        }
    }

    private void Insert(TreeNode<T> leaf)
    {
        if (root is null)
        {
            (root, leaf.Parent) = (leaf, null);
            return;
        }

        var sibling = FindSibling(root, leaf.AABB);
        var parent = new TreeNode<T>();
        Put(parent, inPlaceOf: sibling);
        (parent.Child1, parent.Child2) = (sibling, leaf);
        (sibling.Parent, leaf.Parent) = (parent, parent);
        parent.Update();
        UpdateFrom(parent);
    }

    /// <summary>Goes down to where the new leaf makes the boxes grow least.</summary>
    private static TreeNode<T> FindSibling(TreeNode<T> node, AABB box)
    {
        while (!node.IsLeaf)
        {
            var combined = node.AABB.Combine(box).Perimeter;
            var inheritance = 2 * (combined - node.AABB.Perimeter);
            var (cost1, cost2) = (CostOf(node.Child1!, box) + inheritance, CostOf(node.Child2!, box) + inheritance);
            if (2 * combined < cost1 && cost1 < cost2) break;
            node = cost1 < cost2 ? node.Child1! : node.Child2!;
        }

        return node;
    }

    private static float CostOf(TreeNode<T> child, AABB box) =>
        child.AABB.Combine(box).Perimeter - (child.IsLeaf ? 0 : child.AABB.Perimeter);

    private void Put(TreeNode<T> node, TreeNode<T> inPlaceOf)
    {
        if (inPlaceOf.Parent is { } above) above.Replace(inPlaceOf, node);
        else (root, node.Parent) = (node, null);
    }

    private void UpdateFrom(TreeNode<T>? node)
    {
        for (; node is not null; node = node.Parent)
        {
            node = Balance(node);
            node.Update();
        }
    }

    /// <summary>Lifts the higher child of a node by one level if the children differ by more; gives the node now in that place.</summary>
    private TreeNode<T> Balance(TreeNode<T> node)
    {
        if (node.IsLeaf || node.Height < 2) return node;
        var (first, second) = (node.Child1!, node.Child2!);
        return (second.Height - first.Height) switch
        {
            > 1 => Lift(second, node),
            < -1 => Lift(first, node),
            _ => node,
        };
    }

    private TreeNode<T> Lift(TreeNode<T> child, TreeNode<T> node)
    {
        var (first, second) = (child.Child1!, child.Child2!);
        var (higher, lower) = first.Height > second.Height ? (first, second) : (second, first);
        Put(child, inPlaceOf: node);
        node.Replace(child, lower);
        (child.Child1, child.Child2) = (node, higher);
        node.Parent = child;
        node.Update();
        child.Update();
        return child;
    }
}
