using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>
/// Makes the children of a strip pages as wide as the strip. Unlike <see cref="PageScrollView"/>, their number may change.
/// </summary>
public sealed class ScrollViewExtras : Component, IBeginDrag, IEndDrag
{
    private const float MoveTime = 0.35f;

    /// <summary>The share of a page by which a drag turns it.</summary>
    private const float TurningDrag = 0.15f;

    public SceneObject Content = null!;

    public Signal<int> OnSelectGridChanged { get; } = new();

    public int CurSelectIndex { get; private set; }

    private float PageWidth => Owner.Rect!.Width;

    /// <summary>Call it when the pages are there.</summary>
    public void Init()
    {
        foreach (var page in Content.Children)
        {
            var rect = page.Rect!;
            rect.AnchorMin = rect.AnchorMax = new Vector2(0, 0.5f);
            rect.Size = Owner.Rect!.Size;
        }
    }

    public void MoveTo(int index)
    {
        CurSelectIndex = Math.Clamp(index, 0, Math.Max(Content.Children.Count - 1, 0));
        Get<ScrollView>()!.Stop();
        Animate.Kill(Content.Rect!);
        Animate.Place(Content.Rect!, Content.Rect!.AnchoredPosition with { X = -CurSelectIndex * PageWidth }, MoveTime).Ease(Ease.OutQuad);
        OnSelectGridChanged.Raise(CurSelectIndex);
    }

    public void DeleteItemIndex(int index)
    {
        var page = Content.Children[index];
        page.SetActive(false);
        page.SetParent(Owner);
        page.Destroy();
        MoveTo(index);
    }

    public void OnBeginDrag(PointerEvent e) => Animate.Kill(Content.Rect!);

    public void OnEndDrag(PointerEvent e)
    {
        var way = -Content.Rect!.AnchoredPosition.X / PageWidth - CurSelectIndex;
        MoveTo(CurSelectIndex + (MathF.Abs(way) > TurningDrag ? MathF.Sign(way) : 0));
    }
}
