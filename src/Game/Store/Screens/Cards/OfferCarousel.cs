/*
 * Rest lays the pages side by side in child order, puts the strip back at zero and starts a
 * delayed slide one strip width to the left; when that ends, Turn moves the first page to the back
 * and calls Rest again.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>Slides its children endlessly to the left, one page at a time.</summary>
public sealed class OfferCarousel : Component
{
    private int page;

    public float RestTime = 1.5f;
    public float SlideTime = 1;
    public UiRect Strip = null!;
    public SceneObject Dots = null!;

    public void SetSelectedImgActive(int index)
    {
        for (var i = 0; i < Dots.Children.Count; i++) Dots.Children[i].Children[0].SetActive(i == index);
    }

    protected override void OnStart() => Rest();

    private void Rest()
    {
        var pages = Strip.Owner.Children;
        for (var i = 0; i < pages.Count; i++) pages[i].Rect!.AnchoredPosition = new Vector2(i * Strip.Width, 0);
        Strip.AnchoredPosition = Vector2.Zero;
        SetSelectedImgActive(page);
        Animate.Place(Strip, new Vector2(-Strip.Width, 0), SlideTime).Delay(RestTime).OnDone(Turn);
    }

    private void Turn()
    {
        var pages = Strip.Owner.Children;
        page = (page + 1) % pages.Count;
        // The page now in view is the second child. Moving the first to the back makes it child 0,
        // so Rest can set the strip back to zero without a visible jump.
        pages[0].Index = pages.Count - 1;
        Rest();
    }
}
