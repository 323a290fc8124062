using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Turns what the pointer does to an object into plain callbacks.</summary>
public sealed class EventTriggerListener
    : Component, IPointerClick, IPointerDown, IPointerEnter, IPointerExit, IPointerUp, ISelect, IUpdateSelected
{
    public VoidDelegate? OnClick;
    public VoidDelegate? OnDown;
    public VoidDelegate? OnEnter;
    public VoidDelegate? OnExit;
    public VoidDelegate? OnUp;
    public VoidDelegate? OnSelect;
    public VoidDelegate? OnUpdateSelect;

    /// <param name="go">The object that the event came to.</param>
    public delegate void VoidDelegate(SceneObject go);

    /// <summary>The object's listener; it gets one if it has none.</summary>
    public static EventTriggerListener Get(SceneObject go) => go.GetOrAdd<EventTriggerListener>();

    void IPointerClick.OnPointerClick(PointerEvent e) => OnClick?.Invoke(Owner);

    void IPointerDown.OnPointerDown(PointerEvent e) => OnDown?.Invoke(Owner);

    void IPointerEnter.OnPointerEnter(PointerEvent e) => OnEnter?.Invoke(Owner);

    void IPointerExit.OnPointerExit(PointerEvent e) => OnExit?.Invoke(Owner);

    void IPointerUp.OnPointerUp(PointerEvent e) => OnUp?.Invoke(Owner);

    void ISelect.OnSelect(PointerEvent e) => OnSelect?.Invoke(Owner);

    void IUpdateSelected.OnUpdateSelected(PointerEvent e) => OnUpdateSelect?.Invoke(Owner);
}
