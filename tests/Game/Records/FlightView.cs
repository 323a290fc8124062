using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>The pictures of rewards that have flown, with the names of what is seen where they have arrived.</summary>
internal sealed class FlightView
{
    /// <summary>In units of the world, of which each is 100 of the canvas. Whatever is farther away is no counter.</summary>
    private const float Near = 1.2f;

    /// <summary>Distances are compared in such parts of a unit: the smallest of the things in one place is named.</summary>
    private const float Parts = 20;

    /// <summary>In the long frames of a story, pictures arrive a little early.</summary>
    private const float AlmostOver = 0.3f;

    private readonly Dictionary<SceneObject, string> flying = [];
    private readonly SortedSet<string> arrived = new(StringComparer.Ordinal);

    public FlightView(App app)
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
        List<string> flights = [.. arrived];
        arrived.Clear();
        return flights;
    }

    private void Look()
    {
        if (UIManager.Instance.GetObjByGameState(GameState.CommonAnimationDialog).OrNone() is not { } flight) return;
        foreach (var group in flight.Children.Where(group => group.IsActive && !flying.ContainsKey(group)))
            flying.Add(group, PicturesOf(group));
    }

    /// <summary>The pictures are still there in the frame in which their panel closes, be it that they are on their way.</summary>
    private void End()
    {
        foreach (var (group, pictures) in flying.Where(each => each.Key != null))
        {
            var isOver = group.Parent!.Get<CommonAnimation>()!.SecondsLeft < AlmostOver;
            arrived.Add(isOver ? $"{pictures} to {NameAt(group)}" : $"{pictures} cut short");
        }

        flying.Clear();
    }

    private static string PicturesOf(SceneObject group) => string.Join(", ", group.GetAllBelow<Image>().Where(image => image.IsRunning)
        .GroupBy(image => Path.GetFileNameWithoutExtension(image.Sprite?.Name)).Select(same => $"{same.Key} ×{same.Count()}"));

    /// <summary>What is seen at the end of the way, with the thing that holds it.</summary>
    private static string NameAt(SceneObject group)
    {
        var place = group.Position.AsVector2();
        var nearest = App.Current.World.FindComponents<Image>()
            .Where(image => image.IsRunning && !image.Owner.IsBelow(group.Parent!) && DistanceTo(image) <= Near)
            .OrderBy(image => MathF.Round(DistanceTo(image) * Parts)).ThenBy(image => image.Rect!.Width * image.Rect.Height)
            .FirstOrDefault();
        return nearest is null ? "nothing" : $"{PageView.NameOf(nearest.Owner.Parent!)}/{PageView.NameOf(nearest.Owner)}";

        float DistanceTo(Image image) => Vector2.Distance(image.Rect!.WorldCentre.AsVector2(), place);
    }
}
