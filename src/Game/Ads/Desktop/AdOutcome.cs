namespace Brenvale.Game.Ads;

/// <summary>How the desktop's ads go; the debug console and tests choose it.</summary>
public enum AdOutcome
{
    Plays,
    NoFill,
    SlowLoad, // an ad is ready three seconds after it was first missed
    FailsBeforeOpening,
    FailsAfterOpening,
    LateReward, // the reward comes a moment after the close
    PaysAtOnce, // no film is shown, and a video counts as watched
}
