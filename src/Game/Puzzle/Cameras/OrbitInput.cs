using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Decides which drags may orbit a camera, and pans it.</summary>
internal sealed class OrbitInput(OrbitCamera camera)
{
    private const float PanScale = 0.1f;
    private float nextDragTime;

    public bool AreDragsPaused => App.Current.Clock.GameTime < nextDragTime;

    public void AddRecognisers()
    {
        var drags = camera.Owner.GetAll<DragRecogniser>().Select(drag => drag.Fingers).ToList();
        if (!drags.Contains(1)) camera.Owner.Add<DragRecogniser>();
        camera.Owner.GetOrAdd<PinchRecogniser>();
        if (drags.Contains(2)) return;
        var twoFingers = camera.Owner.Add<DragRecogniser>();
        (twoFingers.Fingers, twoFingers.Message) = (2, "OnTwoFingerDrag");
    }

    /// <summary>Ends the auto rotation for a drag, and tells whether that drag may orbit.</summary>
    public bool AcceptDrag(Gesture gesture)
    {
        if (camera.IsAssemblyView) return false;
        (camera.AutoRotates, camera.Orbit.IdleTime) = (false, 0);
        if (!camera.OnlyRotateWhenDragStartsOnObject) return true;
        var target = camera.Target;
        if (target == null || target.Get<BoxCollider>() != null) return target != null && gesture.StartObject == target;
        Log.Warning("The target object has no collider set. OnlyRotateWhenDragStartsOnObject won't work.");
        return camera.OnlyRotateWhenDragStartsOnObject = false;
    }

    public void Pan(Gesture gesture)
    {
        var scale = App.Current.Screen.ToCentimetres(1) * camera.Distance / 5 * PanScale;
        var way = gesture.Movement * (camera.InvertPanningDirections ? scale : -scale);
        camera.Orbit.Ideal.Pan = gesture.Phase == GesturePhase.Ended ? default : camera.Owner.Right * way.X + camera.Owner.Up * way.Y;
        PauseDrags();
    }

    /// <summary>The finger that is left over from a two-finger gesture must not turn the view.</summary>
    public void PauseDrags() => nextDragTime = App.Current.Clock.GameTime + 0.25f;
}
