using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>Darkens the window except for a tappable hole over the step's target.</summary>
public sealed class GuideSpotlight : Component
{
    private const float Margin = 10;

    private GuideStep? step;

    public UiRect Hole = null!;
    public Image Picture = null!;

    /// <summary>The shade around the hole.</summary>
    public SceneObject CullingBg = null!;

    /// <summary>The shade of a step without a hole.</summary>
    public SceneObject Shade = null!;

    /// <summary>False while the target is missing, hidden or outside the window.</summary>
    public bool HasTarget { get; private set; }

    /// <summary>Where the target is, in canvas units.</summary>
    public Box2 Area { get; private set; }

    public bool IsUnder(Vector2 pointer) => HasTarget && Hole.ScreenArea.Contains(pointer);

    public void Show(GuideStep shown)
    {
        step = shown;
        Picture.Sprite = shown.TargetSprite;
        Picture.Owner.SetActive(shown.TargetSprite != null);
        CullingBg.SetActive(!shown.HidesShade);
        Follow();
    }

    public void Follow()
    {
        if (step is null) return;

        var screen = App.Current.Screen;
        var pixels = TargetOnScreen(step);
        HasTarget = pixels is { } seen && new Box2(Vector2.Zero, new Vector2(screen.Width, screen.Height)).Contains(seen.Centre);
        Hole.Owner.SetActive(HasTarget);
        Shade.SetActive(!HasTarget && !step.HidesShade);
        if (!HasTarget) return;

        var (min, max) = (ToLocal(pixels!.Value.Min), ToLocal(pixels.Value.Min + pixels.Value.Size));
        Area = new Box2(min, max - min);
        Hole.AnchoredPosition = Area.Centre;
        Hole.SizeDelta = Area.Size + new Vector2(2 * Margin);
    }

    /// <summary>Steps that only speak name a tiny empty object as their target, which must not show as a dot of light.</summary>
    private static bool IsPlaceholder(SceneObject? target) => target.OrNone()?.Rect.OrNone()?.Size is { X: <= Margin, Y: <= Margin };

    private Box2? TargetOnScreen(GuideStep shown)
    {
        if (shown.HidesHand && IsPlaceholder(shown.Target)) return null;
        if (shown.Target != null) return shown.Target.IsActive ? shown.Target.Rect.OrNone()?.ScreenArea : null;
        if (shown.WorldTarget is not var (position, size)) return null;

        var camera = Camera.Main.OrNone() ?? Rect!.Canvas!.Camera;
        if (camera == null) return null;
        var half = (camera.Owner.Right * size.X + camera.Owner.Up * size.Y) / 2;
        var (min, max) = (camera.WorldToScreen(position - half).AsVector2(), camera.WorldToScreen(position + half).AsVector2());
        return new Box2(min, max - min);
    }

    private Vector2 ToLocal(Vector2 pixel) => Rect!.TryScreenToLocal(pixel, out var place) ? place : default;
}
