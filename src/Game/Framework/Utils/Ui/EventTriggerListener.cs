using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Turns what the pointer does to an object into plain callbacks.</summary>
public sealed class EventTriggerListener
    : Component, IPointerClick, IPointerDown, IPointerEnter, IPointerExit, IPointerUp, ISelect, IUpdateSelected
{
    public VoidDelegate? onClick;
    public VoidDelegate? onDown;
    public VoidDelegate? onEnter;
    public VoidDelegate? onExit;
    public VoidDelegate? onUp;
    public VoidDelegate? onSelect;
    public VoidDelegate? onUpdateSelect;

    /// <param name="go">The object that the event came to.</param>
    public delegate void VoidDelegate(SceneObject go);

    /// <summary>The object's listener; it gets one if it has none.</summary>
    public static EventTriggerListener Get(SceneObject go) => go.GetOrAdd<EventTriggerListener>();

    void IPointerClick.OnPointerClick(PointerEvent e) => onClick?.Invoke(Owner);

    void IPointerDown.OnPointerDown(PointerEvent e) => onDown?.Invoke(Owner);

    void IPointerEnter.OnPointerEnter(PointerEvent e) => onEnter?.Invoke(Owner);

    void IPointerExit.OnPointerExit(PointerEvent e) => onExit?.Invoke(Owner);

    void IPointerUp.OnPointerUp(PointerEvent e) => onUp?.Invoke(Owner);

    void ISelect.OnSelect(PointerEvent e) => onSelect?.Invoke(Owner);

    void IUpdateSelected.OnUpdateSelected(PointerEvent e) => onUpdateSelect?.Invoke(Owner);
}
