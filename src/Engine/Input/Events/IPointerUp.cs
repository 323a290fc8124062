namespace Brenvale.Engine;

/// <summary>Called when the press on its object ends, wherever the pointer is then.</summary>
public interface IPointerUp : IPointerHandler<IPointerUp>
{
    void OnPointerUp(PointerEvent e);

    static void IPointerHandler<IPointerUp>.Run(IPointerUp handler, PointerEvent e) => handler.OnPointerUp(e);
}
