namespace Brenvale.Engine;

/// <summary>Called when its object loses the keyboard focus.</summary>
public interface IDeselect : IPointerHandler<IDeselect>
{
    void OnDeselect(PointerEvent e);

    static void IPointerHandler<IDeselect>.Run(IDeselect handler, PointerEvent e) => handler.OnDeselect(e);
}
