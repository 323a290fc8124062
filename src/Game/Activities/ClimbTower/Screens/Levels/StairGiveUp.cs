/*
 * Confirms leaving a stair while the level's countdown is held. SetQuitState says whether the
 * player chose to leave or the time ran out, which decides the buttons, the report and whether the
 * countdown resumes. A prop or video goes through StairRevival, whose callback closes this panel
 * and the failure screen beneath. Giving up runs from OnGiveUpClick through the flight of the
 * spent keys to Leave, which quits the stair and the battle.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Asks whether the player really leaves a stair, which then starts over.</summary>
public sealed class StairGiveUp : StairPanel, IGiveUpPanel
{
    private bool isOwnChoice;
    private bool isLeaving;

    public Text InfoText = null!;
    public Text PropText = null!;
    public Text PropCount = null!;
    public SceneObject PropBtn = null!;
    public WatchVideoBtn VideoBtn = null!;
    public Text VideoText = null!;
    public SceneObject ContinueBtn = null!;
    public PanelGroup Buttons = null!;
    public SpentToast Spent = null!;

    private StairRevival Revival => field ??= new(Activity, Screens, () =>
    {
        Ui.HideUI(Failure(Route));
        Close();
    });

    private static PuzzleManager Puzzle => PuzzleManager.Instance;

    private static GameState Failure(PuzzleLevelEnterType route) => StairPlay.Of(route).Failure;

    public void SetQuitState(bool isOwnChoice)
    {
        this.isOwnChoice = isOwnChoice;
        // OnStart draws the buttons too, so they end up right whichever of the two runs first.
        ShowButtons();
    }

    protected override void OnStart()
    {
        Puzzle.HoldCountdown(true);
        var built = Activity.GetFinishedLevelsInStair(Activity.GetCurrentBattleStairIndex());
        // The text can hold a backslash and an n as two characters, which are turned into a real
        // line break.
        InfoText.Text = Texts.Get(Screens.GiveUpQuestion, built, Activity.GetConsumeTicketCount())
            .Replace("\\n", "\n", StringComparison.Ordinal);
        PropText.Text = VideoText.Text = U2TimeUtils.ExtraTime(Activity.GetAdditionBattleTime());
        ShowButtons();
    }

    /// <summary>The level goes on, unless its time is over or the player leaves it.</summary>
    protected override void OnDestroyed()
    {
        if (isOwnChoice && !isLeaving) Puzzle.HoldCountdown(false);
    }

    /// <summary>A player whose time is over may go on by a prop or a video at once; the other ways are on the screen below.</summary>
    private void ShowButtons()
    {
        var props = StairRevival.PropsLeft;
        var offersProp = !isOwnChoice && props > 0;
        // A video must also be ready to play, not just be left in the level's allowance.
        var offersVideo = !isOwnChoice && props <= 0 && StairRevival.VideosLeft(Activity) > 0
            && AdsMgr.Instance.CheckRewardedVideoAdIsReady();
        PropBtn.SetActive(offersProp);
        VideoBtn.Owner.SetActive(offersVideo);
        // Some button must remain. With the time over, no props and no video ready, only this one
        // is shown, and it leads back to the failure screen.
        ContinueBtn.SetActive(!offersProp && !offersVideo);
        PropCount.Text = $"{props}";
    }

    private void OnPropClick() => Revival.UseProp();

    private void OnVideoClick()
    {
        if (!isLeaving) Revival.WatchVideo(VideoBtn);
    }

    private void OnContinueClick()
    {
        if (isLeaving) return;
        PlayerDataManager.Instance.CanShowAdOnActivityLevelExit = false;
        Close();
    }

    private void OnGiveUpClick()
    {
        if (isLeaving) return;
        // Set before the flight starts, so that clicks during it are ignored and OnDestroyed does
        // not let the countdown run on.
        isLeaving = true;
        Buttons.Interactable = false;
        Spent.Fly(Activity.GetConsumeTicketCount(), Leave);
    }

    private void Leave()
    {
        // The flight ends later, when the panel may already be gone.
        if (IsDestroyed) return;
        var (activity, chose) = (Activity, isOwnChoice);
        if (chose)
        {
            // Both indexes count from 0 and are reported from 1: stair index 2 with level index 0
            // gives "3-1". This is read before the stair is quit.
            var place = $"{activity.GetCurrentBattleStairIndex() + 1}-{activity.GetCurrentStairBattleLevelIndex(Puzzle.CurrentLevel) + 1}";
            OstrelMgr.Instance.SendActivityReport(
                ActivityScene.ActivityScene_None, place, ActivityAction.ActivityAction_InitiativeExit, Screens.ReportNumber);
        }

        activity.QuitCurrentStair();
        if (activity is ReleaseTower) activity.RecordParticipation();
        TowerResume.ForgetLeftPieces();
        if (activity is CardTower) PlayerDataManager.Instance.ClearAllSaveClimbTowerPuzzleProgress();
        Ui.HideUI(GameState.BattleUI);
        Ui.HideUI(Failure(Route));
        Close();
        Ui.ShowUI(GameState.Loading);
        Puzzle.ExitBattle(chose);
    }
}
