using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>The finished picture, to compare with: a card that the player moves out of the way.</summary>
public sealed class JigsawDrawing : Component, IBeginDrag, IDrag, IEndDrag
{
    private const float RestTime = 0.35f;
    private const float HeaderShare = 0.1f;
    private BundlePicture? picture;
    private Vector2 offsetSelect;
    private Vector2 start;

    public Image DrawingIcon = null!;

    /// <summary>On the button while the card is shown.</summary>
    public SceneObject Opening = null!;

    private UiRect Parent => Owner.Parent!.Rect!;

    public void Hide()
    {
        Owner.SetActive(false);
        Opening.SetActive(false);
    }

    /// <summary>Shows the card, or hides it again.</summary>
    public void ShowDrawing()
    {
        if (Owner.ActiveSelf)
        {
            Hide();
            return;
        }

        if (picture is null) start = Rect!.AnchoredPosition;
        picture ??= new BundlePicture(DrawingIcon);
        picture.Show(BundleNames.JigsawDrawing(JigsawPuzzleManager.Instance.CurrentJigsawLevel));
        Rect!.AnchoredPosition = start;
        Owner.SetActive(true);
        Opening.SetActive(true);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        Animate.Kill(Rect!);
        offsetSelect = Rect!.AnchoredPosition - PointAt(e.StartPosition);
    }

    public void OnDrag(PointerEvent e) => Rect!.AnchoredPosition = PointAt(e.Position) + offsetSelect;

    /// <summary>A card whose middle was dragged off the screen glides back.</summary>
    public void OnEndDrag(PointerEvent e)
    {
        var screen = Parent.Area;
        var most = screen.Max with { Y = screen.Max.Y - screen.Height * HeaderShare };
        var middle = Owner.LocalPosition.AsVector2() + Rect!.Area.Centre;
        var way = Vector2.Clamp(middle, screen.Min, most) - middle;
        if (way != Vector2.Zero) Animate.Place(Rect, Rect.AnchoredPosition + way, RestTime).Ease(Ease.OutQuad);
    }

    protected override void OnDestroyed() => picture?.Release();

    private Vector2 PointAt(Vector2 screen) => Parent.TryScreenToLocal(screen, out var local) ? local : Vector2.Zero;
}
