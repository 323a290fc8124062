namespace Brenvale.Engine;

/// <summary>Called when the pointer comes over its object or anything below it.</summary>
public interface IPointerEnter : IPointerHandler<IPointerEnter>
{
    void OnPointerEnter(PointerEvent e);

    static void IPointerHandler<IPointerEnter>.Run(IPointerEnter handler, PointerEvent e) => handler.OnPointerEnter(e);
}
