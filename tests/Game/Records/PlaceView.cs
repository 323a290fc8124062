/*
 * Puts into words how the UI objects of a page differ from the template objects they were copied
 * from, which each of them knows as its Origin. One path goes object by object and compares place,
 * turn, scale, size and mirroring; the other compares the order of siblings. Both sides of a
 * comparison are rounded alike or given a tolerance, so small drifts leave the text as it is. What
 * a tween, an animator, a layout or a list moves is left out, as it says nothing about what code
 * has set.
 */
using System.Globalization;
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>Where things stand that code has moved, turned or resized since they were copied from their template.</summary>
internal static class PlaceView
{
    private const int MostOfAName = 6, Angles = 30;
    /// <summary>
    /// Places are told in twentieths, thus in steps of 5%.
    /// </summary>
    private const float Steps = 20, LeastMove = 1;
    private static readonly string[] motions = ["place", "position", "x", "y", "angles"];

    public static IEnumerable<string> Of(PageParts page)
    {
        // An object in the first set is skipped altogether, even if its size differs too; one in
        // the second is still compared, but with a coarser size.
        var (animated, growing) = (Animated(page, motions), Animated(page, ["scale"]));
        // The demand for a parent with a Rect is what lets IsArranged and PlaceOf use it
        // unchecked.
        return LookView.Tell(page.All<UiRect>().Select(rect => rect.Owner)
            .Where(item => item != page.Page && item is { Origin: not null, Parent.Rect: not null } && !animated.Contains(item))
            .Select(item => (PageView.NameOf(item), Describe(item, item.Origin!, growing.Contains(item)))));
    }

    /// <summary>What lies in front of each other otherwise than in the template, from back to front.</summary>
    public static IEnumerable<string> OrderOf(PageParts page) =>
        from parent in page.All<UiRect>()
        let items = parent.Owner.Children
            .Where(item => item is { IsActive: true, Origin.Parent: not null } && !PageView.IsCopy(item)).ToList()
        let places = items.ConvertAll(item => item.Origin!.Index)
        where places.Zip(places.Skip(1)).Any(pair => pair.First > pair.Second)
        select ShortList.Join(items.ConvertAll(PageView.NameOf), MostOfAName);

    /// <summary>What templates let move by itself.</summary>
    private static HashSet<SceneObject?> Animated(PageParts page, string[] kinds) =>
    [
        .. page.All<Tween>().Where(tween => kinds.Contains(tween.What)).Select(tween => tween.Target.OrNone() ?? tween.Owner),
        .. from animator in page.All<Animator>()
           from track in animator.Clips.SelectMany(clip => clip.Tracks)
           where kinds.Contains(track.What)
           select animator.Owner.FindChild(track.Target),
    ];

    private static string Describe(SceneObject item, SceneObject usual, bool isGrowing)
    {
        // Turns are compared after rounding: 10 degrees becomes 0 and isn't told against 0, while
        // 20 becomes 30 and is.
        var (turn, size) = (TurnOf(item), SizeOf(item, isGrowing));
        string[] changes =
        [
            IsMoved(item.Rect!, usual.Rect!) ? PlaceOf(item.Rect!) : "",
            turn == TurnOf(usual) ? "" : $"turned {turn}",
            size == SizeOf(usual, isGrowing) ? "" : string.Create(CultureInfo.InvariantCulture, $"×{size}"),
            IsResized(item.Rect!, usual.Rect!) ? $"{item.Rect!.Width:0}x{item.Rect.Height:0}" : "",
            IsFlipped(item) == IsFlipped(usual) ? "" : "flipped",
        ];
        return string.Join(' ', changes.Where(change => change != ""));
    }

    /// <summary>Roughly, since bells and the like swing.</summary>
    private static int TurnOf(SceneObject item) => (int)MathF.Round(item.LocalAngles.Z / Angles) * Angles % 360;

    /// <summary>Of what grows or shrinks by itself, only whether it can be seen.</summary>
    private static float SizeOf(SceneObject item, bool isGrowing)
    {
        // The smaller side counts, so a thing flattened in one direction has size 0. Signs are
        // dropped here, as IsFlipped tells them.
        var size = MathF.Min(MathF.Abs(item.LocalScale.X), MathF.Abs(item.LocalScale.Y));
        return size == 0 ? 0 : !isGrowing && ChangedLooks.IsEven(size) ? MathF.Round(size, 2) : 1;
    }

    private static bool IsFlipped(SceneObject item) => item.LocalScale.X < 0 || item.LocalScale.Y < 0;

    private static bool IsMoved(UiRect rect, UiRect usual) =>
        Vector2.Distance(rect.AnchoredPosition, usual.AnchoredPosition) >= LeastMove && !IsArranged(rect);

    /// <summary>Texts and boxes that fit their content have its size.</summary>
    private static bool IsResized(UiRect rect, UiRect usual) =>
        Vector2.Distance(rect.SizeDelta, usual.SizeDelta) >= LeastMove && rect.Owner.Get<FitContent>() is null && !IsArranged(rect);

    /// <summary>Layouts and lists place their rows themselves.</summary>
    private static bool IsArranged(UiRect rect)
    {
        var parent = rect.Owner.Parent!;
        // The content of a scroll view moves with scrolling, and the rows of a recycling list are
        // children of its content.
        return parent.Get<LayoutGroup>() is not null
            || parent.GetAbove<ScrollView>()?.Content == rect
            || parent.GetAbove<RecyclingList>()?.Content == parent.Rect;
    }

    /// <summary>In parts of the nearest box around it, from its upper left.</summary>
    private static string PlaceOf(UiRect rect)
    {
        // Climbs until a box holds the centre. If none does, the outermost stays, and the parts
        // can lie below 0% or above 100%.
        var (centre, around) = (rect.WorldCentre, rect.Owner.Parent!.Rect!);
        while (!IsInside(around, centre) && around.Owner.Parent?.Rect is { } above) around = above;
        var place = PartOf(around, centre);
        // Heights count from the lower edge, hence the subtraction: (0.52, 0.9) reads "50% 10%".
        return string.Create(CultureInfo.InvariantCulture, $"{Round(place.X):0%} {Round(1 - place.Y):0%}");
    }

    private static bool IsInside(UiRect box, Vector3 point) => PartOf(box, point) is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };

    /// <summary>
    /// A box without width or height gives infinity or NaN, which IsInside rejects, so the climb
    /// goes on.
    /// </summary>
    private static Vector2 PartOf(UiRect box, Vector3 point) => (box.Owner.PointToLocal(point).AsVector2() - box.Area.Min) / box.Area.Size;

    /// <summary>
    /// Adding 0 turns a negative zero, as from -0.01, into a plain one, which would otherwise read
    /// "-0%".
    /// </summary>
    private static float Round(float part) => MathF.Round(part * Steps) / Steps + 0;
}
