using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Dispatches pointer events to the components in canvases.</summary>
public sealed class PointerEvents : AppPart
{
    private readonly PointerEvent pointer = new();
    private InputState input = null!;
    private ScreenOrder screen = null!;
    private Focus focus = null!;
    private DoubleTap doubleTap = null!;
    private SceneObject? clickTarget;

    public static PointerEvents Current => App.Current.Get<PointerEvents>();

    /// <summary>Pixels that a press may move before it becomes a drag.</summary>
    public float DragThreshold { get; set; } = 10;

    /// <summary>True when the wheel turned over something that takes it.</summary>
    internal bool TookWheel { get; private set; }

    /// <summary>True when a click would reach a control that can be used.</summary>
    public bool IsOverControl => FindHandler<IPointerClick>(pointer.Hit)?.Get<Control>() is { IsUsable: true };

    /// <summary>True when something in a canvas lies under the pointer.</summary>
    public bool IsOverUi() => FrontHit(input.Pointer) is not null;

    /// <summary>The front object under a screen point that takes touches.</summary>
    public SceneObject? FrontHit(Vector2 point) => screen.FrontHit(point);

    /// <summary>True while a tap there would count as the second one of a double tap, which clicks nothing new.</summary>
    internal bool IsPaused(Vector2 point)
    {
        doubleTap.Watch(input.Pointer);
        return doubleTap.Misses(FindClickTarget(point), point);
    }

    /// <summary>Fills the list with all objects under a screen point that take touches, front first.</summary>
    public void FindHits(Vector2 point, List<SceneObject> hits) => screen.FindHits(point, hits);

    /// <summary>Runs one kind of handler on this very object; false when it has none that is switched on.</summary>
    public bool Send<T>(SceneObject? target, PointerEvent e) where T : class, IPointerHandler<T>
    {
        if (target == null) return false;
        var isHandled = false;
        var components = target.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].IsRunning || components[i] is not T handler) continue;
            isHandled = true;
            Run(handler, components[i], e);
        }

        return isHandled;
    }

    /// <summary>The nearest object, from this one upward, that has such a handler.</summary>
    public static SceneObject? FindHandler<T>(SceneObject? from) where T : class, IPointerHandler<T>
    {
        for (var at = from.OrNone(); at is not null; at = at.Parent)
        {
            foreach (var component in at.ComponentList)
            {
                if (component.IsRunning && component is T) return at;
            }
        }

        return null;
    }

    /// <summary>Offers an event to the nearest handler upward, and on to the next one if that leaves it; gives who took it.</summary>
    public SceneObject? Offer<T>(SceneObject? from, PointerEvent e) where T : class, IPointerHandler<T>
    {
        while (FindHandler<T>(from) is { } target)
        {
            e.IsPassedOn = false;
            var above = target.Parent;
            Send<T>(target, e);
            if (!e.IsPassedOn) return target;
            from = above;
        }

        return null;
    }

    protected override void OnStart()
    {
        input = App.Get<InputState>();
        screen = App.Get<ScreenOrder>();
        App.Each(FramePhase.Input, Step);
        focus = App.Get<Focus>();
        doubleTap = new DoubleTap(App.Clock, FindClickTarget);
    }

    private void Step()
    {
        pointer.Position = input.Pointer;
        pointer.Movement = input.Movement;
        pointer.Wheel = input.Wheel;
        Hover(FrontHit(pointer.Pressed?.Get<Control>()?.FollowSqueeze(pointer.Position) ?? pointer.Position));
        if (pointer.Wheel != 0) doubleTap.Forget();
        doubleTap.Watch(pointer.Position);
        if (input.IsDown()) Press();
        if (input.IsHeld() || input.IsUp()) Move();
        if (input.IsUp()) Release();
        TookWheel = pointer.Wheel != 0 && Offer<IWheel>(pointer.Hit, pointer) is not null;
    }

    private void Hover(SceneObject? hit)
    {
        var last = pointer.Hit.OrNone();
        pointer.Hit = hit;
        if (ReferenceEquals(last, hit)) return;
        for (var at = last; at is not null && !IsWithin(hit, at); at = at.Parent) Send<IPointerExit>(at, pointer);
        for (var at = hit; at is not null && !IsWithin(last, at); at = at.Parent) Send<IPointerEnter>(at, pointer);
    }

    private static bool IsWithin(SceneObject? item, SceneObject other) =>
        item is not null && (ReferenceEquals(item, other) || item.IsBelow(other));

    private SceneObject? FindClickTarget(Vector2 point) => FindHandler<IPointerClick>(FrontHit(point));

    private void Press()
    {
        pointer.StartPosition = pointer.Position;
        pointer.IsDragging = pointer.DragsAtOnce = pointer.IsNoClick = false;
        focus.Give(FindHandler<ISelect>(pointer.Hit));
        clickTarget = FindHandler<IPointerClick>(pointer.Hit);
        if (doubleTap.Misses(clickTarget, pointer.Position)) clickTarget = null;
        pointer.Dragged = FindHandler<IDrag>(pointer.Hit);
        pointer.Pressed = Offer<IPointerDown>(pointer.Hit, pointer) ?? clickTarget;
        Send<IPrepareDrag>(pointer.Dragged, pointer);
    }

    private void Move()
    {
        if (pointer.Dragged == null || pointer.Movement == Vector2.Zero) return;
        if (!pointer.IsDragging)
        {
            var threshold = pointer.DragsAtOnce ? 0 : DragThreshold;
            if (Vector2.Distance(pointer.StartPosition, pointer.Position) < threshold) return;
            BeginDrag();
        }

        Send<IDrag>(pointer.Dragged, pointer);
    }

    // A button inside a list lets go when the list begins to move.
    private void BeginDrag()
    {
        pointer.IsDragging = true;
        OfferDrag();
        clickTarget = null;
        if (ReferenceEquals(pointer.Pressed, pointer.Dragged)) return;
        Send<IPointerUp>(pointer.Pressed, pointer);
        pointer.Pressed = null;
    }

    /// <summary>A handler that declines the drag passes it to the nearest ancestor that takes drags.</summary>
    private void OfferDrag()
    {
        while (true)
        {
            pointer.IsPassedOn = false;
            Send<IBeginDrag>(pointer.Dragged, pointer);
            if (!pointer.IsPassedOn || FindHandler<IDrag>(pointer.Dragged?.Parent) is not { } above) return;
            pointer.Dragged = above;
            Send<IPrepareDrag>(above, pointer);
        }
    }

    private void Release()
    {
        Send<IPointerUp>(pointer.Pressed, pointer);
        if (!pointer.IsNoClick && clickTarget != null && ReferenceEquals(clickTarget, FindHandler<IPointerClick>(pointer.Hit)))
        {
            doubleTap.Note(clickTarget, pointer.Position);
            Send<IPointerClick>(clickTarget, pointer);
        }

        if (pointer.IsDragging) Send<IEndDrag>(pointer.Dragged, pointer);
        pointer.IsDragging = false;
        pointer.Pressed = pointer.Dragged = clickTarget = null;
    }

    private void Run<T>(T handler, Component component, PointerEvent e) where T : class, IPointerHandler<T>
    {
        try
        {
            T.Run(handler, e);
        }
        catch (Exception error) when (!App.Log.ThrowsErrors)
        {
            App.Log.Error($"{component.Name}: {error}");
        }
    }
}
