using System.Numerics;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>The index of what lies on a board.</summary>
public sealed class PhysicsManager
{
    private DynamicTree<EntityProxy> tree = new();

    public void AddEntity(EntityProxy entity) => entity.Leaf = tree.AddProxy(BoxOf(entity), entity);

    public void RemoveEntity(EntityProxy entity)
    {
        if (entity.Leaf is { } leaf) tree.RemoveProxy(leaf);
        entity.Leaf = null;
    }

    public void MoveEntity(EntityProxy entity, Vector2 centre)
    {
        entity.CurrentCenterPosition = centre;
        if (entity.Leaf is { } leaf) tree.MoveProxy(leaf, BoxOf(entity));
    }

    public void ClearEntity() => tree = new();

    /// <summary>The others that overlap a box around an entity's centre.</summary>
    public List<EntityProxy> GetNearby(EntityProxy entity, float width, float height) =>
        [.. tree.Query(AABB.Around(entity.CurrentCenterPosition, width, height)).Where(found => found != entity)];

    private static AABB BoxOf(EntityProxy entity) => AABB.Around(entity.CurrentCenterPosition, entity.Width, entity.Height);
}
