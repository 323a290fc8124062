using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>
/// Turns taps on the objects of a scene into its interactive state, unless a screen lies over them. From one object to the next it
/// passes through the idle state, one step a frame.
/// </summary>
public sealed class InteractiveHandler : Component
{
    private const int Idle = (int)InteractiveState.Idle;
    private const int None = (int)InteractiveState.None;
    private readonly Queue<int> operations = new();
    private readonly RayHit[] raycastHitResults = new RayHit[5];
    private int lastState;
    private int changingTargetState = None;

    /// <summary>The state that the scene begins in.</summary>
    [Stored]
    private int state = Idle;

    /// <summary>Is called on every change, before the object that stands for the new state does.</summary>
    public OnInteractiveStateChanged? StateActionMapping;

    /// <summary>What stands before the objects. A tap on it is none for them.</summary>
    [NotStored]
    public SceneObject? Foreground { get; set; }

    public int State => state;

    public bool IsChanging() => changingTargetState != None;

    /// <summary>Requests a state; refused while a change is being dispatched.</summary>
    public void ChangeState(int state)
    {
        Log.Info($"from ({lastState}) to ({state})");
        if (IsChanging()) Log.Warning("The interactive state is still changing.");
        else ChangeStateInternal(lastState, state);
    }

    public void ChangeStateInternal(int from, int to)
    {
        if (from != Idle) operations.Enqueue(Idle);
        operations.Enqueue(to);
        lastState = to;
    }

    public Camera? GetMainCameraOrFirstActiveCamera() =>
        Camera.Main ?? App.Current.World.FindComponents<Camera>().Find(camera => camera.IsRunning);

    protected override void OnStart() => lastState = state;

    protected override void OnFrame()
    {
        if (InputState.Current.IsDown() && !PointerEvents.Current.IsOverUi()) Tap();
        if (operations.TryDequeue(out var next)) Enter(next);
    }

    protected override void OnLateFrame() => InteractiveManager.Instance.ApplyHiddenList();

    private void Tap()
    {
        if (GetMainCameraOrFirstActiveCamera().OrNone() is not { } camera)
        {
            Log.Warning("Can't find active mainCamera or any active camera.");
            return;
        }

        var ray = camera.ScreenRay(InputState.Current.Pointer);
        var count = App.Current.Get<Physics>().CastAll(ray, raycastHitResults);
        foreach (var hit in raycastHitResults.AsSpan(0, count))
        {
            var state = InteractiveManager.Instance.GetInteractiveStateByCollider(hit.Collider);
            if (state == None) continue;
            if (Foreground == null || Foreground!.MeshAt(ray, out var distance) is null || distance > hit.Distance) ChangeState(state);
            return;
        }
    }

    private void Enter(int target)
    {
        changingTargetState = target;
        try
        {
            if (target != state) Tell(target);
        }
        finally
        {
            (state, changingTargetState) = (target, None);
        }
    }

    private void Tell(int target)
    {
        StateActionMapping?.Invoke(state, target);

        // The object may be gone since it was tapped.
        if (InteractiveManager.Instance.StateInteractiveDataMapping.TryGetValue(target, out var data))
            data.StateActionMapping(state, target);
    }
}
