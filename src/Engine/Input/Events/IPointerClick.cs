namespace Brenvale.Engine;

/// <summary>Receives a press that was released over the same object without a drag.</summary>
public interface IPointerClick : IPointerHandler<IPointerClick>
{
    void OnPointerClick(PointerEvent e);

    static void IPointerHandler<IPointerClick>.Run(IPointerClick handler, PointerEvent e) => handler.OnPointerClick(e);
}
