/*
 * Ties a level to the challenge run: entering it advances the shared ComBosPuzzleManager, which
 * holds the run's state, and finishing it leaves for the next level.
 */
using Brenvale.Game.Kits;

namespace Brenvale.Game.Puzzle;

/// <summary>A level of the combo challenge, whose levels share one clock.</summary>
public sealed class ComboPlay : PlayKind
{
    public static ComboPlay Instance { get; } = new();

    public override bool IsPartOfRun => true;

    public override bool IsGraded => true;

    public override int ReportCode => 5;

    public override ResultScreen Result => new(GameState.CombosPopResultPanel);

    private static ComBosPuzzleManager Run => ComBosPuzzleManager.Instance;

    public override int Enter(PuzzleName level)
    {
        Run.SetComBosMode(ComBosMode.Default);
        // The index now points past this level, so with three levels IsCompleted is already true
        // once the third is entered.
        Run.AddChallengeIndex(1);
        Run.AddCompleteLevelId(level);
        return 0;
    }

    public override float PauseForTip(bool isFromVideo)
    {
        // This rests the manager's clock only in burning mode, while the caller gets the same 0.5
        // in every mode.
        Run.SetStopUpdateTime(ComBosPuzzleManager.TipsStopTime);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_combo_tips, 1);
        return ComBosPuzzleManager.TipsStopTime;
    }

    internal override void Finish(PuzzleManager.LevelFinish finish) => finish.LeaveForNext();
}
