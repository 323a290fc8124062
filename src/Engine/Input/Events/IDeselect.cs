namespace Brenvale.Engine;

/// <summary>Hears when its object loses the keyboard.</summary>
public interface IDeselect : IPointerHandler<IDeselect>
{
    void OnDeselect(PointerEvent e);

    static void IPointerHandler<IDeselect>.Run(IDeselect handler, PointerEvent e) => handler.OnDeselect(e);
}
