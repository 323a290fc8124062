/*
 * Holds the root objects and drives their components through the phases of a frame. Place,
 * PlaceRoots, Move and Detach keep parent links and child lists in step and then let the objects
 * refresh their active state. Join sorts a component into the step lists by its traits, and the
 * Run methods walk these lists, skipping what is not running. Destroyed components stay listed
 * until ForgetLeavers drops them at the end of the frame, so the lists don't shrink under a
 * running loop. OnStart must have run before Calls and DestroyQueue are used.
 */
namespace Brenvale.Engine;

/// <summary>All scene objects of the application, and the steps of their components.</summary>
public sealed class World : AppPart
{
    private readonly List<Component> starting = [];
    private readonly List<Component> stepping = [];
    private readonly List<Component> lateStepping = [];
    private readonly List<Component> drawWatchers = [];
    /// <summary>
    /// Set by Leave and cleared by ForgetLeavers, so that frames in which nothing left don't scan
    /// the lists.
    /// </summary>
    private bool hasLeavers;

    public IReadOnlyList<SceneObject> Roots => RootList;

    internal List<SceneObject> RootList { get; } = [];

    /// <summary>The components that do something in every frame.</summary>
    internal IReadOnlyList<Component> Stepping => stepping;

    internal RoutineRunner Routines { get; } = new();

    internal DelayedCalls Calls { get; private set; } = null!;

    internal DestroyQueue DestroyQueue { get; private set; } = null!;

    /// <summary>The scene that new root objects belong to.</summary>
    internal string CurrentScene { get; set; } = "";

    /// <summary>An active object by name, anywhere.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var root in RootList)
        {
            if (FindActive(root, name) is { } found) return found;
        }

        return null;
    }

    /// <summary>The first active component of that type, anywhere.</summary>
    public T? FindComponent<T>() where T : class
    {
        foreach (var root in RootList)
        {
            if (root.GetBelow<T>() is { } found) return found;
        }

        return null;
    }

    public List<T> FindComponents<T>(bool withInactive = false) where T : class =>
        [.. RootList.SelectMany(root => root.GetAllBelow<T>(withInactive))];

    /// <summary>
    /// Brings a text from outside (a kit, another thread's answer) to every component of the named object that has the method.
    /// </summary>
    public bool Send(string objectName, string method, string text) => Find(objectName)?.Call(method, text) ?? false;

    protected override void OnStart()
    {
        // Must exist before the registrations below, because the delegate for Calls.Step is bound
        // to this instance at once.
        Calls = new DelayedCalls(App.Clock);
        DestroyQueue = new DestroyQueue(App.Clock);
        App.Get<MainThread>();
        // RunFrames passes over what has not started, so starts are registered ahead of it to let
        // a component step in the frame in which it starts.
        App.Each(FramePhase.Steps, RunStarts);
        App.Each(FramePhase.Steps, RunFrames);
        App.Each(FramePhase.Steps, Calls.Step);
        App.Each(FramePhase.Steps, () => Routines.Step(isEndOfFrame: false));

        // What replies, delayed calls and tweens have opened meanwhile would otherwise be drawn once before it is filled.
        App.Each(FramePhase.LateSteps, RunStarts);
        App.Each(FramePhase.LateSteps, RunLateFrames);
        // Catches what the late steps themselves have created.
        App.Each(FramePhase.LateSteps, RunStarts);
        App.Each(FramePhase.End, () => Routines.Step(isEndOfFrame: true));
        App.Each(FramePhase.End, DestroyQueue.Flush);
        // Registered after the flush, so that components destroyed by it can be dropped in the
        // same frame.
        App.Each(FramePhase.End, ForgetLeavers);
    }

    protected override void OnStop()
    {
        // Iterates over a copy, since DestroyNow takes the root out of RootList.
        foreach (var root in RootList.ToArray()) root.DestroyNow();
    }

    /// <summary>Adds a complete object to the world as the last child; its components are activated inside this call.</summary>
    internal void Place(SceneObject item, SceneObject? parent)
    {
        item.LinkParent(parent);
        if (parent is null) item.SceneName = CurrentScene;
        (parent?.ChildList ?? RootList).Add(item);
        // Has to come before RefreshActive, which keeps an object inactive until it is placed.
        MarkPlaced(item);
        // Below a destroyed parent the object is linked and listed, but neither activated nor
        // announced.
        if (parent is { IsDestroyed: true }) return;
        item.RefreshActive();
        parent?.ChildrenChanged();
    }

    /// <summary>Adds several root objects; all are in the world before any callback runs.</summary>
    internal void PlaceRoots(IReadOnlyList<SceneObject> roots)
    {
        foreach (var root in roots)
        {
            // The parent link is not touched here, so callers clear it first, as Scenes does with
            // the children of its copied template.
            root.SceneName = CurrentScene;
            RootList.Add(root);
            MarkPlaced(root);
        }

        SceneObject.WakeTogether(roots);
    }

    internal void Move(SceneObject item, SceneObject? parent)
    {
        // Remembered before LinkParent overwrites it, for the removal and the notice below. The
        // caller must rule out a move below the object itself or its descendants, as SetParent
        // does.
        var before = item.Parent;
        (before?.ChildList ?? RootList).Remove(item);
        item.LinkParent(parent);
        if (parent is null) item.SceneName = CurrentScene;
        (parent?.ChildList ?? RootList).Add(item);
        item.Rect?.MarkLayoutDirty();
        // The cached matrix still contains the old parent's placement.
        item.MarkMoved();
        // The new parent may be inactive where the old one was active, or the reverse. Both
        // parents are told afterwards, when the change is complete; if they are the same object,
        // it is told twice.
        item.RefreshActive();
        before?.ChildrenChanged();
        parent?.ChildrenChanged();
    }

    internal void Detach(SceneObject item)
    {
        // The item keeps its parent link; only the parent's list forgets it. Its descendants stay
        // in their own lists.
        var parent = item.Parent;
        (parent?.ChildList ?? RootList).Remove(item);
        if (parent is { IsDestroyed: false }) parent.ChildrenChanged();
    }

    internal void Join(Component component)
    {
        // Without a start callback there is nothing to wait for, so the component counts as
        // started and may step at once.
        if (component.Traits.HasFlag(ComponentTraits.Start)) starting.Add(component);
        else component.IsStarted = true;
        if (component.Traits.HasFlag(ComponentTraits.Frame)) stepping.Add(component);
        if (component.Traits.HasFlag(ComponentTraits.LateFrame)) lateStepping.Add(component);
        if (component.Traits.HasFlag(ComponentTraits.BeforeDrawn)) drawWatchers.Add(component);
    }

    /// <summary>Calls the before-draw callbacks for a camera.</summary>
    internal void TellWatchers(Camera camera)
    {
        // An index loop tolerates callbacks that add components; a foreach would throw. Those
        // added are reached in the same pass.
        for (var i = 0; i < drawWatchers.Count; i++)
        {
            var component = drawWatchers[i];
            // The mask has one bit per layer. Mask 8 shifted by layer 3 gives 1, so the component
            // is told; shifted by layer 2 it gives 2, whose lowest bit is 0, so it is skipped.
            if (!component.IsRunning || (camera.Mask >> component.Owner.Layer & 1) == 0) continue;
            try
            {
                component.OnBeforeDrawn(camera);
            }
            catch (Exception error) when (!App.Log.ThrowsErrors)
            {
                Report(component, error);
            }
        }
    }

    /// <summary>
    /// Removing the component here would shift the indexes of a step loop that may be under way.
    /// </summary>
    internal void Leave(Component component) => hasLeavers |= component.IsCreated;

    internal void Broadcast(Action<Component> call, ComponentTraits trait)
    {
        // The search returns a list of its own, so a call may change the scene; hence the check
        // whether an earlier call has destroyed the component.
        foreach (var component in FindComponents<Component>())
        {
            if (!component.IsDestroyed && component.Traits.HasFlag(trait)) component.Guarded(call);
        }
    }

    private static void MarkPlaced(SceneObject item)
    {
        // Covers the whole subtree before activation, because RefreshActive asks this of the very
        // object it is called on, also later for a child that was switched off.
        item.IsPlaced = true;
        foreach (var child in item.ChildList) MarkPlaced(child);
    }

    private static SceneObject? FindActive(SceneObject item, string name)
    {
        // Nothing below an inactive object can be active, so the whole branch is skipped.
        if (!item.IsActive) return null;
        if (item.Name == name) return item;
        foreach (var child in item.ChildList)
        {
            if (FindActive(child, name) is { } found) return found;
        }

        return null;
    }

    // What a start creates is started in the same frame; what is disabled waits for its turn.
    private void RunStarts()
    {
        for (var i = 0; i < starting.Count; i++)
        {
            var component = starting[i];
            if (!component.IsRunning || component.IsStarted || DestroyQueue.Contains(component)) continue;
            // Set before the call, so a start that fails or leads back here is not run a second
            // time.
            component.IsStarted = true;
            component.Guarded(static starting => starting.OnStart());
        }

        // Disabled components and those waiting for destruction stay listed; a disabled one gets
        // its start once it runs again.
        starting.RemoveAll(static component => component.IsStarted || component.IsDestroyed);
    }

    private void RunFrames()
    {
        for (var i = 0; i < stepping.Count; i++)
        {
            var component = stepping[i];
            // A component with a start callback that is created during this loop is passed over.
            // It starts in the late phase, may take its late step in this frame, and gets its
            // first OnFrame in the next.
            if (!component.IsRunning || !component.IsStarted) continue;
            try
            {
                component.OnFrame();
            }
            catch (Exception error) when (!App.Log.ThrowsErrors)
            {
                // One failing component is logged and the rest still step, unless the log is set
                // to throw errors; then the filter lets the exception through.
                Report(component, error);
            }
        }
    }

    private void RunLateFrames()
    {
        for (var i = 0; i < lateStepping.Count; i++)
        {
            var component = lateStepping[i];
            if (!component.IsRunning || !component.IsStarted) continue;
            try
            {
                component.OnLateFrame();
            }
            catch (Exception error) when (!App.Log.ThrowsErrors)
            {
                Report(component, error);
            }
        }
    }

    private void Report(Component component, Exception error) => App.Log.Error($"{component.Name}: {error}");

    private void ForgetLeavers()
    {
        if (!hasLeavers) return;
        hasLeavers = false;
        starting.RemoveAll(static component => component.IsDestroyed);
        stepping.RemoveAll(static component => component.IsDestroyed);
        lateStepping.RemoveAll(static component => component.IsDestroyed);
        drawWatchers.RemoveAll(static component => component.IsDestroyed);
    }
}
