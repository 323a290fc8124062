using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// What buttons, toggles and sliders share: they can be switched off, alone or by a group above, and show their state by
/// tint, picture and a short squeeze.
/// </summary>
public abstract class Control : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    private const float SqueezeSeconds = 0.07f;
    private readonly PressScale squeeze = new();
    private bool isPressed;
    private bool isUnder;
    private Color? shownEdge;

    /// <summary>False keeps the control visible but disabled.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            if (IsRunning) ShowState();
        }
    } = true;

    /// <summary>True makes it look disabled although it still takes taps, which then tell why there is nothing to do.</summary>
    public bool IsFaded
    {
        get;
        set
        {
            field = value;
            if (IsRunning) ShowState();
        }
    }

    /// <summary>The graphic that shows the control's state; its own one if not given.</summary>
    public Graphic? Face { get; set; }

    public Color PressedTint { get; set; } = new(0.9f, 0.9f, 0.9f);

    public Color DisabledTint { get; set; } = new(0.75f, 0.75f, 0.75f, 0.6f);

    public Sprite? PressedSprite { get; set; }

    public Sprite? DisabledSprite { get; set; }

    /// <summary>The outline colour of its labels while it shows <see cref="DisabledSprite"/>.</summary>
    public Color DisabledEdge { get; set; } = new(0.37f, 0.33f, 0.28f);

    /// <summary>The size while it is pressed, 1 for no motion.</summary>
    public float PressedScale { get; set; } = 1;

    /// <summary>The sound of its use; see <see cref="ControlSounds"/>.</summary>
    public string Sound { get; set; } = "";

    /// <summary>True while neither the control itself nor a group above it is switched off.</summary>
    public bool IsUsable
    {
        get
        {
            if (!IsRunning || !Interactable) return false;
            for (var at = Owner; at is not null; at = at.Parent)
            {
                if (at.Get<PanelGroup>() is { Interactable: false, IsRunning: true }) return false;
            }

            return true;
        }
    }

    internal override bool NeedsRect => true;

    protected bool IsPressed => isPressed;

    public virtual void OnPointerDown(PointerEvent e)
    {
        (isPressed, isUnder) = (IsUsable, true);
        ShowState();
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        isPressed = false;
        ShowState();
    }

    public void OnPointerEnter(PointerEvent e)
    {
        isUnder = true;
        ShowState();
    }

    public void OnPointerExit(PointerEvent e)
    {
        isUnder = false;
        ShowState();
    }

    /// <summary>Where a screen point lies on the squeezed control, so that a press near its edge stays on it.</summary>
    internal Vector2 FollowSqueeze(Vector2 point)
    {
        if (squeeze.Scale == 1) return point;
        var middle = Rect!.LocalToScreen(Vector2.Zero);
        return middle + (point - middle) * squeeze.Scale;
    }

    protected internal override void OnEnabled() => ShowAnew();

    protected internal override void OnDisabled()
    {
        isPressed = isUnder = false;
        squeeze.End(Owner);
    }

    protected internal override void OnFrame()
    {
        if (!squeeze.IsAtRest) squeeze.Step(Owner, App.Current.Clock.UnscaledFrameTime / SqueezeSeconds);
    }

    /// <summary>Shows all that the control keeps, its value included.</summary>
    internal virtual void ShowAnew() => ShowState();

    internal void ShowState()
    {
        var isDown = isPressed && isUnder && IsUsable;
        var isUsable = IsUsable && !IsFaded;
        squeeze.Aim(isDown ? PressedScale : 1);
        if ((Face.OrNone() ?? Owner.Get<Graphic>()) is not { } face) return;
        face.Tint = !isUsable ? DisabledTint : isDown ? PressedTint : Color.White;
        if (face is not Image image || (PressedSprite is null && DisabledSprite is null)) return;
        image.OverrideSprite = !isUsable ? DisabledSprite : isDown ? PressedSprite : null;
        if (DisabledSprite is not null) ShowLabels(isUsable ? null : DisabledEdge);
    }

    protected void PlaySound()
    {
        if (Sound.Length > 0) App.Current.Get<ControlSounds>().Play(Sound);
    }

    private void ShowLabels(Color? edge)
    {
        if (edge == shownEdge) return;
        shownEdge = edge;
        ShowLabels(Owner, edge);
    }

    private static void ShowLabels(SceneObject parent, Color? edge)
    {
        foreach (var child in parent.Children)
        {
            if (child.Get<TextGraphic>() is { } label) label.DisabledEdge = edge;
            else if (child.Get<Graphic>() is null) ShowLabels(child, edge);   // a row of labels
        }
    }
}
