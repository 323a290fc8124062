using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Tests.Records;

/// <summary>A list of a page that a player can drag along one axis.</summary>
internal sealed class PageList(TestGame game, ScrollView view)
{
    private const float LeastShare = 0.1f, DragSeconds = 0.1f, RestSeconds = 0.1f;

    public string Name => PageView.NameOf(view.Owner.Name);

    /// <summary>Tells the lists of different tabs apart.</summary>
    public string Id => $"{Name} {Content.Size:0}";

    private Box2 Window => (view.Viewport.OrNone() ?? view.Rect!).ScreenArea;

    private Box2 Content => view.Content!.ScreenArea;

    /// <summary>All but the strip of events, which leads to other pages.</summary>
    public static IEnumerable<PageList> On(TestGame game, GameState panel)
    {
        if (UIManager.Instance.GetObjByGameState(panel).OrNone() is not { } page) return [];
        return game.Hand.Sight.FindTouchable().Where(item => item.IsBelow(page)).SelectMany(item => item.Components.OfType<ScrollView>())
            .Where(view => view.Content is not null && view.Horizontal != view.Vertical && view.Owner.Get<ActivityTabStrip>() is null)
            .Select(view => new PageList(game, view));
    }

    /// <summary>Whether there is more to see further on (1) or further back (-1).</summary>
    public bool HasMore(int way)
    {
        var (before, after, length) = view.Vertical
            ? (Content.Max.Y - Window.Max.Y, Window.Min.Y - Content.Min.Y, Window.Height)
            : (Window.Min.X - Content.Min.X, Content.Max.X - Window.Max.X, Window.Width);
        return (way > 0 ? after : before) > LeastShare * length;
    }

    public void Drag(int windows)
    {
        var point = game.Hand.Sight.PointOf(view.Owner);
        var way = (view.Vertical ? new Vector2(0, Window.Height) : new Vector2(-Window.Width, 0)) * Math.Sign(windows);
        for (var i = Math.Abs(windows); i > 0; i--)
        {
            game.Hand.Press(point);
            game.Hand.MoveBy(way, DragSeconds);

            // Whoever lets go in the midst of a movement flings the list.
            game.Hand.MoveBy(Vector2.Zero, RestSeconds);
            game.Hand.Release();
        }
    }
}
