namespace Brenvale.Engine;

/// <summary>Is called every frame while its object has the keyboard focus.</summary>
public interface IUpdateSelected : IPointerHandler<IUpdateSelected>
{
    void OnUpdateSelected(PointerEvent e);

    static void IPointerHandler<IUpdateSelected>.Run(IUpdateSelected handler, PointerEvent e) => handler.OnUpdateSelected(e);
}
