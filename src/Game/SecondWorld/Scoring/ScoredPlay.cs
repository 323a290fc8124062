using Brenvale.Game.Puzzle;

namespace Brenvale.Game.SecondWorld;

/// <summary>A level whose score counts. The second world and three activities have such levels.</summary>
public abstract class ScoredPlay : PlayKind
{
    private const float TipPause = 3;

    /// <summary>The score wins stars; in the other levels it is shown against a goal.</summary>
    public virtual bool HasStars => false;

    /// <summary>The feature sets the level's buffs before its start.</summary>
    public virtual bool SetsBuffs => false;

    /// <summary>The player can begin the level again, and its rules are explained.</summary>
    public virtual bool IsExplained => false;

    /// <summary>The text that asks whether to leave the level.</summary>
    public virtual int LeaveQuestion => TextId.LeaveScoredLevel;

    public sealed override bool IsGraded => true;

    public sealed override bool IsLost
    {
        get
        {
            var scoring = SecondWorldPuzzleManager.Instance;
            return scoring.GetCurScoreData() is { } target && target.TotalScore + scoring.GetCurCombosScore() < target.GoalScore;
        }
    }

    /// <summary>The player skips the building.</summary>
    public override bool OpensFinished(PuzzleName level) => SecondWorldManager.Instance.IsAutoOperate;

    public sealed override bool CountsForTasks(PuzzleName level) =>
        !SecondWorldManager.Instance.IsAutoOperate && base.CountsForTasks(level);

    /// <summary>Only this level was to be skipped.</summary>
    public sealed override void CallOff(int paid) => SecondWorldManager.Instance.IsAutoOperate = false;

    /// <summary>After a video, the clocks have stood still long enough.</summary>
    public sealed override float PauseForTip(bool isFromVideo)
    {
        if (isFromVideo) return 0;
        SecondWorldPuzzleManager.Instance.SWSetStopUpdateTime(TipPause);
        return TipPause;
    }
}
