/*
 * Ties a timed level to the star challenge's manager: it names the screens for victory, failure
 * and giving up, and passes the start, the clock, video help and the victory on. Today's time is
 * both the level's limit and what the clock writes back, so playing uses it up.
 */
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>The level that is built to light a star. Its time is what is left of the day's.</summary>
public sealed class StarPlay : TimedPlay
{
    public static StarPlay Instance { get; } = new()
    {
        Victory = GameState.ChallengeStarResultVictoryPanel,
        Failure = GameState.ChallengeStarResultFailurePanel,
        GiveUp = GameState.ChallengeStarGiveUpPanel,
    };

    public override bool ShowsNextPiece => true;

    public override bool BringsKeys => false;

    public override int ReportCode => 10;

    public override (string SeenKey, int Text) ClockExplanation =>
        ("ChallengeCountdownTimePanelFirst", TextId.ChallengeStarClockExplanation);

    private static ChallengeStarManager Star => ChallengeStarManager.Instance;

    public override int Enter(PuzzleName level)
    {
        Star.OnLevelStarted();
        return 0;
    }

    public override void CallOff(int paid) => Star.OnLevelCalledOff();

    /// <summary>
    /// Notes today's time with the manager and gives the level one second more: with 90 left it
    /// gets 91.
    /// </summary>
    public override float SecondsFor(PuzzleName level)
    {
        var today = Star.GetTodayLeftTime();
        Star.SetChallengeTime(today);
        return today + 1;
    }

    public override void OnClock(int secondsLeft) => Star.SetChallengeTime(secondsLeft);

    public override void OnVideoHelp() => Star.IsShowInterstitialAd = false;

    public override void AskToGiveUp(BattlePanel screen)
    {
        // The clock stands still while the question is open. The panel starts it again on
        // continuing, but only for OwnChoice.
        screen.SetClockRunning(false);
        UIManager.Instance.ShowUIWithInputData(GiveUp, UIGroup.FIRST, ChallengeStarGiveUpPanel.OwnChoice);
    }

    public override void OnFinished(PuzzleName level) => Star.NoteVictory();

    internal override StoredText PiecesOf(PuzzleName level) => StarKeys.Pieces(level);
}
