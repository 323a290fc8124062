namespace Brenvale.Engine;

/// <summary>Takes drags: the nearest object upward that has one gets the whole drag.</summary>
public interface IDrag : IPointerHandler<IDrag>
{
    void OnDrag(PointerEvent e);

    static void IPointerHandler<IDrag>.Run(IDrag handler, PointerEvent e) => handler.OnDrag(e);
}
