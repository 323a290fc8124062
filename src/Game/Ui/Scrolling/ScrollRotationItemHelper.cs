using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Turns an item of a list on its way from one point to another.</summary>
public sealed class ScrollRotationItemHelper : ScrollItemEffect
{
    private float distance;

    public SceneObject starPosition = null!;
    public SceneObject endPosition = null!;

    /// <summary>The angles at the first point.</summary>
    public Vector3 startValue;

    /// <summary>The angles at the second point and beyond.</summary>
    public Vector3 endValue;

    protected override void Prepare() => distance = Distance(starPosition.Position, endPosition.Position);

    protected override float FindPart() => Distance(starPosition.Position, Owner.Position) / distance;

    protected override void Show(float part) => Owner.LocalAngles = Vector3.Lerp(startValue, endValue, part);
}
