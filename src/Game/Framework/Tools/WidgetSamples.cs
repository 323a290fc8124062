/*
 * Wires up the samples at the start: a click centres a carousel item, and the dots follow the
 * pages. Fly plays one reward animation on a panel of its own.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Framework;

/// <summary>Lets one try out how lists, pages and rewards move.</summary>
public sealed class WidgetSamples : Component
{
    public ScrollToSelectItem Carousel = null!;
    public PageScrollView Pages = null!;
    public SceneObject Dots = null!;

    /// <summary>Sends some rewards to the upper edge of the screen.</summary>
    public void Fly(CommonAnimationType kind)
    {
        var canvas = Rect!.Canvas!.Rect!;
        var panel = Resources.Load<SceneObject>(PanelTable.Of(GameState.CommonAnimationDialog)!.Template)!.Copy(canvas.Owner);
        // With an Area.Max of (500, 300), the goal is (400, 240) on the canvas, turned into world
        // space.
        var end = canvas.Owner.PointToWorld(new Vector3(canvas.Area.Max * 0.8f, 0));
        panel.Get<CommonAnimation>()!.InitAnimation([kind], [end], panel.Destroy);
    }

    protected override void OnStart()
    {
        var items = Carousel.contentTransform.Children;
        foreach (var item in items) item.Get<ScrollClickHelper>()!.clickEvent.Add(() => Carousel.GenterToSelectedCenter(item));
        // Of five items, as of four, this takes the one at index 2.
        Carousel.GenterToSelectedCenterNoTween(items[items.Count / 2]);

        // Set before PageTo, so that a change reported by that call already reaches the dots.
        Pages.OnPageChanged = ShowDot;
        Pages.PageTo(0);
    }

    private void ShowDot(int page)
    {
        for (var i = 0; i < Dots.Children.Count; i++) Dots.Children[i].Children[0].SetActive(i == page);
    }
}
