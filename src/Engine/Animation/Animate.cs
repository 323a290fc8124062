/*
 * Makes motions that carry a value to its end within some seconds, and adds them to the
 * MotionRunner of App.Current, so there must be a current app. Most methods only supply a way to
 * read and write one property and pass through Float, Int or Vector to Start. Call and Sequence
 * add their own kinds of motion. The motion is returned after it was added, so that callers can
 * chain settings such as Ease, Loops and OnDone. Its target is what Kill finds it by.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Starts motions: <c>Animate.Position(card, place, 0.3f).Ease(Ease.OutBack).OnDone(Open)</c>.</summary>
public static class Animate
{
    /// <summary>
    /// The end is fixed, whatever the start. The part isn't clamped: from 0 to 10, a part of 0.25
    /// writes 2.5 and an overshooting 1.1 writes 11.
    /// </summary>
    public static ValueMotion<float> Float(EngineObject? target, Func<float> read, Action<float> write, float to, float seconds) =>
        Start(target, read, write, _ => to, static (a, b, part) => a + (b - a) * part, seconds);

    /// <summary>Counts in whole numbers.</summary>
    public static ValueMotion<int> Int(EngineObject? target, Func<int> read, Action<int> write, int to, float seconds) =>
        Start(target, read, write, _ => to, static (a, b, part) => a + (int)MathF.Round((b - a) * part), seconds);

    public static ValueMotion<Vector2> Vector(EngineObject? target, Func<Vector2> read, Action<Vector2> write, Vector2 to, float seconds) =>
        Start(target, read, write, _ => to, Mix, seconds);

    public static ValueMotion<Vector3> Vector(EngineObject? target, Func<Vector3> read, Action<Vector3> write, Vector3 to, float seconds) =>
        Start(target, read, write, _ => to, Mix, seconds);

    public static ValueMotion<Vector3> Position(SceneObject item, Vector3 to, float seconds) =>
        Vector(item, () => item.Position, value => item.Position = value, to, seconds);

    public static ValueMotion<Vector3> LocalPosition(SceneObject item, Vector3 to, float seconds) =>
        Vector(item, () => item.LocalPosition, value => item.LocalPosition = value, to, seconds);

    /// <summary>
    /// Y and Z are read afresh at each write, so a LocalY motion can run on the same item at the
    /// same time.
    /// </summary>
    public static ValueMotion<float> LocalX(SceneObject item, float to, float seconds) =>
        Float(item, () => item.LocalPosition.X, value => item.LocalPosition = item.LocalPosition with { X = value }, to, seconds);

    public static ValueMotion<float> LocalY(SceneObject item, float to, float seconds) =>
        Float(item, () => item.LocalPosition.Y, value => item.LocalPosition = item.LocalPosition with { Y = value }, to, seconds);

    /// <summary>Moves a rectangle by its anchored position.</summary>
    public static ValueMotion<Vector2> Place(UiRect rect, Vector2 to, float seconds) =>
        Vector(rect, () => rect.AnchoredPosition, value => rect.AnchoredPosition = value, to, seconds);

    public static ValueMotion<Vector2> Size(UiRect rect, Vector2 to, float seconds) =>
        Vector(rect, () => rect.SizeDelta, value => rect.SizeDelta = value, to, seconds);

    public static ValueMotion<Vector3> Scale(SceneObject item, Vector3 to, float seconds) =>
        Vector(item, () => item.LocalScale, value => item.LocalScale = value, to, seconds);

    public static ValueMotion<Vector3> Scale(SceneObject item, float to, float seconds) => Scale(item, new Vector3(to), seconds);

    /// <summary>Turns to, through or by local angles.</summary>
    public static Motion Turn(SceneObject item, Vector3 angles, float seconds, TurnMode mode = TurnMode.Shortest)
    {
        // These modes mix the three angles as plain numbers, so a turn can go the long way or
        // through more than a full circle. By adds to the start: from 30, by 90 ends at 120, while
        // the other mode ends at 90.
        if (mode != TurnMode.Shortest)
        {
            return Start(item, () => item.LocalAngles, value => item.LocalAngles = value,
                from => mode == TurnMode.By ? from + angles : angles, Mix, seconds);
        }

        // Slerp between rotations takes the shorter way: from 350 to 10 degrees it turns by 20,
        // not back by 340. A turn to 360 from 0 therefore doesn't move. The value is a Quaternion
        // here and a Vector3 above, which is why the method returns the plain Motion.
        var to = Angles.ToRotation(angles);
        return Start(item, () => item.LocalRotation, value => item.LocalRotation = value, _ => to, Quaternion.Slerp, seconds);
    }

    /// <summary>
    /// Within an expression, this method's name hides the type Color, so Mix needs the namespace
    /// before it.
    /// </summary>
    public static ValueMotion<Color> Color(Graphic graphic, Color to, float seconds) =>
        Start(graphic, () => graphic.Color, value => graphic.Color = value, _ => to, Engine.Color.Mix, seconds);

    /// <summary>
    /// A target that isn't an EngineObject still fades, but its motion has no target, so Kill can't
    /// find it by that object.
    /// </summary>
    public static ValueMotion<float> Fade(IFades target, float to, float seconds) =>
        Float(target as EngineObject, () => target.Alpha, value => target.Alpha = value, to, seconds);

    /// <summary>Writes a text letter by letter; no line moves on the way.</summary>
    public static ValueMotion<int> Type(TextGraphic text, string to, float seconds)
    {
        // Only letters that show are counted, so tags take no time. The count begins at 0 whatever
        // the text holds now, and once it reaches the length, the text is written whole with its
        // own tags.
        var length = StyledText.Read(to, text.HasTags).Plain.Length;
        return Int(text, () => 0, visible => text.Text = visible < length ? TextTags.Reveal(to, visible) : to, length, seconds);
    }

    /// <summary>
    /// A property that the material doesn't have yet starts from 0.
    /// </summary>
    public static ValueMotion<float> Material(Material material, string property, float to, float seconds) =>
        Float(material, () => material.Get(property, 0f), value => material.Set(property, value), to, seconds);

    /// <summary>Moves along straight lines from point to point, at an even speed.</summary>
    public static ValueMotion<float> Path(SceneObject item, IReadOnlyList<Vector3> points, float seconds)
    {
        var path = new StraightPath(points);
        // What moves is the part of the path from 0 to 1, not the position, so the item jumps to
        // the first point wherever it was.
        return Float(item, () => 0, part => item.Position = path.At(part), 1, seconds);
    }

    /// <summary>Shakes about the z axis, a second a cycle, until it is killed.</summary>
    public static Motion Shake(SceneObject item, float degrees = 15, int swings = 10)
    {
        // Each write starts from this angle, so the swings don't add up. With a whole number of
        // swings the sine is 0 at both ends of a cycle, and the loop has no jump. By default the
        // item first reaches 15 degrees at part 0.025. Kill leaves it at the angle it has then, so
        // a caller that wants it straight must set that itself.
        var rest = item.LocalAngles;
        return Float(item, () => 0,
            part => item.LocalAngles = rest with { Z = rest.Z + degrees * MathF.Sin(part * swings * MathF.Tau) }, 1, 1)
            .Ease(Ease.Linear)
            .Loops(-1);
    }

    /// <summary>Calls after some seconds of the motions' clock, real time unless told otherwise.</summary>
    public static Motion Call(float seconds, Action action, EngineObject? target = null, bool isScaled = false)
    {
        // This motion only lets time pass, and its end calls the action. Give a target if Kill
        // should be able to stop the call.
        var call = new CallMotion(seconds) { Target = target }.OnDone(action);
        if (!isScaled) call.Unscaled();
        return App.Current.Get<MotionRunner>().Add(call);
    }

    /// <summary>
    /// The sequence is added while still empty, and the caller fills the one it gets back.
    /// </summary>
    public static Sequence Sequence(EngineObject? target = null) => App.Current.Get<MotionRunner>().Add(new Sequence { Target = target });

    /// <summary>
    /// Stops every motion of this target, or with this tag, where it is. An object and its rectangle count as one target.
    /// </summary>
    public static void Kill(object targetOrTag) => App.Current.Get<MotionRunner>().Kill(targetOrTag);

    /// <summary>
    /// The aim gets the start value and returns the end, because a turn by some angles knows its
    /// end only from its start.
    /// </summary>
    private static ValueMotion<T> Start<T>(
        EngineObject? target, Func<T> read, Action<T> write, Func<T, T> aim, Func<T, T, float, T> mix, float seconds) =>
        App.Current.Get<MotionRunner>().Add(new ValueMotion<T>(read, write, aim, mix, seconds) { Target = target });

    // Unclamped, because elastic eases overshoot both ends.
    private static Vector2 Mix(Vector2 from, Vector2 to, float part) => from + (to - from) * part;

    private static Vector3 Mix(Vector3 from, Vector3 to, float part) => from + (to - from) * part;
}
