/*
 * Runs the screen of a combo level, while the combo manager carries mode, time left and score from
 * level to level. Begin loads the time left into the screen's clock and opens the announcement;
 * its closing starts the preview, and the preview's end opens the countdown panel. Tick then takes
 * time off the clock. The rest goes back to the manager with the last piece, or as 0 when time
 * runs out, which also requests the result. Score, burning and undo displays follow the manager.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Puzzle;

/// <summary>A level of the combo challenge: the preview, the countdown that all its levels share, the score and the undo limit.</summary>
public sealed class CombosStrip : ScoredStrip
{
    private const float CountSeconds = 0.1f;
    private const int NormalScoreSize = 34;
    private const int BurningScoreSize = 44;

    public SceneObject Hud = null!;
    public SceneObject CombosCountDownCanvas = null!;
    public Text CountDownTimeText = null!;
    public Text MyScoreText = null!;
    public Text ScoreInfoText = null!;
    public Text AddScoreText = null!;
    public SceneObject Preview = null!;
    public Text PreviewText = null!;

    /// <summary>The finished model, which the player should remember.</summary>
    public RewardPicture PreviewPicture = null!;
    public CombosRun Run = null!;

    /// <summary>Moves onto the screen's undo button.</summary>
    public SceneObject BackNum = null!;

    public Text BackNumText = null!;

    /// <summary>
    /// Seconds gathered since the clock was last lowered; Tick empties it.
    /// </summary>
    private float sinceTick;

    /// <summary>
    /// True during a guide and in the Default and PreviewMode modes, so normal and burning play do
    /// not wait. Grade sets Default with the last piece, which makes it true again at the end of a
    /// level.
    /// </summary>
    protected override bool IsWaiting => Combos.IsGuide || Combos.GetComBosMode() is ComBosMode.Default or ComBosMode.PreviewMode;

    private static ComBosPuzzleManager Combos => ComBosPuzzleManager.Instance;

    public override bool Serves(PlayKind kind) => kind is ComboPlay;

    /// <summary>
    /// The next level's Begin reads this value back: 75 seconds left here are 75 seconds to start
    /// with there.
    /// </summary>
    public override void OnLastPiece() => Combos.SetLeftTime(Screen.Clock.CurrentTime);

    public override void OnUndo()
    {
        Combos.AddUndoTimes(1);
        ShowUndosLeft();
    }

    /// <summary>
    /// Asking has a visible effect: each call during the pre-mode shows a toast as well as
    /// returning true.
    /// </summary>
    public override bool HoldsTray()
    {
        if (!Combos.GetIsCombosPremode()) return false;
        UIManager.Instance.ShowToast(Texts.Get(TextId.WaitForPreview));
        return true;
    }

    public override void OnClockSwitched(bool isRunning) => Combos.CanCombosUpdateTime = isRunning;

    public override bool TakesExit()
    {
        Combos.IsGuide = false;
        // The dialog is handed SendResult, so a player who leaves still ends the run with a
        // result.
        AskToLeave(TextId.CombosEndRunQuestion, Run.SendResult);
        return true;
    }

    protected override void Begin()
    {
        Hud.SetActive(true);
        Subscribe();
        // Has to precede SetClockRunning and ShowTime below, which would otherwise work with the
        // time that the clock held before.
        Screen.Clock.CurrentTime = Combos.GetLeftTime();
        Screen.ReplayBtn.Owner.SetActive(false);
        Screen.SetClockRunning(true);
        BackNum.SetParent(Screen.UndoBtn.Owner);
        BackNum.SetActive(true);
        ScoreInfoText.Text = Texts.Get(TextId.CombosScore) + ":";
        MyScoreText.Text = Texts.Number(Combos.GetCurCombosScore());
        ShowTime();
        ShowUndosLeft();
        ShowBurning(false);
        UIManager.Instance.ShowUI(GameState.CombosPopPreviewPanel, UIGroup.SECOND);
    }

    protected override void Grade(float seconds, bool isLevelFinish)
    {
        // The seconds and the piece are recorded before the early return, so the last piece counts
        // like the others.
        Combos.AddComBosCount(seconds);
        Combos.AddPieceCount(1);
        if (!isLevelFinish) return;

        // The guide to burning waits for the next level, or the result would cover it.
        Combos.IsGuide = false;
        Combos.SetComBosMode(ComBosMode.Default);
    }

    protected override void Tick(float seconds)
    {
        sinceTick += seconds;
        // The clock goes down in steps of at least a second. If frames add up to 1.02, the whole
        // 1.02 is taken off, not 1, so the surplus of a step is not lost.
        if (sinceTick < 1) return;
        Screen.Clock.CurrentTime -= sinceTick;
        sinceTick = 0;
        ShowTime();
        if (Screen.Clock.CurrentTime > 0) return;

        // Stores 0 and not the clock's own value, which can lie slightly below zero after the last
        // step. The countdown is held and the piece in hand dropped before the result is
        // requested.
        Combos.SetLeftTime(0);
        PuzzleManager.Instance.HoldCountdown(true);
        Screen.DropPiece();
        Run.SendResult();
    }

    private void Subscribe()
    {
        var combos = Combos;
        this.Listen(combos.PreviewClosed, StartPreview);
        this.Listen(combos.PreviewTimeChanged, left => PreviewText.Text = CombosPreviewPanel.Caption(left));
        this.Listen(combos.PreviewEnded, EndPreview);
        this.Listen(combos.ScoreChanged, ShowScore);
        this.Listen(combos.BurnStarted, () => ShowBurning(true));
        this.Listen(combos.BurnEnded, () => ShowBurning(false));
        this.Listen(
            combos.ComboScored,
            (count, grade, seconds) => BroadCastManager.Instance.BroadCast(GradeNotice(grade, count, seconds)));
    }

    private void OnSkipBtnCallBack() => Combos.EndPreviewMode();

    private void StartPreview()
    {
        Preview.SetActive(true);
        PreviewPicture.ShowLevel(PuzzleManager.Instance.CurrentLevel);
        Combos.ChangeToPreViewMode();
    }

    private void EndPreview()
    {
        Preview.SetActive(false);
        CombosCountDownCanvas.SetActive(true);
        // Leaving is blocked and the clock marked as held before the countdown panel opens,
        // because Begin has already set the clock running.
        Screen.CloseBattleBtn.Interactable = false;
        Screen.Clock.IsScreenHeld = true;
        UIManager.Instance.ShowUI(GameState.TheCountdownPanel, UIGroup.SECOND);
    }

    private void ShowTime() =>
        CountDownTimeText.Text = Texts.Get(TextId.TimeLeft).Replace(':', ' ') + LevelClock.Format(Screen.Clock.CurrentTime);

    private void ShowUndosLeft()
    {
        BackNumText.Text = $"{Combos.GetLeftUndoTimes()}";
        // The button follows the manager's limit, so it has to be refreshed after each undo and at
        // the start of a level.
        Screen.UndoBtn.Interactable = Combos.GetUndoIsActive();
    }

    private void ShowScore(int score)
    {
        // The old score has to be read before SetLastScore replaces it, as the count and the gain
        // both start from it. Going from 1200 to 1350, the text runs up from 1200 and the gain is
        // 150.
        var shown = Combos.GetLastScore();
        Combos.SetLastScore(score);
        // A score that changes again within the 0.1 seconds would otherwise leave two motions
        // writing the same text.
        Animate.Kill(MyScoreText);
        Animate.Int(MyScoreText, () => shown, value => MyScoreText.Text = Texts.Number(value), score, CountSeconds);

        // Switching it on again restarts its motion.
        AddScoreText.Owner.SetActive(false);
        AddScoreText.Text = "+" + Texts.Number(score - shown);
        // The gain shows only while burning; in other modes it stays switched off.
        AddScoreText.Owner.SetActive(Combos.GetComBosMode() == ComBosMode.BurningMode);
    }

    private void ShowBurning(bool isBurning)
    {
        ComboObj.SetActive(isBurning);
        MyScoreText.Color = isBurning ? new Color(1, 0, 0) : new Color(124 / 255f, 53 / 255f, 28 / 255f);
        MyScoreText.FontSize = isBurning ? BurningScoreSize : NormalScoreSize;
    }
}
