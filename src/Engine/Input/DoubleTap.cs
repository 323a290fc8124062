using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Knows the second tap of a double tap. It may click the same thing again, but nothing that has just come under the finger, such as what
/// lies behind a panel that the first tap has closed.
/// </summary>
/// <param name="clock">Tells the time between the taps.</param>
/// <param name="findTarget">Gives what a click at a screen point would reach.</param>
internal sealed class DoubleTap(Clock clock, Func<Vector2, SceneObject?> findTarget)
{
    private const float Seconds = 0.4f;
    private const float Pixels = 24;

    // A server may take its time before the panel closes.
    private const float LongestWait = 10;

    private SceneObject? clicked;
    private SceneObject? present;
    private Vector2 place;
    private float clickTime = float.NegativeInfinity;
    private float changeTime;

    public void Note(SceneObject target, Vector2 point)
    {
        clicked = present = target;
        (place, clickTime) = (point, clock.RealTime);
    }

    /// <summary>Ends the wait for a second tap: the player has done something else.</summary>
    public void Forget()
    {
        clicked = present = null;
        clickTime = float.NegativeInfinity;
    }

    /// <summary>Notes when something else comes to the place of the last click; called in every frame.</summary>
    public void Watch(Vector2 pointer)
    {
        if (Vector2.Distance(place, pointer) >= Pixels) Forget();
        if (clock.RealTime > clickTime + LongestWait) return;

        var now = findTarget(place);
        if (ReferenceEquals(now, present)) return;

        (present, changeTime) = (now, clock.RealTime);
    }

    /// <summary>True when a press would click what the player can't have seen yet.</summary>
    public bool Misses(SceneObject? target, Vector2 point) =>
        target is not null && !ReferenceEquals(target, clicked) && !ReferenceEquals(present, clicked)
        && clock.RealTime < changeTime + Seconds && Vector2.Distance(place, point) < Pixels;
}
