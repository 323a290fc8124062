namespace Brenvale.Engine;

/// <summary>Called when the drag of its object ends.</summary>
public interface IEndDrag : IPointerHandler<IEndDrag>
{
    void OnEndDrag(PointerEvent e);

    static void IPointerHandler<IEndDrag>.Run(IEndDrag handler, PointerEvent e) => handler.OnEndDrag(e);
}
