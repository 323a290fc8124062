using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>The places to which pictures of rewards have flown, by the names of what is seen there.</summary>
internal sealed class CounterView
{
    /// <summary>In units of the world, of which each is 100 of the canvas. Whatever is farther away is no counter.</summary>
    private const float Near = 1.2f;

    /// <summary>Distances are compared in such parts of a unit: of things in the same place, the first one is named.</summary>
    private const float Parts = 20;

    private readonly Dictionary<SceneObject, string> flying = [];
    private readonly SortedSet<string> arrived = new(StringComparer.Ordinal);

    public CounterView(App app)
    {
        UIManager.PanelHidden.Add((_, panel) =>
        {
            if (panel == GameState.CommonAnimationDialog) End();
        });
        app.Each(FramePhase.End, Look);
    }

    /// <summary>What has arrived since the last call.</summary>
    public List<string> Update()
    {
        List<string> places = [.. arrived];
        arrived.Clear();
        return places;
    }

    private void Look()
    {
        if (UIManager.Instance.GetObjByGameState(GameState.CommonAnimationDialog).OrNone() is not { } flight) return;
        foreach (var group in flight.Children.Where(group => group.IsActive))
            flying.TryAdd(group, Path.GetFileNameWithoutExtension(group.GetBelow<Image>()?.Sprite?.Name) ?? "");
    }

    /// <summary>The pictures are still there in the frame in which their panel closes.</summary>
    private void End()
    {
        foreach (var (group, picture) in flying.Where(each => each.Key != null)) arrived.Add($"{picture} to {NameAt(group)}");
        flying.Clear();
    }

    /// <summary>What is seen at the end of the way, with the thing that holds it.</summary>
    private static string NameAt(SceneObject group)
    {
        var place = group.Position.AsVector2();
        var nearest = App.Current.World.FindComponents<Image>()
            .Where(image => image.IsRunning && !image.Owner.IsBelow(group.Parent!))
            .OrderBy(image => MathF.Round(DistanceTo(image) * Parts)).FirstOrDefault();
        return nearest is null || DistanceTo(nearest) > Near
            ? "nothing"
            : $"{PageView.NameOf(nearest.Owner.Parent!)}/{PageView.NameOf(nearest.Owner)}";

        float DistanceTo(Image image) => Vector2.Distance(image.Rect!.WorldCentre.AsVector2(), place);
    }
}
