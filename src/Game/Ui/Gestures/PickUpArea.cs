using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// Tells a finger that wants to take something out of a list from one that moves the list: it rests for a moment, or goes up
/// more than aside.
/// </summary>
public abstract class PickUpArea : Component, IPointerDown
{
    private const float SecondsToDecide = 0.2f;

    // In pixels.
    private const float Trembling = 2;
    private const float SurelyUp = 70;
    private Vector2 mouseInitValue;
    private bool isPointDown;

    /// <summary>Raised when the player takes the item.</summary>
    public Signal m_VerticalDrag { get; } = new();

    public void OnPointerDown(PointerEvent e)
    {
        (isPointDown, mouseInitValue) = (true, e.Position);
        CancelCalls(CheckMouseOffValue);
        CallLater(CheckMouseOffValue, SecondsToDecide);
    }

    public void CheckMouseOffValue()
    {
        CancelCalls(CheckMouseOffValue);
        if (!isPointDown) return;
        isPointDown = false;
        var (aside, up) = (MathF.Abs(Way.X), Way.Y);
        if ((aside < Trembling && up < Trembling) || up > SurelyUp || up > aside) m_VerticalDrag.Raise();
    }

    private Vector2 Way => InputState.Current.Pointer - mouseInitValue;

    protected override void OnFrame() => isPointDown &= !InputState.Current.IsUp();

    protected override void OnDestroyed() => m_VerticalDrag.ClearAll();
}
