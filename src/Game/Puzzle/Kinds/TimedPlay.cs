namespace Brenvale.Game.Puzzle;

/// <summary>A level against the clock, which an activity lets the player build.</summary>
public abstract class TimedPlay : PlayKind
{
    public required GameState Victory { get; init; }

    /// <summary>The time has run out.</summary>
    public required GameState Failure { get; init; }

    public required GameState GiveUp { get; init; }

    /// <summary>Sells tips once the level's tip videos are used up; none where they never are.</summary>
    public GameState Shop { get; init; } = GameState.NONE;

    /// <summary>Seconds for which a tip stops the countdown.</summary>
    public float TipPause { get; init; } = 6;

    /// <summary>Seconds for which the finished model is shown before the victory screen.</summary>
    public float VictoryDelay { get; init; } = 5;

    public bool CanSkipDelay { get; init; } = true;

    public sealed override bool HasCountdown => true;

    public sealed override ResultScreen Result => new(Victory) { Delay = VictoryDelay, CanSkip = CanSkipDelay, KeepsLevel = true };

    public sealed override float PauseForTip(bool isFromVideo) => TipPause;

    /// <summary>How many more videos the level allows for tips; null for any number.</summary>
    public virtual int? TipVideosLeft => null;

    /// <summary>The seconds with which the countdown begins.</summary>
    public abstract float SecondsFor(PuzzleName level);

    /// <summary>The level's number in reports.</summary>
    public virtual int ReportIndexOf(PuzzleName level) => 0;

    /// <summary>The countdown has shown a new second.</summary>
    public virtual void OnClock(int secondsLeft) { }

    public virtual void OnTimeOut(PuzzleName level, bool hadAddedTime) { }

    /// <summary>A video has paid for help.</summary>
    public virtual void OnVideoHelp() { }

    /// <summary>The last piece is placed.</summary>
    public virtual void ReportSuccess(PuzzleName level, bool hasAddedTime) { }

    /// <summary>The exit button was touched.</summary>
    public abstract void AskToGiveUp(BattlePanel screen);

    /// <summary>The panel tells how a level of this activity has ended.</summary>
    public bool EndsWith(GameState panel) => panel == Victory || panel == Failure;
}
