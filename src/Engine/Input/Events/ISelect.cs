namespace Brenvale.Engine;

/// <summary>Called when its object gets the keyboard focus; a press on the object gives it.</summary>
public interface ISelect : IPointerHandler<ISelect>
{
    void OnSelect(PointerEvent e);

    static void IPointerHandler<ISelect>.Run(ISelect handler, PointerEvent e) => handler.OnSelect(e);
}
