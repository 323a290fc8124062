namespace Brenvale.Engine;

/// <summary>Takes the wheel while the pointer is over its object.</summary>
public interface IWheel : IPointerHandler<IWheel>
{
    void OnWheel(PointerEvent e);

    static void IPointerHandler<IWheel>.Run(IWheel handler, PointerEvent e) => handler.OnWheel(e);
}
