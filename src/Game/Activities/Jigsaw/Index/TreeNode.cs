namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>A node of <see cref="DynamicTree{T}"/>: a leaf with an object, or two children and the box around both.</summary>
internal sealed class TreeNode<T>
{
    public AABB AABB;
    public TreeNode<T>? Parent;
    public TreeNode<T>? Child1;
    public TreeNode<T>? Child2;

    /// <summary>0 for a leaf.</summary>
    public int Height;
    public T? UserData;

    public bool IsLeaf => Child1 is null;

    /// <summary>Takes box and height from the children.</summary>
    public void Update()
    {
        AABB = Child1!.AABB.Combine(Child2!.AABB);
        Height = 1 + Math.Max(Child1.Height, Child2.Height);
    }

    public void Replace(TreeNode<T> child, TreeNode<T> other)
    {
        if (Child1 == child) Child1 = other;
        else Child2 = other;
        other.Parent = this;
    }
}
