/*
 * Turns the pointer to a floor and writes the floor's name, either at once with Show or animated
 * with MoveTo. Both take the angle from AngleOf and set it through Turn.
 */
using System.Collections;
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The pointer over the floors.</summary>
public sealed class FortuneDial : Component
{
    /// <summary>The floors stand on half an ellipse, this much lower than wide.</summary>
    private const float Flatness = 0.71f;

    /// <summary>
    /// The last angle set, from which the next animation starts.
    /// </summary>
    private float angle;

    public SceneObject Pointer = null!;
    public Text FloorText = null!;

    /// <param name="floorId">From 0.</param>
    public IEnumerator MoveTo(int floorId, float seconds)
    {
        yield return Animate.Float(Pointer, () => angle, Turn, AngleOf(floorId), seconds).Ease(Ease.InOutSine);
        // Written after the movement, so the name changes on arrival.
        Write(floorId);
    }

    public void Show(int floorId)
    {
        Turn(AngleOf(floorId));
        Write(floorId);
    }

    private static float AngleOf(int floorId)
    {
        // Half a floor is added to aim at the middle of its slice. With 20 floors, floor 0 lies at
        // 4.5 degrees on the arc, which flattening turns into a pointer angle of about 86.8; the
        // top gets -86.8.
        var place = MathF.PI * (floorId + 0.5f) / FortuneTowerData.MAX_FLOOR;
        return float.RadiansToDegrees(MathF.Atan2(MathF.Cos(place), MathF.Sin(place) * Flatness));
    }

    private void Turn(float degrees)
    {
        angle = degrees;
        Pointer.LocalAngles = new Vector3(0, 0, degrees);
    }

    private void Write(int floorId) => FloorText.Text = FortuneTexts.Floor(floorId);
}
