/*
 * Moves a rectangle by its pivot; the corner setters work out where the pivot must go and hand
 * that to SetPositionOfPivot.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Sizes and places rectangles of a canvas. Places are those of the parent's own space.</summary>
public static class RectTransformExtensions
{
    private static readonly Vector2 LeftTop = new(0, 1);

    /// <summary>The rectangle grows around its pivot.</summary>
    public static void SetSize(this UiRect trans, Vector2 newSize) => trans.Size = newSize;

    public static void SetPivotAndAnchors(this UiRect trans, Vector2 vector) => trans.Pivot = trans.AnchorMin = trans.AnchorMax = vector;

    public static void SetPositionOfPivot(this UiRect trans, Vector2 newPos) =>
        trans.Owner.LocalPosition = new Vector3(newPos, trans.Owner.LocalPosition.Z);

    public static void SetLeftBottomPosition(this UiRect trans, Vector2 newPos) => SetCorner(trans, Vector2.Zero, newPos);

    public static void SetLeftTopPosition(this UiRect trans, Vector2 newPos) => SetCorner(trans, LeftTop, newPos);

    public static void SetRightTopPosition(this UiRect trans, Vector2 newPos) => SetCorner(trans, Vector2.One, newPos);

    /// <summary>
    /// The distance from corner to pivot is a fraction of the size. With pivot (0.5, 0.5), size
    /// (200, 100) and the left top corner wanted at (10, 20), the offset is (0.5, -0.5) * size =
    /// (100, -50), so the pivot goes to (110, -30).
    /// </summary>
    private static void SetCorner(UiRect trans, Vector2 corner, Vector2 newPos) =>
        trans.SetPositionOfPivot(newPos + (trans.Pivot - corner) * trans.Size);
}
