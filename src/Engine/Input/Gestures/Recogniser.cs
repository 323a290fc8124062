using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Watches for one kind of gesture and calls the method named by <see cref="Message"/> on its object. Canvases in the way don't
/// stop it: receivers that care ask <see cref="PointerEvents.IsOverUi"/>.
/// </summary>
public abstract class Recogniser : Component
{
    private readonly Gesture gesture;
    private readonly Action step;

    protected Recogniser()
    {
        gesture = new Gesture();
        step = () => Step(InputState.Current);
    }

    /// <summary>The method that is called with each <see cref="Gesture"/>.</summary>
    public string Message { get; set; } = "";

    protected bool IsUnderWay => gesture.Phase is GesturePhase.Started or GesturePhase.Updated;

    internal void Step() => App.Current.Guard(step);

    /// <summary>Ends what is under way, as if the fingers had left the screen.</summary>
    internal virtual void Break()
    {
        if (IsUnderWay) End(gesture.Position);
    }

    protected internal override void OnEnabled() => App.Current.Get<Gestures>().Add(this);

    protected internal override void OnDisabled()
    {
        App.Current.Get<Gestures>().Remove(this);
        Break();
    }

    protected abstract void Step(InputState input);

    protected void Begin(Vector2 position) => Begin(position, ObjectAt(position));

    protected void Begin(Vector2 position, SceneObject? startObject) => TellFirst(GesturePhase.Started, position, startObject);

    protected void Update(Vector2 position, float gapChange = 0) => Tell(GesturePhase.Updated, position, gapChange);

    protected void End(Vector2 position) => Tell(GesturePhase.Ended, position);

    /// <summary>Tells of a gesture that is over as soon as it is known.</summary>
    protected void Report(Vector2 position) => TellFirst(GesturePhase.Ended, position, ObjectAt(position));

    protected static SceneObject? ObjectAt(Vector2 position)
    {
        if (PointerEvents.Current.FrontHit(position) is { } hit) return hit;
        return Camera.Main is { } camera ? App.Current.Get<Physics>().Cast(camera.ScreenRay(position))?.Object : null;
    }

    private void TellFirst(GesturePhase phase, Vector2 position, SceneObject? startObject)
    {
        gesture.StartPosition = gesture.Position = position;
        gesture.StartObject = startObject;
        Tell(phase, position);
    }

    private void Tell(GesturePhase phase, Vector2 position, float gapChange = 0)
    {
        gesture.Phase = phase;
        gesture.Movement = position - gesture.Position;
        gesture.Position = position;
        gesture.GapChange = gapChange;
        Owner.Call(Message, gesture);
    }
}
