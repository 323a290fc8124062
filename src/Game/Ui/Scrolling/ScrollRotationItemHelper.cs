using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Turns an item of a list on its way from one point to another.</summary>
public sealed class ScrollRotationItemHelper : ScrollItemEffect
{
    private float distance;

    public SceneObject StartPosition = null!;
    public SceneObject EndPosition = null!;

    /// <summary>The angles at the first point.</summary>
    public Vector3 StartValue;

    /// <summary>The angles at the second point and beyond.</summary>
    public Vector3 EndValue;

    protected override void Prepare() => distance = Distance(StartPosition.Position, EndPosition.Position);

    protected override float FindPart() => Distance(StartPosition.Position, Owner.Position) / distance;

    protected override void Show(float part) => Owner.LocalAngles = Vector3.Lerp(StartValue, EndValue, part);
}
