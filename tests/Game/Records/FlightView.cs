using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>The pictures of rewards that have flown to their counters.</summary>
internal sealed class FlightView
{
    private readonly SortedSet<string> flown = new(StringComparer.Ordinal);
    private bool hasBegun;

    public FlightView(App app)
    {
        UIManager.PanelOpened.Add(panel => hasBegun |= panel == GameState.CommonAnimationDialog);
        app.Each(FramePhase.End, Look);
    }

    /// <summary>What has begun to fly since the last call.</summary>
    public List<string> Update()
    {
        List<string> pictures = [.. flown];
        flown.Clear();
        return pictures;
    }

    private void Look()
    {
        if (!hasBegun) return;
        hasBegun = false;
        if (UIManager.Instance.GetObjByGameState(GameState.CommonAnimationDialog).OrNone() is not { } flight) return;
        var pictures = flight.GetAllBelow<Image>().Where(image => image.IsRunning)
            .GroupBy(image => Path.GetFileNameWithoutExtension(image.Sprite?.Name));
        flown.UnionWith(pictures.Select(same => $"{same.Key} ×{same.Count()}"));
    }
}
