/*
 * Keeps a tree of boxes in step with the things on a board and answers which of them lie near one.
 * Each thing carries its own leaf, which Add sets and Remove and Move use.
 */
using System.Numerics;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>The index of what lies on a board.</summary>
public sealed class PlaceIndex
{
    private DynamicTree<PlacedThing> tree = new();

    public void Add(PlacedThing entity) => entity.Leaf = tree.AddProxy(BoxOf(entity), entity);

    public void Remove(PlacedThing entity)
    {
        // Does nothing for a thing that is not in the tree.
        if (entity.Leaf is { } leaf) tree.RemoveProxy(leaf);
        entity.Leaf = null;
    }

    public void Move(PlacedThing entity, Vector2 centre)
    {
        entity.Centre = centre;
        // A shift within the leaf's enlarged box leaves the tree, and so the order of its answers,
        // unchanged.
        if (entity.Leaf is { } leaf) tree.MoveProxy(leaf, BoxOf(entity));
    }

    public void Clear() => tree = new();

    /// <summary>The others that overlap a box around an entity's centre.</summary>
    public List<PlacedThing> GetNearby(PlacedThing entity, float width, float height) =>
        [.. tree.Query(AABB.Around(entity.Centre, width, height)).Where(found => found != entity)];

    private static AABB BoxOf(PlacedThing entity) => AABB.Around(entity.Centre, entity.Width, entity.Height);
}
