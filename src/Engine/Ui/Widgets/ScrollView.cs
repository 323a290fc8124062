using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// A window onto a larger content that the player drags, flings and wheels. Code may move the content too, or put another one
/// in its place, at any time.
/// </summary>
public partial class ScrollView : Component, IPrepareDrag, IBeginDrag, IDrag, IEndDrag, IWheel
{
    // A press that stops a fast list is no click on what happens to lie under it.
    private const float FastSpeed = 300;
    private const float WheelStep = 130;
    private Vector2 pointerStart;
    private Vector2 contentStart;

    /// <summary>What is moved.</summary>
    public UiRect? Content { get; set; }

    /// <summary>The part in which the content is seen; the view's own rectangle if not given.</summary>
    public UiRect? Viewport { get; set; }

    public bool Horizontal { get; set; } = true;

    public bool Vertical { get; set; } = true;

    /// <summary>Goes on after a fling.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>The part of the speed that is left after a second.</summary>
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>Can be pulled past its ends, and springs back.</summary>
    public bool IsElastic { get; set; } = true;

    public ScrollBar? HorizontalBar { get; set; }

    public ScrollBar? VerticalBar { get; set; }

    /// <summary>Raised with <see cref="Position"/> when the content was moved or changed its size.</summary>
    public Signal<Vector2> Changed { get; } = new();

    public bool IsDragging { get; private set; }

    /// <summary>Canvas units a second.</summary>
    [NotStored]
    public Vector2 Velocity { get; set; }

    /// <summary>
    /// What is in sight, 0 to 1: left to right and bottom to top. Less or more while the content is pulled past an end.
    /// </summary>
    [NotStored]
    public Vector2 Position
    {
        get => Content == null ? Vector2.Zero : Range().Position;
        set
        {
            MoveTo(0, value.X);
            MoveTo(1, value.Y);
        }
    }

    [NotStored]
    public float HorizontalPosition
    {
        get => Position.X;
        set => MoveTo(0, value);
    }

    /// <summary>1 is the top.</summary>
    [NotStored]
    public float VerticalPosition
    {
        get => Position.Y;
        set => MoveTo(1, value);
    }

    internal override bool NeedsRect => true;

    private UiRect Window => Viewport.OrNone() ?? Rect!;

    /// <summary>Ends every motion that is under way.</summary>
    public void Stop() => Velocity = wheelWay = Vector2.Zero;

    public virtual void OnPrepareDrag(PointerEvent e)
    {
        e.IsNoClick |= Velocity.Length() > FastSpeed;
        Stop();
    }

    /// <summary>A list that only moves downward leaves a sideways drag to the pages around it.</summary>
    public virtual void OnBeginDrag(PointerEvent e)
    {
        var way = Vector2.Abs(e.Position - e.StartPosition);
        e.IsPassedOn = IsLeftToOuter(way.Y > way.X ? 1 : 0);
        if (e.IsPassedOn || Content == null || !Window.TryScreenToLocal(e.StartPosition, out pointerStart)) return;
        var range = Range();
        var pulled = -range.WayBack(Vector2.Zero);
        contentStart = Content.AnchoredPosition - pulled + new Vector2(
            ScrollRange.Unstretch(pulled.X, range.Window.Width), ScrollRange.Unstretch(pulled.Y, range.Window.Height));
        IsDragging = true;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!IsDragging || Content == null || !Window.TryScreenToLocal(e.Position, out var pointer)) return;
        var range = Range();
        var wanted = contentStart + pointer - pointerStart;
        var back = range.WayBack(wanted - Content.AnchoredPosition);
        wanted += back;
        if (IsElastic)
        {
            wanted.X -= ScrollRange.Stretch(back.X, range.Window.Width);
            wanted.Y -= ScrollRange.Stretch(back.Y, range.Window.Height);
        }

        Move(wanted);
    }

    public virtual void OnEndDrag(PointerEvent e) => IsDragging = false;

    /// <summary>A strip that only moves sideways leaves the wheel to a page around it.</summary>
    public virtual void OnWheel(PointerEvent e)
    {
        e.IsPassedOn = IsLeftToOuter(1);
        if (e.IsPassedOn || Content == null) return;
        wheelWay += Vertical ? new Vector2(0, -e.Wheel * WheelStep) : new Vector2(e.Wheel * WheelStep, 0);
        Velocity = Vector2.Zero;
    }

    private bool Moves(int axis) => axis == 0 ? Horizontal : Vertical;

    /// <summary>True when a view around this one moves along an axis on which this one stands still.</summary>
    private bool IsLeftToOuter(int axis)
    {
        if (Moves(axis)) return false;
        var outer = Owner.Parent?.GetAbove<ScrollView>();
        while (outer is not null && !(outer.IsRunning && outer.Moves(axis))) outer = outer.Owner.Parent?.GetAbove<ScrollView>();
        return outer is not null;
    }

    private ScrollRange Range()
    {
        var content = Content!.Area;
        for (var at = Content.Owner; at is not null && !ReferenceEquals(at, Window.Owner); at = at.Parent)
        {
            var (place, scale) = (at.LocalPosition, at.LocalScale);
            var flat = new Vector2(scale.X, scale.Y);
            content = new Box2(content.Min * flat + new Vector2(place.X, place.Y), content.Size * flat);
        }

        return ScrollRange.Between(Window.Area, content, Content.Pivot);
    }

    private void MoveTo(int axis, float position)
    {
        if (Content == null) return;
        App.Current.Get<LayoutQueue>().Settle();
        var range = Range();
        var place = Content.AnchoredPosition;
        place[axis] += range.Window.Min[axis] - position * range.Hidden[axis] - range.Content.Min[axis];
        Content.AnchoredPosition = place;
        var speed = Velocity;
        speed[axis] = 0;
        Velocity = speed;
    }

    /// <summary>Puts the content somewhere, along the axes on which it may move.</summary>
    private void Move(Vector2 place)
    {
        var now = Content!.AnchoredPosition;
        Content.AnchoredPosition = new Vector2(Horizontal ? place.X : now.X, Vertical ? place.Y : now.Y);
    }
}
