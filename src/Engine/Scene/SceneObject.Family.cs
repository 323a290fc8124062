namespace Brenvale.Engine;

/// <summary>Parents, children and finding them by name.</summary>
public sealed partial class SceneObject
{
    private readonly List<SceneObject> children = [];
    private SceneObject? parent;

    public SceneObject? Parent => parent;

    public IReadOnlyList<SceneObject> Children => children;

    /// <summary>The place among the siblings; a number past the end means the last place.</summary>
    public int Index
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (IsDestroyed) return;
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            parent?.ChildrenChanged();
        }
    }

    internal List<SceneObject> ChildList => children;

    private List<SceneObject> Siblings => parent?.children ?? World.RootList;

    /// <summary>Moves the object below another one, or to the top when null, keeping its local placement unless told otherwise.</summary>
    public void SetParent(SceneObject? newParent, bool keepWorldPlacement = false)
    {
        if (IsDestroyed || newParent == this || (newParent is not null && newParent.IsBelow(this))) return;

        var placement = keepWorldPlacement ? WorldPlacement.Of(this) : default;
        World.Move(this, newParent);
        if (keepWorldPlacement) placement.ApplyTo(this);
    }

    public void MoveToFront() => Index = int.MaxValue;

    public void MoveToBack() => Index = 0;

    public bool IsBelow(SceneObject other)
    {
        for (var at = parent; at is not null; at = at.parent)
        {
            if (ReferenceEquals(at, other)) return true;
        }

        return false;
    }

    /// <summary>A direct child by name, or a deeper one by a path such as "Viewport/Content".</summary>
    public SceneObject? FindChild(string path)
    {
        foreach (var child in children)
        {
            if (child.Name == path) return child;
        }

        var slash = path.IndexOf('/');
        return slash < 0 ? null : FindChild(path[..slash])?.FindChild(path[(slash + 1)..]);
    }

    /// <summary>The first descendant of that name, depth first, inactive ones included.</summary>
    public SceneObject? FindDeep(string name)
    {
        foreach (var child in children)
        {
            if (child.Name == name) return child;
            if (child.FindDeep(name) is { } found) return found;
        }

        return null;
    }

    /// <summary>All descendants by name, depth first, inactive ones included; a later one replaces an earlier one of its name.</summary>
    public Dictionary<string, SceneObject> MapDescendants()
    {
        var map = new Dictionary<string, SceneObject>();
        AddTo(map);
        return map;
    }

    internal void LinkParent(SceneObject? newParent) => parent = newParent;

    internal void ChildrenChanged()
    {
        Rect?.InvalidateLayout();
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i].IsRunning) components[i].OnChildrenChanged();
        }
    }

    private void AddTo(Dictionary<string, SceneObject> map)
    {
        foreach (var child in children)
        {
            map[child.Name] = child;
            child.AddTo(map);
        }
    }
}
