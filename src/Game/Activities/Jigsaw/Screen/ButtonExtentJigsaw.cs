using Brenvale.Engine;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>A piece in the tray: a tap turns it, an upward pull takes it out, and a sideways drag scrolls the tray.</summary>
public sealed class ButtonExtentJigsaw : PickUpArea, IPointerClick
{
    public Signal VerticalClick { get; } = new();

    protected override bool TakesByHolding => false;

    // Once the tray scrolls, the drag stays with it.
    protected override bool MayTake => Owner.GetAbove<ScrollView>() is not { IsDragging: true };

    public void OnPointerClick(PointerEvent e) => VerticalClick.Raise();
}
