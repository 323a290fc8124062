using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Journey;

/// <summary>What the hand of a guide's step points at.</summary>
internal static class PointedControls
{
    /// <summary>Names the controls under the tip of the hand, unless they are just what the step lights.</summary>
    public static string? Describe(GuideForcePanel panel)
    {
        if (!panel.Hand.Finger.IsActive) return null;
        var places = panel.Step.HandCycle.DefaultIfEmpty(panel.Hand.Finger.LocalPosition);
        var names = places.Select(place => NameAt(panel, panel.Hand.Rect!.LocalToScreen(place.AsVector2()))).OfType<string>().ToList();
        return names.Count == 0 ? "points" : $"points at {string.Join(", ", names)}";
    }

    private static string? NameAt(GuideForcePanel panel, Vector2 tip)
    {
        List<SceneObject> hits = [];
        PointerEvents.Current.FindHits(tip, hits);
        var controls = hits.Where(hit => !hit.IsBelow(panel.Owner)).Select(PointerEvents.FindHandler<IPointerClick>)
            .OfType<SceneObject>().ToList();
        if (!panel.Spotlight.IsUnder(tip)) return controls.Count == 0 ? "nothing" : PageView.NameOf(controls[0].Name);

        // Something may cover the page for a moment, so only what belongs to the target counts.
        var part = panel.Step.Target.OrNone() is { } target ? controls.Find(control => control.IsBelow(target)) : null;
        return part is null ? null : PageView.NameOf(part.Name);
    }
}
