namespace Brenvale.Engine;

/// <summary>Called when a drag of its object begins.</summary>
public interface IBeginDrag : IPointerHandler<IBeginDrag>
{
    void OnBeginDrag(PointerEvent e);

    static void IPointerHandler<IBeginDrag>.Run(IBeginDrag handler, PointerEvent e) => handler.OnBeginDrag(e);
}
