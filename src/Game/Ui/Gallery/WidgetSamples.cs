/*
 * Drives a carousel, a row of page dots and two notices with sample values. OnStart wires the
 * lists once, while Fly and Notify each start one effect per call.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A page of the gallery: lists, pages, rewards and notices in motion.</summary>
public sealed class WidgetSamples : Component
{
    public ScrollToSelectItem Carousel = null!;
    public PageScrollView Pages = null!;
    public SceneObject Dots = null!;

    /// <summary>Sends some rewards to the upper edge of the screen.</summary>
    public void Fly(CommonAnimationType kind)
    {
        var canvas = Rect!.Canvas!.Rect!;
        // One kind pairs with one point. A corner at (500, 1000) gives (400, 800) on the canvas,
        // then turned into world coordinates.
        UIManager.Instance.ShowAnimation([kind], [canvas.Owner.PointToWorld(new Vector3(canvas.Area.Max * 0.8f, 0))], UIGroup.SECOND);
    }

    public void Notify() => UIManager.Instance.ShowDynamicAni(new DynamicAnimationData
    {
        AnimationPrefabPath = "prefab/UI/DynamicAnimations/VipTime_fx",
        ChangeData = "30 s",
        DurationTime = 2.5f,
    });

    protected override void OnStart()
    {
        var items = Carousel.ContentTransform.Children;
        foreach (var item in items) item.Get<ScrollClickHelper>()!.Clicked.Add(() => Carousel.CenterToSelectedCenter(item));
        // Five items start at index 2, four also at 2; an empty list would throw.
        Carousel.CenterToSelectedCenterNoTween(items[items.Count / 2]);

        // Listens first, so that a change raised by PageTo already reaches ShowDot.
        Pages.PageChanged.Add(ShowDot);
        Pages.PageTo(0);
    }

    private void ShowDot(int page)
    {
        for (var i = 0; i < Dots.Children.Count; i++) Dots.Children[i].Children[0].SetActive(i == page);
    }
}
