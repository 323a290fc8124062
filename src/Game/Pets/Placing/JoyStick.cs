using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>Turns drags on its object into a direction. Positions are pixels from the lower left.</summary>
public sealed class JoyStick : Component, IPointerDown, IDrag, IEndDrag, IPointerUp
{
    private const float Shortest = 0.00001f;

    private Vector2 pressedAt;

    /// <summary>Raised with the place of the press, as the stick's middle and as the finger's place.</summary>
    public Signal<Vector2, Vector2> PointerDownEvent { get; } = new();

    /// <summary>Raised with the finger's place.</summary>
    public Signal<Vector2> DragEvent { get; } = new();

    public Signal PointerUpEvent { get; } = new();

    /// <summary>Raised with a direction of length 1, however far the finger is; zero when it is back or the drag has ended.</summary>
    public Signal<Vector2> SetDirEvent { get; } = new();

    public Signal StopSetDirEvent { get; } = new();

    public void OnPointerDown(PointerEvent e)
    {
        pressedAt = e.Position;
        PointerDownEvent.Raise(pressedAt, pressedAt);
    }

    public void OnDrag(PointerEvent e)
    {
        DragEvent.Raise(e.Position);
        var way = e.Position - pressedAt;
        SetDirEvent.Raise(way.Length() > Shortest ? Vector2.Normalize(way) : Vector2.Zero);
    }

    public void OnEndDrag(PointerEvent e) => SetDirEvent.Raise(Vector2.Zero);

    public void OnPointerUp(PointerEvent e)
    {
        PointerUpEvent.Raise();
        StopSetDirEvent.Raise();
    }
}
