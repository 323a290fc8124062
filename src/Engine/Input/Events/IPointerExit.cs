namespace Brenvale.Engine;

/// <summary>Called when the pointer leaves its object and everything below it.</summary>
public interface IPointerExit : IPointerHandler<IPointerExit>
{
    void OnPointerExit(PointerEvent e);

    static void IPointerHandler<IPointerExit>.Run(IPointerExit handler, PointerEvent e) => handler.OnPointerExit(e);
}
