using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Records;

/// <summary>The countdown of a level, and whether it runs.</summary>
internal static class ClockView
{
    /// <summary>A countdown is told roughly, since a step doesn't always take the same time.</summary>
    private const int SecondsOfPart = 10;

    public static List<string> Update()
    {
        if (BattlePanel.Current.OrNone()?.Clock is not { CurrentTime: > 0 } clock) return [];
        var left = MathF.Round(clock.CurrentTime / SecondsOfPart) * SecondsOfPart;
        var whole = PuzzleManager.Instance.Kind is TimedPlay ? $" of {clock.CurrentTime + clock.ActivityTiming:0}" : "";
        return [$"{left} s left{whole}{(clock.IsTicking && !clock.IsScreenHeld ? "" : ", stands")}"];
    }
}
