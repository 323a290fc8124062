namespace Brenvale.Game.Puzzle;

/// <summary>Tips, which the scene's <see cref="TipPlayer"/> finds and shows.</summary>
public sealed partial class PuzzleManager
{
    /// <summary>Shows a tip that has been paid for; while the camera turns, it waits for the turn's end.</summary>
    /// <param name="leftTime">The seconds on an activity's clock, for the report.</param>
    internal void ShowTip(float leftTime = 0)
    {
        if (Tips is not { } tips) return;
        UsedTips++;
        Reports.Tip(leftTime);
        tips.Tip(keepsPiece: Kind.ShowsNextPiece);
    }

    /// <summary>Shows the tip for one slot, for the first level's guide.</summary>
    internal void ShowGuideTip(string slotName)
    {
        if (Tips is not { } tips) return;
        Reports.Prompt();
        tips.Tip(slotName);
    }

    internal void StopTip()
    {
        Tips?.Stop();
        TipStopped.Raise();
    }
}
