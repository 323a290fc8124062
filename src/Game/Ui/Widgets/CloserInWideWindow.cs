using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// While its screen is shown in a wide window, looks closer at the model, which would otherwise be lost in the width. Parts of the
/// screen may move to the window's left edge for it.
/// </summary>
public sealed class CloserInWideWindow : Component
{
    private const float Margin = 24;
    private CloseUp? view;

    /// <summary>How much larger the model appears.</summary>
    public float Growth = 1.3f;

    /// <summary>The canvas units on each side of the column that make a window wide.</summary>
    public float WideRoom = 480;

    public List<UiRect> Aside = [];

    /// <summary>The width that these parts have at the edge.</summary>
    public float AsideWidth = 720;

    public bool IsWide => HalfWindow - (Rect!.Width / 2) >= WideRoom;

    private float HalfWindow => App.Current.Screen.Width / Rect!.Canvas!.ScaleFactor / 2;

    protected override void OnLateFrame()
    {
        foreach (var part in Aside) PutAside(part);
        Look(Camera.Main.OrNone(), IsWide);
    }

    protected override void OnDisabled() => Look(null, isWide: false);

    private void PutAside(UiRect part)
    {
        part.SizeDelta = part.SizeDelta with { X = IsWide ? AsideWidth - Rect!.Width : 0 };
        part.AnchoredPosition = part.AnchoredPosition with { X = IsWide ? (AsideWidth / 2) + Margin - HalfWindow : 0 };
    }

    private void Look(Camera? camera, bool isWide)
    {
        if (view != null && (!isWide || camera == null || view.Owner != camera.Owner))
        {
            view.End(this);
            view = null;
        }

        if (!isWide || camera == null || camera.IsOrthographic || view != null) return;
        view = camera.Owner.GetOrAdd<CloseUp>();
        view.Begin(this, Growth);
    }
}
