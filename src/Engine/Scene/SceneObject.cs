namespace Brenvale.Engine;

/// <summary>
/// A named object of the scene: a place in space, ordered children, and components that give it looks and behaviour.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    private readonly List<Component> components = new(2);
    private bool activeSelf = true;
    private bool isSuspended;

    /// <summary>Makes an active, empty object in the running application's current scene.</summary>
    public SceneObject(string name, SceneObject? parent = null)
        : this(App.Current.World, name)
    {
        World.Place(this, parent);
    }

    /// <summary>Makes an object outside the world: <see cref="World.Place"/> activates it once it is complete.</summary>
    internal SceneObject(World world, string name)
    {
        World = world;
        Name = name;
    }

    public World World { get; }

    public int Layer { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>The object's own switch; see <see cref="IsActive"/>.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>True while this object and all above it are switched on.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Its place in a canvas; null for objects in space.</summary>
    public UiRect? Rect { get; internal set; }

    public IReadOnlyList<Component> Components => components;

    internal List<Component> ComponentList => components;

    /// <summary>Survives scene changes, with all below it. Holds for root objects.</summary>
    public bool IsKept { get; set; }

    /// <summary>The part of a template that this one was copied from.</summary>
    public SceneObject? Origin { get; internal set; }

    /// <summary>The scene that this root object came with.</summary>
    internal string SceneName { get; set; } = "";

    internal bool IsPlaced { get; set; }

    public void SetActive(bool active)
    {
        if (isSuspended && !active) World.Routines.StopBelow(this);
        isSuspended = false;
        if (activeSelf == active || IsDestroyed) return;
        activeSelf = active;
        RefreshActive();
        if (Rect is not null) parent?.Rect?.InvalidateLayout();
    }

    /// <summary>Switches the object off for a while: its routines don't end, but go on when it is switched on again.</summary>
    public void Suspend()
    {
        if (!activeSelf) return;
        World.Routines.IsPausing = true;
        SetActive(false);
        (World.Routines.IsPausing, isSuspended) = (false, true);
    }

    /// <summary>Sets the layer of this object and all below it.</summary>
    public void SetLayerDeep(int layer)
    {
        Layer = layer;
        foreach (var child in children) child.SetLayerDeep(layer);
    }

    /// <summary>Destroys the object at the end of the frame; until then it stays whole.</summary>
    public void Destroy() => World.DestroyQueue.Add(this);

    /// <summary>Destroys the object after some scaled seconds.</summary>
    public void Destroy(float seconds) => World.DestroyQueue.Add(this, seconds);

    /// <summary>Destroys the object inside this call.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed) return;
        DestroyTree();
        World.Detach(this);
    }

    internal void SetActiveBeforePlacing(bool active) => activeSelf = active;

    /// <summary>Brings components and children in line with the switches, parents first.</summary>
    internal void RefreshActive()
    {
        var shouldBeActive = activeSelf && IsPlaced && !IsDestroyed && (parent is null || parent.IsActive);
        if (shouldBeActive == IsActive) return;

        MarkActive(shouldBeActive);
        if (shouldBeActive) CreateDeep();
        ApplyRunningDeep(shouldBeActive);
    }

    /// <summary>Activates root objects as if they were one: all are created before any is enabled.</summary>
    internal static void WakeTogether(IReadOnlyList<SceneObject> roots)
    {
        var waking = roots.Where(static root => root.activeSelf).ToArray();
        foreach (var root in waking) root.MarkActive(true);
        foreach (var root in waking)
        {
            if (root.IsActive) root.CreateDeep();
        }

        foreach (var root in waking) root.ApplyRunningDeep(true);
    }

    private void MarkActive(bool active)
    {
        IsActive = active;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (child.activeSelf && child.IsActive != active) child.MarkActive(active);
        }
    }

    private void CreateDeep()
    {
        for (var i = 0; i < components.Count; i++) components[i].Create();
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].IsActive) children[i].CreateDeep();
        }
    }

    // A callback may change the active state again; the last change wins.
    private void ApplyRunningDeep(bool active)
    {
        for (var i = 0; i < components.Count && IsActive == active; i++) components[i].ApplyRunning();
        for (var i = 0; i < children.Count && IsActive == active; i++)
        {
            var child = children[i];
            if (child.activeSelf && child.IsActive == active) child.ApplyRunningDeep(active);
        }
    }

    private void DestroyTree()
    {
        var wasActive = IsActive;
        if (wasActive)
        {
            MarkActive(false);
            ApplyRunningDeep(false);
        }

        DestroyComponents();
    }

    private void DestroyComponents()
    {
        foreach (var component in components.ToArray()) component.MarkDestroyed();
        foreach (var child in children.ToArray()) child.DestroyComponents();
        IsDestroyed = true;
    }
}
