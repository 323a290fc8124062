/*
 * Finds which objects a screen point touches, by walking the sorted items from their end so that
 * the front comes first. Clip, shape and the groups above an object must all agree before it
 * counts. The answers rest on the list as the last Refresh left it.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Hit testing of screen points.</summary>
public sealed partial class ScreenOrder
{
    /// <summary>
    /// Reused by each FrontHit call, which clears it first.
    /// </summary>
    private readonly List<SceneObject> front = new(1);

    /// <summary>The front object under a screen point that takes touches.</summary>
    internal SceneObject? FrontHit(Vector2 point)
    {
        front.Clear();
        Find(point, front, 1);
        return front.Count > 0 ? front[0] : null;
    }

    /// <summary>Fills the list with all objects under a screen point that take touches, front first.</summary>
    internal void FindHits(Vector2 point, List<SceneObject> hits)
    {
        hits.Clear();
        Find(point, hits, int.MaxValue);
    }

    /// <summary>Leaves out what lies behind a picture that takes the touches of the whole screen.</summary>
    internal ScreenItem[] ReachableItems()
    {
        var (right, top) = (App.Screen.Width - 0.5f, App.Screen.Height - 0.5f);
        // Centres of the corner pixels, so 1920 wide gives 0.5 and 1919.5, both inside the screen.
        Vector2[] corners = [new(0.5f, 0.5f), new(right, 0.5f), new(0.5f, top), new(right, top)];
        // Keeps only objects hit at all four corners; a rectangle that holds these holds
        // everything between them.
        var covers = corners.Select(HitsAt).Aggregate((common, hits) => common.FindAll(hits.Contains));
        var cover = items.FindLastIndex(
            item => item.Source is Image { TakesHits: true, HitThreshold: <= 0 } image && covers.Contains(image.Owner));
        // Without a cover the index is -1 and the whole list is returned. The array is a copy, so
        // a later Refresh leaves it as it is.
        return [.. Items[Math.Max(cover, 0)..]];
    }

    private List<SceneObject> HitsAt(Vector2 point)
    {
        List<SceneObject> hits = [];
        FindHits(point, hits);
        return hits;
    }

    private void Find(Vector2 point, List<SceneObject> hits, int most)
    {
        Canvas? canvas = null;
        Ray sight = default;
        for (var i = items.Count - 1; i >= 0 && hits.Count < most; i--)
        {
            var item = items[i];
            if (item.Source is not Graphic { TakesHits: true, IsRunning: true } graphic || !item.Clip.Contains(point)) continue;
            if (!ReferenceEquals(item.Canvas, canvas))
            {
                canvas = item.Canvas;
                // The ray is made anew only when the canvas changes. Without a camera its
                // direction is zero, which SightLine rejects, so nothing there is hit.
                sight = canvas.Camera?.ScreenRay(point) ?? default;
            }

            if (IsHit(graphic, sight) && LetsHitsIn(graphic.Owner, canvas)) hits.Add(graphic.Owner);
        }
    }

    private static bool IsHit(Graphic graphic, Ray sight) =>
        SightLine.TryMeet(sight, graphic.Owner.ToWorld, out var local) && graphic.Rect!.Area.Contains(local) && graphic.IsHit(local);

    /// <summary>
    /// A single running group that lets touches through, on the object itself or anywhere above it,
    /// is enough to rule the object out.
    /// </summary>
    private static bool LetsHitsIn(SceneObject item, Canvas canvas)
    {
        if (!canvas.TakesHits) return false;
        for (var at = item; at is not null; at = at.Parent)
        {
            if (at.Get<PanelGroup>() is { BlocksHits: false, IsRunning: true }) return false;
        }

        return true;
    }
}
