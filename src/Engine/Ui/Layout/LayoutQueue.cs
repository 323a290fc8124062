namespace Brenvale.Engine;

/// <summary>Remembers which rectangles changed, so that only their layout groups work before the next picture.</summary>
public sealed class LayoutQueue : AppPart
{
    private const int MostRounds = 64;
    private static readonly Comparison<(int Depth, UiRect Rect)> DeepestFirst = static (a, b) => b.Depth.CompareTo(a.Depth);
    private readonly List<(int Depth, UiRect Rect)> round = [];
    private readonly List<UiRect> waiting = [];

    public void Add(UiRect rect)
    {
        if (rect.IsQueued) return;
        rect.IsQueued = true;
        waiting.Add(rect);
    }

    /// <summary>Lets all groups work that have something to do, those inside others first.</summary>
    public void Settle()
    {
        for (var rounds = 0; waiting.Count > 0; rounds++)
        {
            if (rounds == MostRounds)
            {
                App.Log.Warning($"The layout of {waiting[0].Name} never comes to rest.");
                foreach (var rect in waiting) rect.IsQueued = false;
                waiting.Clear();
                return;
            }

            RunRound();
        }
    }

    protected override void OnStart() => App.Each(FramePhase.Layout, Settle);

    // Sizes grow from the inside outward, widths of stretched children go the other way: hence several rounds.
    private void RunRound()
    {
        foreach (var rect in waiting) round.Add((rect.Depth, rect));
        waiting.Clear();
        round.Sort(DeepestFirst);
        foreach (var (_, rect) in round)
        {
            rect.IsQueued = false;
            if (rect.IsDestroyed) continue;
            rect.Fit?.Apply();
            rect.Group?.Arrange();
        }

        round.Clear();
    }
}
