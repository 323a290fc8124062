namespace Brenvale.Engine;

/// <summary>Receives a press on its object, or on something above it that doesn't listen.</summary>
public interface IPointerDown : IPointerHandler<IPointerDown>
{
    void OnPointerDown(PointerEvent e);

    static void IPointerHandler<IPointerDown>.Run(IPointerDown handler, PointerEvent e) => handler.OnPointerDown(e);
}
