using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Lets the drags of a scroll bar count as drags of its list, and a press beside its handle, too.</summary>
public sealed class ScrollbarHelper : Component, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    public ScrollRectHelper? Srh { get; set; }

    public void Init(ScrollRectHelper scrollRectHelper) => Srh = scrollRectHelper;

    public void OnPointerUp(PointerEvent e)
    {
        if (!e.IsDragging) OnEndDrag(e);
    }

    public void OnBeginDrag(PointerEvent e) => Srh.OrNone()?.OnBeginDrag(e);

    public void OnDrag(PointerEvent e) => Srh.OrNone()?.OnDrag(e);

    public void OnEndDrag(PointerEvent e) => Srh.OrNone()?.OnEndDrag(e);
}
