using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Tests.Records;

/// <summary>
/// How long the clocks of a level have stood still, and by how much they were set. Each is compared with the game's time between two of
/// its ticks, so the moment of a step makes no difference.
/// </summary>
internal sealed class PauseView
{
    private const float LeastPause = 0.3f, LeastJump = 1, StepsOfSecond = 2;

    private readonly App app;
    private readonly SortedDictionary<string, (float Shown, float Time, float Stood)> clocks = new(StringComparer.Ordinal);
    private readonly List<string> jumps = [];
    private BattlePanel? level;
    private float placing;

    public PauseView(App app)
    {
        this.app = app;
        app.Each(FramePhase.End, Look);
        var (combos, scores) = (ComBosPuzzleManager.Instance, SecondWorldPuzzleManager.Instance);
        combos.TimeChanged.Add(left => Note("burning", left));
        scores.TimeChanged.Add(left => Note("burning", left));
        combos.PreviewTimeChanged.Add(left => Note("preview", left));
        combos.ComboScored.Add((_, _, seconds) => Note("time of a piece", placing += seconds));
        scores.ComboScored.Add((_, _, seconds) => Note("time of a piece", placing += seconds));
    }

    /// <summary>The clocks that have stood or were set since the last call; one that still stands is told when it runs again.</summary>
    public List<string> Update()
    {
        List<string> pauses = [.. jumps];
        jumps.Clear();
        foreach (var (name, clock) in clocks.ToList())
        {
            clocks[name] = clock with { Stood = 0 };
            if (clock.Stood < LeastPause) continue;
            var seconds = MathF.Round(clock.Stood * StepsOfSecond) / StepsOfSecond;
            pauses.Add(string.Create(CultureInfo.InvariantCulture, $"{name} stood {seconds} s"));
        }

        return pauses;
    }

    private void Look()
    {
        if (BattlePanel.Current.OrNone() is not { } now) return;

        // The levels of a run share their clock.
        if (now != level && !PuzzleManager.Instance.Kind.IsPartOfRun) clocks.Clear();
        level = now;
        if (now.Clock.CurrentTime > 0) Note("countdown", now.Clock.CurrentTime);
        if (now.Stopwatch.CurrentTimeNormal > 0) Note("stopwatch", now.Stopwatch.CurrentTimeNormal);
    }

    private void Note(string name, float shown)
    {
        var time = app.Clock.GameTime;
        var last = clocks.GetValueOrDefault(name, (shown, time, 0));
        var (ran, passed) = (MathF.Abs(shown - last.Shown), time - last.Time);
        if (ran == 0 && passed > 0) return;

        if (ran > passed + LeastJump) jumps.Add($"{name} set by {shown - last.Shown:+0;-0} s");
        clocks[name] = (shown, time, last.Stood + MathF.Max(0, passed - ran));
    }
}
