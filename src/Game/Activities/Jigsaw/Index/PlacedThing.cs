using System.Numerics;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>Something that lies on a board and can be found by its place.</summary>
public abstract class EntityProxy
{
    public Vector2 CurrentCenterPosition;
    public float Width;
    public float Height;

    /// <summary>Where it stands in the index; null while it is not in it.</summary>
    internal TreeNode<EntityProxy>? Leaf;
}
