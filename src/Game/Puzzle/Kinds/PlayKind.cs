using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// How a level is played, and for which feature: what it costs, keeps and counts for, and which screens follow. What is written here
/// holds for a level that a feature borrows. One object serves every level of its kind, so it has no state.
/// </summary>
public abstract class PlayKind
{
    /// <summary>A feature has rules of its own for the level, whose progress, finish flag and achievements stay as they are.</summary>
    public virtual bool IsBorrowed => true;

    /// <summary>The level is one of a run: its end leads to the next level, and a screen of the feature ends the run.</summary>
    public virtual bool IsPartOfRun => false;

    public virtual bool HasCountdown => false;

    /// <summary>Members get more time at the start.</summary>
    public virtual bool HasMemberBonus => false;

    /// <summary>Placements are graded by their speed, so no hint interrupts them.</summary>
    public virtual bool IsGraded => false;

    /// <summary>The level itself shows the next piece, and takes no other.</summary>
    public virtual bool ShowsNextPiece => false;

    public virtual bool AllowsAds => false;

    public virtual bool KeepsBestTime => false;

    /// <summary>The pieces are saved while a video or a purchase runs, during which the game might be closed.</summary>
    public virtual bool ResumesAfterVideo => false;

    /// <summary>A finished city level brings keys to the stair events.</summary>
    public virtual bool BringsKeys => true;

    /// <summary>The code that the level's analytics carry.</summary>
    public virtual int ReportCode => 0;

    /// <summary>The level's track; null for a random one.</summary>
    public virtual int? Music => null;

    /// <summary>Asks in place of the usual question whether the auto-finish prop is to be used; none where the usual one does.</summary>
    public virtual GameState AutoFinishQuestion => GameState.NONE;

    /// <summary>What is told once before the first start countdown, and the key that remembers it.</summary>
    public virtual (string SeenKey, int Text) ClockExplanation => ("TheCountdownTimePanelFirst", TextId.LevelClockExplanation);

    public abstract ResultScreen Result { get; }

    /// <summary>The finished model has missed its goal, so it is not celebrated.</summary>
    public virtual bool IsLost => false;

    /// <summary>The level begins: takes its cost, and answers how much that was.</summary>
    public virtual int Enter(PuzzleName level) => 0;

    /// <summary>The level could not be opened: gives back what was taken.</summary>
    public virtual void CallOff(int paid) { }

    public virtual void OnReplay(PuzzleName level) { }

    /// <summary>The level shows its finished model instead of the play.</summary>
    public virtual bool OpensFinished(PuzzleName level) => false;

    /// <summary>A finished level can still be played for more, so its time counts.</summary>
    public virtual bool CanImprove(PuzzleName level) => false;

    /// <summary>Answers for how many seconds a tip stops the clock.</summary>
    public virtual float PauseForTip(bool isFromVideo) => 0;

    /// <summary>The stopwatch of a finished level.</summary>
    public virtual void OnTimed(PuzzleName level, float seconds) { }

    /// <summary>How much a first finish adds to the count of completed levels.</summary>
    public virtual int CompletionsOf(PuzzleName level) => 0;

    /// <summary>The task system is told of a finished model. The second world counts its levels with their scores.</summary>
    public virtual bool CountsForTasks(PuzzleName level) => !SecondWorldManager.Instance.GetIsLevelBelongSecondWorld(level);

    /// <summary>The model is complete. What must survive a kill is stored here, before the pieces are cleared.</summary>
    public virtual void OnFinished(PuzzleName level) { }

    /// <summary>The player has gone out of the unfinished level by its exit button.</summary>
    public virtual void OnGivenUp(PuzzleName level) { }

    /// <param name="isGivenUp">The player said so on a screen of the activity.</param>
    public virtual bool ReportsLeaving(bool isGivenUp) => true;

    public virtual void OnLeft() { }

    /// <summary>Where the placed pieces are kept; null when the level always begins with the first one.</summary>
    internal virtual StoredText? PiecesOf(PuzzleName level) => null;

    internal virtual void Finish(PuzzleManager.LevelFinish finish) => finish.Complete();
}
