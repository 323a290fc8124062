using System.Numerics;

namespace Brenvale.Game.Ui;

/// <summary>Makes an item of a list larger or smaller with its distance from the middle.</summary>
public sealed class ScrollScaleItemHelper : ScrollItemEffect
{
    /// <summary>The scale at <see cref="DistanceToEndValue"/> and beyond.</summary>
    public Vector3 StartValue;

    /// <summary>The scale in the middle.</summary>
    public Vector3 EndValue;

    /// <summary>In units of the world, of which each is 100 of the canvas.</summary>
    public float DistanceToEndValue = 1;

    /// <summary>The values are sizes of the rectangle, so that the neighbours make room.</summary>
    public bool UseRectValue;

    /// <summary>Off, the item looks as it does far from the middle.</summary>
    public override void SetStatus(bool state)
    {
        base.SetStatus(state);
        if (!state) Show(0);
    }

    protected override float FindPart() => Nearness(DistanceToEndValue);

    protected override void Show(float part)
    {
        var value = Vector3.Lerp(StartValue, EndValue, part);
        if (UseRectValue) Rect!.Size = new Vector2(value.X, value.Y);
        else Owner.LocalScale = value;
    }
}
