using System.Globalization;
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>Where things stand that code has moved, turned or resized since they were copied from their template.</summary>
internal static class PlaceView
{
    private const int MostOfAName = 6, Angles = 30;
    private const float Steps = 20, LeastMove = 1;
    private static readonly string[] motions = ["place", "position", "x", "y", "angles"];

    public static IEnumerable<string> Of(SceneObject panel)
    {
        var animated = Animated(panel);
        return LookView.Tell(panel.GetAllBelow<UiRect>().Select(rect => rect.Owner)
            .Where(item => item != panel && item is { Origin: not null, Parent.Rect: not null } && !animated.Contains(item))
            .Select(item => (PageView.NameOf(item), Describe(item, item.Origin!))));
    }

    /// <summary>What lies in front of each other otherwise than in the template, from back to front.</summary>
    public static IEnumerable<string> OrderOf(SceneObject panel) =>
        from parent in panel.GetAllBelow<UiRect>()
        let items = parent.Owner.Children
            .Where(item => item is { IsActive: true, Origin.Parent: not null } && !PageView.IsCopy(item)).ToList()
        let places = items.ConvertAll(item => item.Origin!.Index)
        where places.Zip(places.Skip(1)).Any(pair => pair.First > pair.Second)
        select ShortList.Join(items.ConvertAll(PageView.NameOf), MostOfAName);

    /// <summary>What templates let move by itself.</summary>
    private static HashSet<SceneObject?> Animated(SceneObject panel) =>
    [
        .. panel.GetAllBelow<Tween>().Where(tween => motions.Contains(tween.What)).Select(tween => tween.Target.OrNone() ?? tween.Owner),
        .. from animator in panel.GetAllBelow<Animator>()
           from track in animator.Clips.SelectMany(clip => clip.Tracks)
           where motions.Contains(track.What)
           select animator.Owner.FindChild(track.Target),
    ];

    private static string Describe(SceneObject item, SceneObject usual)
    {
        var (turn, size) = (TurnOf(item), SizeOf(item));
        string[] changes =
        [
            IsMoved(item.Rect!, usual.Rect!) ? PlaceOf(item.Rect!) : "",
            turn == TurnOf(usual) ? "" : $"turned {turn}",
            size == SizeOf(usual) ? "" : $"×{size}",
            IsFlipped(item) == IsFlipped(usual) ? "" : "flipped",
        ];
        return string.Join(' ', changes.Where(change => change != ""));
    }

    /// <summary>Roughly, since bells and the like swing.</summary>
    private static int TurnOf(SceneObject item) => (int)MathF.Round(item.LocalAngles.Z / Angles) * Angles % 360;

    /// <summary>0 for what can't be seen; others may just be growing.</summary>
    private static int SizeOf(SceneObject item) => item.LocalScale is { X: not 0, Y: not 0 } ? 1 : 0;

    private static bool IsFlipped(SceneObject item) => item.LocalScale.X < 0 || item.LocalScale.Y < 0;

    /// <summary>Layouts and lists place their rows themselves.</summary>
    private static bool IsMoved(UiRect rect, UiRect usual)
    {
        if (Vector2.Distance(rect.AnchoredPosition, usual.AnchoredPosition) < LeastMove) return false;
        var parent = rect.Owner.Parent!;
        return parent.Get<LayoutGroup>() is null
            && parent.GetAbove<ScrollView>()?.Content != rect
            && parent.GetAbove<RecyclingList>()?.Content != parent.Rect;
    }

    /// <summary>In parts of the nearest box around it, from its upper left.</summary>
    private static string PlaceOf(UiRect rect)
    {
        var (centre, around) = (rect.WorldCentre, rect.Owner.Parent!.Rect!);
        while (!IsInside(around, centre) && around.Owner.Parent?.Rect is { } above) around = above;
        var place = PartOf(around, centre);
        return string.Create(CultureInfo.InvariantCulture, $"{Round(place.X):0%} {Round(1 - place.Y):0%}");
    }

    private static bool IsInside(UiRect box, Vector3 point) => PartOf(box, point) is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };

    private static Vector2 PartOf(UiRect box, Vector3 point) => (box.Owner.PointToLocal(point).AsVector2() - box.Area.Min) / box.Area.Size;

    private static float Round(float part) => MathF.Round(part * Steps) / Steps + 0;
}
