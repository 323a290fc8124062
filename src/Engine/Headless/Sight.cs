using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Finds things on the screen as a player would: by their looks, where nothing covers them. What can't be touched is an error
/// that says why.
/// </summary>
public sealed class Sight(App app)
{
    // Tried in this order: the middle first, then ever closer to the edges.
    private static readonly float[] Parts = [0.5f, 0.3f, 0.7f, 0.1f, 0.9f, 0.02f, 0.98f];

    private ScreenOrder Screen => app.Get<ScreenOrder>();

    /// <summary>
    /// The object of that name that can be touched. "Panel/YesBtn" looks for a YesBtn anywhere below a Panel; "(Clone)" at the
    /// end of names may be left out.
    /// </summary>
    public SceneObject Find(string path)
    {
        Look();
        var found = All(path);
        if (found.Count == 0) throw new InvalidOperationException($"There is no {path}.");
        if (found.Find(item => WhyNot(item, out _) is null) is { } free) return free;
        throw new InvalidOperationException(WhyNot(found.Find(item => item.IsActive) ?? found[0], out _));
    }

    /// <summary>True when the player could touch an object of that name now.</summary>
    public bool CanTouch(string path)
    {
        Look();
        return All(path).Exists(item => WhyNot(item, out _) is null);
    }

    public bool CanTouch(SceneObject item)
    {
        Look();
        return WhyNot(item, out _) is null;
    }

    /// <summary>All objects of that name that can be touched, in the order of the hierarchy.</summary>
    public List<SceneObject> FindAll(string path)
    {
        Look();
        return All(path).FindAll(item => WhyNot(item, out _) is null);
    }

    /// <summary>Everything in a canvas that would take a tap or a drag now, back to front.</summary>
    public List<SceneObject> FindTouchable()
    {
        Look();
        var handlers = Screen.ReachableItems()
            .Where(item => item.Source is Graphic { TakesHits: true })
            .SelectMany(item => HandlersOf(item.Source.Owner));
        return [.. handlers.OfType<SceneObject>().Distinct()
            .Where(item => item.Get<Control>() is not { IsUsable: false } && WhyNot(item, out _) is null)];
    }

    /// <summary>A point of the screen at which a touch reaches the object.</summary>
    public Vector2 PointOf(SceneObject item)
    {
        Look();
        return WhyNot(item, out var point) is { } reason ? throw new InvalidOperationException(reason) : point;
    }

    private static SceneObject?[] HandlersOf(SceneObject item) =>
    [
        PointerEvents.FindHandler<IPointerClick>(item),
        PointerEvents.FindHandler<IPointerDown>(item),
        PointerEvents.FindHandler<IDrag>(item),
    ];

    private void Look()
    {
        app.Get<LayoutQueue>().Settle();
        Screen.Refresh();
    }

    private List<SceneObject> All(string path)
    {
        var names = path.Split('/');
        var found = new List<SceneObject>();
        foreach (var root in app.World.Roots) Collect(root);
        return found;

        void Collect(SceneObject item)
        {
            if (Matches(item, names)) found.Add(item);
            foreach (var child in item.Children) Collect(child);
        }
    }

    private static bool Matches(SceneObject item, string[] names)
    {
        if (!IsNamed(item, names[^1])) return false;
        var left = names.Length - 2;
        for (var at = item.Parent; at is not null && left >= 0; at = at.Parent)
        {
            if (IsNamed(at, names[left])) left--;
        }

        return left < 0;
    }

    private static bool IsNamed(SceneObject item, string name) =>
        item.Name == name
            || (item.Name.StartsWith(name, StringComparison.Ordinal) && item.Name.AsSpan(name.Length).SequenceEqual("(Clone)"));

    /// <summary>The reason why the object can't be touched, or null together with a point at which it can.</summary>
    private string? WhyNot(SceneObject item, out Vector2 point)
    {
        point = default;
        if (item.IsDestroyed) return $"{item.Name} is destroyed.";
        if (!item.IsActive) return $"{PathOf(item)} is not active: {FirstInactive(item).Name} is switched off.";
        return item.Rect is null ? WhyNotInScene(item, out point) : WhyNotInCanvas(item, out point);
    }

    private string? WhyNotInCanvas(SceneObject item, out Vector2 point)
    {
        SceneObject? cover = null;
        var isSeen = false;
        foreach (var seen in Screen.Items)
        {
            var owner = seen.Source.Owner;
            if (!ReferenceEquals(owner, item) && !owner.IsBelow(item)) continue;
            var area = owner.Rect?.ScreenArea.And(seen.Clip) ?? default;
            if (area.Width < 1 || area.Height < 1) continue;
            isSeen = true;
            if (TryReach(item, area, out point, out cover)) return null;
        }

        point = default;
        if (isSeen) return $"{PathOf(item)} is covered by {(cover is null ? "nothing, but takes no touches" : PathOf(cover))}.";
        var place = item.Rect!.ScreenArea;
        return $"{PathOf(item)} is out of sight, at {place.Centre:0} with a size of {place.Size:0} pixels.";
    }

    private string? WhyNotInScene(SceneObject item, out Vector2 point)
    {
        point = default;
        if (Camera.Main is not { } camera) return $"{PathOf(item)} stands in the scene, which has no main camera.";
        var seen = camera.WorldToScreen(item.Get<BoxCollider>()?.WorldBounds.Centre ?? item.Position);
        point = new Vector2(seen.X, seen.Y);
        if (seen.Z <= 0 || !new Box2(0, 0, app.Screen.Width, app.Screen.Height).Contains(point)) return $"{PathOf(item)} is out of sight.";
        return Screen.FrontHit(point) is { } cover ? $"{PathOf(item)} is covered by {PathOf(cover)}." : null;
    }

    private bool TryReach(SceneObject item, Box2 area, out Vector2 point, out SceneObject? cover)
    {
        cover = null;
        foreach (var y in Parts)
        {
            foreach (var x in Parts)
            {
                point = area.Min + area.Size * new Vector2(x, y);
                var hit = Screen.FrontHit(point);
                if (Reaches(hit, item)) return true;
                cover ??= hit;
            }
        }

        point = default;
        return false;
    }

    /// <summary>A touch reaches a label also through the button that it stands on.</summary>
    private static bool Reaches(SceneObject? hit, SceneObject item)
    {
        if (hit is null) return false;
        if (ReferenceEquals(hit, item) || hit.IsBelow(item)) return true;
        var target = PointerEvents.FindHandler<IPointerClick>(item);
        return target is not null && !ReferenceEquals(target, item)
            && ReferenceEquals(target, PointerEvents.FindHandler<IPointerClick>(hit));
    }

    private static SceneObject FirstInactive(SceneObject item)
    {
        var found = item;
        for (var at = item; at is not null; at = at.Parent)
        {
            if (!at.ActiveSelf) found = at;
        }

        return found;
    }

    public static string PathOf(SceneObject item) => item.Parent is null ? item.Name : $"{PathOf(item.Parent)}/{item.Name}";
}
