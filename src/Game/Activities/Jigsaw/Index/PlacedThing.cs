using System.Numerics;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>Something that lies on a board and can be found by its place.</summary>
public abstract class PlacedThing
{
    public Vector2 Centre;
    public float Width;
    public float Height;

    /// <summary>Where it stands in the index; null while it is not in it.</summary>
    internal TreeNode<PlacedThing>? Leaf;
}
