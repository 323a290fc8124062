/*
 * Runs an endless loop: ShowPage lights the dot of the current page and waits, Move slides the row
 * by one page width, and its end calls ShowPage again.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Activities.TieIns;

/// <summary>Moves the pages of a row past a window, one after another and for ever.</summary>
public sealed class Carousel : Component
{
    public SceneObject Pages = null!;
    public SceneObject Dots = null!;
    public float Pause = 1;
    public float MoveTime = 0.5f;

    private int page;

    protected override void OnStart() => ShowPage();

    private void ShowPage()
    {
        for (var i = 0; i < Dots.Children.Count; i++) Dots.Children[i].Get<Image>()!.Alpha = i == page ? 1 : 0.3f;
        CallLater(Move, Pause);
    }

    private void Move()
    {
        var (rect, first) = (Pages.Rect!, Pages.Children[0]);
        Animate.Place(rect, new Vector2(-first.Rect!.Width, 0), MoveTime).OnDone(() =>
        {
            // Reordering the page and resetting the row belong together: the next page, now first,
            // stays where the slide left it.
            first.MoveToFront();
            rect.AnchoredPosition = Vector2.Zero;
            // With 3 pages it runs 0, 1, 2, 0.
            page = (page + 1) % Pages.Children.Count;
            ShowPage();
        });
    }
}
