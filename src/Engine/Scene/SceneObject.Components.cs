using System.Numerics;

namespace Brenvale.Engine;

/// <summary>The components of an object, and messages to them.</summary>
public sealed partial class SceneObject
{
    /// <summary>Adds a component; on an active object its created and enabled callbacks run before this returns.</summary>
    public T Add<T>() where T : Component, new() => (T)Attach(new T());

    public Component Add(Type type) => Attach((Component)Activator.CreateInstance(type)!);

    public T? Get<T>() where T : class
    {
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is T found && !components[i].IsDestroyed) return found;
        }

        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>All components of that type; the caller may add and remove some while going through them.</summary>
    public IEnumerable<T> GetAll<T>() where T : class => [.. components.OfType<T>()];

    /// <summary>The first component of that type on this object or below it, in hierarchy order.</summary>
    public T? GetBelow<T>(bool withInactive = false) where T : class
    {
        if (!withInactive && !IsActive && IsPlaced) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
        {
            if (child.GetBelow<T>(withInactive) is { } found) return found;
        }

        return null;
    }

    /// <summary>All components of that type on this object and below it, in hierarchy order.</summary>
    public List<T> GetAllBelow<T>(bool withInactive = false) where T : class
    {
        var found = new List<T>();
        CollectBelow(found, withInactive);
        return found;
    }

    /// <summary>The nearest component of that type, from this object upward.</summary>
    public T? GetAbove<T>(bool withInactive = false) where T : class
    {
        for (var at = this; at is not null; at = at.parent)
        {
            if ((withInactive || at.IsActive) && at.Get<T>() is { } found) return found;
        }

        return null;
    }

    /// <summary>Calls the named method of every component that has it; false when none has.</summary>
    public bool Call(string method, object? argument = null)
    {
        var called = false;
        for (var i = 0; i < components.Count; i++) called |= components[i].Call(method, argument);
        return called;
    }

    internal Component Attach(Component component)
    {
        if (component is UiRect && Rect is not null) return Rect;
        if (component.NeedsRect && Rect is null) Attach(new UiRect());
        component.Owner = this;
        components.Add(component);
        if (component is UiRect rect)
        {
            Rect = rect;
            // An object that code has already placed stays where it is.
            var place = new Vector2(localPosition.X, localPosition.Y);
            if (place != Vector2.Zero) rect.PlaceAt(place);
            rect.MarkChildrenLayoutDirty();
            MarkMoved();
        }

        if (IsActive)
        {
            component.Create();
            component.ApplyRunning();
        }

        return component;
    }

    internal void Remove(Component component)
    {
        component.MarkDestroyed();
        components.Remove(component);
    }

    private void CollectBelow<T>(List<T> found, bool withInactive) where T : class
    {
        if (!withInactive && !IsActive && IsPlaced) return;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is T match) found.Add(match);
        }

        for (var i = 0; i < children.Count; i++) children[i].CollectBelow(found, withInactive);
    }
}
