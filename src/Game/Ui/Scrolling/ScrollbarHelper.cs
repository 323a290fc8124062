using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Lets the drags of a scroll bar count as drags of its list, and a press beside its handle, too.</summary>
public sealed class ScrollbarHelper : Component, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    public ScrollRectHelper? srh { get; set; }

    public void Init(ScrollRectHelper scrollRectHelper) => srh = scrollRectHelper;

    public void OnPointerUp(PointerEvent e)
    {
        if (!e.IsDragging) OnEndDrag(e);
    }

    public void OnBeginDrag(PointerEvent e) => srh.OrNone()?.OnBeginDrag(e);

    public void OnDrag(PointerEvent e) => srh.OrNone()?.OnDrag(e);

    public void OnEndDrag(PointerEvent e) => srh.OrNone()?.OnEndDrag(e);
}
