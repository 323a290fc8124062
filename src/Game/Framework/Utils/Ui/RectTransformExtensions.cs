using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Places rectangles of a canvas.</summary>
public static class RectTransformExtensions
{
    public static void SetPivotAndAnchors(this UiRect trans, Vector2 vector) => trans.Pivot = trans.AnchorMin = trans.AnchorMax = vector;
}
