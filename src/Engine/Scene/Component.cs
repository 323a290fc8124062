using System.Collections;

namespace Brenvale.Engine;

/// <summary>
/// A behaviour of one scene object. Its life: created (once, at the first activation), enabled, started (once, before its
/// first frame step), frame steps, disabled, destroyed.
/// </summary>
public abstract class Component : EngineObject
{
    private bool enabled = true;
    private bool isEnding;

    /// <summary>The object that carries this component.</summary>
    public SceneObject Owner { get; internal set; } = null!;

    public override string Name
    {
        get => Owner.Name;
        set => Owner.Name = value;
    }

    /// <summary>The component's own switch; a disabled one gets no frame steps, but its methods still work.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (IsCreated && Owner.IsActive) ApplyRunning();
        }
    }

    /// <summary>True while the component is enabled on an object that is active.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Where the owner stands in its canvas; null outside a canvas.</summary>
    [NotStored]
    public UiRect? Rect => Owner.Rect;

    internal bool IsCreated { get; private set; }

    internal bool IsStarted { get; set; }

    internal ComponentTraits Traits { get; private set; }

    /// <summary>True for what only works in a canvas: its object gets a rectangle if it has none.</summary>
    internal virtual bool NeedsRect => false;

    /// <summary>What ends when this component is destroyed; null until it listens to something.</summary>
    internal List<Subscription>? Subscriptions { get; set; }

    internal World World => Owner.World;

    public T? Get<T>() where T : class => Owner.Get<T>();

    /// <summary>The first descendant of that name, inactive ones included.</summary>
    public SceneObject? Find(string name) => Owner.FindDeep(name);

    /// <summary>Starts a routine that ends with this component; the part before its first wait runs now.</summary>
    public Routine StartRoutine(IEnumerator steps) => World.Routines.Start(this, steps);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopRoutines() => World.Routines.StopAll(this);

    /// <summary>Calls a method after some scaled seconds, and again every so often if asked, unless this is destroyed first.</summary>
    public void CallLater(Action method, float seconds, float every = 0) => World.Calls.Add(this, method, seconds, every);

    /// <summary>Drops the pending calls of one method, or all of them.</summary>
    public void CancelCalls(Action? method = null) => World.Calls.Cancel(this, method);

    /// <summary>Calls a method of this component by name, public or not; false when it has none.</summary>
    public bool Call(string method, object? argument = null) => !IsDestroyed && MethodTable.Call(this, method, argument);

    /// <summary>Destroys this component alone, at the end of the frame.</summary>
    public void Destroy() => World.DestroyQueue.Add(this);

    protected internal virtual void OnCreated() { }

    protected internal virtual void OnEnabled() { }

    protected internal virtual void OnStart() { }

    protected internal virtual void OnFrame() { }

    protected internal virtual void OnLateFrame() { }

    /// <summary>Called before each camera that sees the object's layer draws.</summary>
    protected internal virtual void OnBeforeDrawn(Camera camera) { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }

    protected internal virtual void OnPause(bool isPaused) { }

    protected internal virtual void OnFocus(bool hasFocus) { }

    protected internal virtual void OnQuit() { }

    /// <summary>Called after a child was added, removed or moved to another place.</summary>
    protected internal virtual void OnChildrenChanged() { }

    internal void Create()
    {
        if (IsCreated || IsDestroyed) return;
        IsCreated = true;
        Traits = ComponentTraitsReader.Of(GetType());
        World.Join(this);
        Guarded(static component => component.OnCreated());
    }

    internal void ApplyRunning()
    {
        var shouldRun = IsCreated && enabled && Owner.IsActive && !IsDestroyed;
        if (shouldRun != IsRunning)
        {
            IsRunning = shouldRun;
            if (shouldRun) Guarded(static component => component.OnEnabled());
            else Guarded(static component => component.OnDisabled());
        }

        // A disabled component may still have running routines.
        if (!Owner.IsActive && !World.Routines.IsPausing) World.Routines.StopAll(this);
    }

    internal void MarkDestroyed()
    {
        // Its own last callbacks may destroy its object once more.
        if (isEnding) return;
        isEnding = true;
        if (IsRunning)
        {
            IsRunning = false;
            Guarded(static component => component.OnDisabled());
        }

        if (IsCreated) Guarded(static component => component.OnDestroyed());
        World.Routines.StopAll(this);
        World.Calls.Cancel(this, null);
        Subscription.EndAll(this);
        World.Leave(this);
        IsDestroyed = true;
    }

    internal void Guarded(Action<Component> callback)
    {
        try
        {
            callback(this);
        }
        catch (Exception error) when (!App.Current.Log.ThrowsErrors)
        {
            Log.Error($"{Name}: {error}");
        }
    }
}
