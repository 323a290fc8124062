namespace Brenvale.Engine;

/// <summary>Receives a press that may become a drag of its object.</summary>
public interface IPrepareDrag : IPointerHandler<IPrepareDrag>
{
    void OnPrepareDrag(PointerEvent e);

    static void IPointerHandler<IPrepareDrag>.Run(IPrepareDrag handler, PointerEvent e) => handler.OnPrepareDrag(e);
}
