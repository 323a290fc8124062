using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// Distinguishes picking an item up from scrolling the list: the pointer rests for a moment, or is
/// pulled upward, however quickly or slantingly and however late in the press.
/// </summary>
public abstract class PickUpArea : Component, IPointerDown
{
    private const float SecondsToDecide = 0.2f;

    // In pixels.
    private const float Trembling = 2;
    private const float Pulled = 12;
    private const float SurelyUp = 70;

    // The least slope (vertical over horizontal) that counts as a pull.
    private const float Slant = 0.5f;
    private Vector2 mouseInitValue;
    private bool isPointDown;

    /// <summary>Raised when the player takes the item.</summary>
    public Signal VerticalDrag { get; } = new();

    /// <summary>Whether a pointer movement leads out of the list rather than along it.</summary>
    public static bool IsPull(Vector2 way) => way.Y > MathF.Abs(way.X) * Slant;

    /// <summary>False where only a pull takes the item.</summary>
    protected virtual bool TakesByHolding => true;

    protected virtual bool MayTake => true;

    public void OnPointerDown(PointerEvent e)
    {
        (isPointDown, mouseInitValue) = (true, e.Position);
        CancelCalls(CheckMouseOffValue);
        if (TakesByHolding) CallLater(CheckMouseOffValue, SecondsToDecide);
    }

    public void CheckMouseOffValue()
    {
        var (aside, up) = (MathF.Abs(Way.X), Way.Y);
        if (isPointDown && ((aside < Trembling && up < Trembling) || up > aside)) Take();
    }

    private Vector2 Way => InputState.Current.Pointer - mouseInitValue;

    protected override void OnFrame()
    {
        if (!isPointDown || !MayTake) return;
        if (Way.Y > SurelyUp || (Way.Y > Pulled && IsPull(Way))) Take();
        isPointDown &= InputState.Current.IsHeld();
    }

    protected override void OnDisabled() => isPointDown = false;

    private void Take()
    {
        isPointDown = false;
        VerticalDrag.Raise();
    }
}
