/*
 * Runs the jigsaw screen from opening to exit. OnCreated picks the jigsaw and its record, then
 * OnStart restores the board from that record and hands it to the guide and the board view. From
 * then on a change on the board arrives in OnChanged, which updates guide and count, stores the
 * progress and calls Finish once the board is complete. Finish pays the reward and, like the
 * opening of an already finished jigsaw, goes through GoToResult, which leaves only the picture
 * and its description.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>The screen on which a jigsaw is solved, and on which a solved one is looked at.</summary>
public sealed class JigsawPuzzlePanel : Component
{
    // The player looks at the picture first.
    private const float SecondsBeforeGroup = 1.8f;
    private JigsawBoard board = null!;
    private JigsawRecord record = null!;
    private JigsawGuide guide = null!;
    /// <summary>
    /// Set by Finish, so a jigsaw that was already finished when opened closes without an ad.
    /// </summary>
    private bool showAds;

    public JigsawBoardView Board = null!;
    public JigsawTray Tray = null!;
    public JigsawReward Reward = null!;
    public JigsawDrawing Drawing = null!;
    public JigsawSolved Solved = null!;
    public JigsawGroupResult ResultPanel = null!;
    public SceneObject PlayButtons = null!;
    public SceneObject RulesButton = null!;
    public SceneObject Counter = null!;
    public Text CountText = null!;
    public SceneObject EmptyHint = null!;
    public ParticleEffect Confetti = null!;

    /// <summary>Takes all touches while a payment is under way.</summary>
    public SceneObject Shield = null!;

    internal JigsawPuzzleEnumName CurrentJigsawPuzzle { get; private set; }

    private static JigsawPuzzleManager Jigsaws => JigsawPuzzleManager.Instance;

    /// <summary>Solves the jigsaw at once.</summary>
    internal void SolveAtOnce()
    {
        // Null lifts the guide's dimming from the tray's pieces before the jigsaw is solved.
        Tray.Spotlight(null);
        Board.ShowSolved(isAnimated: true);
        Finish();
    }

    internal void SetBusy(bool isBusy) => Shield.SetActive(isBusy);

    /// <param name="goToPuzzleLevel">A level follows in place of the screen that was left for the jigsaw.</param>
    internal void CloseThis(bool goToPuzzleLevel)
    {
        if (showAds) AdsMgr.Instance.ShowInterstitialAd(InterstitialScene.HanshanTemple);
        if (goToPuzzleLevel) UIManager.Instance.HideUI(GameState.JigsawPuzzlePanel);
        else UIManager.Instance.Back(GameState.JigsawPuzzlePanel);
    }

    protected override void OnCreated()
    {
        InputState.Current.TakesTwoFingers = false;
        CurrentJigsawPuzzle = Jigsaws.CurrentJigsawLevel;
        record = Jigsaws.RecordOf(CurrentJigsawPuzzle);
        Jigsaws.Enter();
    }

    protected override void OnStart()
    {
        board = record.Restore();
        Reward.Show(CurrentJigsawPuzzle);
        guide = new JigsawGuide(board, Tray);
        var canRotate = Jigsaws.CurrentLevelCanRotation;
        // Turns are dealt only while the jigsaw is unfinished. Where turning is not allowed the
        // pieces are set upright, finished or not. Both happen before the view receives the board.
        if (canRotate && !record.IsFinished.Value) JigsawTurns.Deal(board, record, Jigsaws.CurrentSpecialRotationCount);
        else if (!canRotate) JigsawTurns.SetUpright(board);

        Board.Init(board, Jigsaws.Pictures, canRotate);
        // The guide decides piece by piece what may be turned, whereas moving has to wait until
        // the guide is over. A finished record forbids both.
        Board.MayTurn = piece => canRotate && !record.IsFinished.Value && guide.MayTurn(piece);
        Board.MayMove = () => !record.IsFinished.Value && guide.IsOver;
        Board.Changed.Add(OnChanged);
        RulesButton.SetActive(canRotate);
        if (record.IsFinished.Value)
        {
            Board.ShowSolved(isAnimated: false);
            GoToResult();
            // Coming from the puzzle result panel, the player does not get the group result on
            // opening.
            if (Jigsaws.EnterUIFrom != GameState.puzzleResultPanel) CallLater(ShowGroup, SecondsBeforeGroup);
            return;
        }

        // A stored board can be complete while its record is not yet marked finished; the finish
        // is then made up for here, reward included.
        if (board.IsComplete) Finish();
        else if (canRotate) guide.Start(Board);
        ShowCount();
    }

    protected override void OnDestroyed()
    {
        // Undoes what OnCreated set, as the setting is shared beyond this screen.
        InputState.Current.TakesTwoFingers = true;
        Jigsaws.ExitLevel();
    }

    private void OnChanged()
    {
        guide.Refresh();
        ShowCount();
        Jigsaws.SetCurrentLevelProgress(board);
        // Progress is stored before this test. The look at the record keeps a change on a finished
        // jigsaw from paying the reward again.
        if (board.IsComplete && !record.IsFinished.Value) Finish();
    }

    private void Finish()
    {
        // The result only decides whether the success is reported; the steps below run either way.
        if (Jigsaws.SetLevelFinish()) ReportSuccess();
        showAds = true;
        Board.ShowSolved(isAnimated: true);
        HomeUi.PlaySound("win");
        Confetti.Play();
        GoToResult();
        // The group result waits for the reward counter. Without a paying activity it is due after
        // 1.8 s; otherwise, counted from the end of the flying pieces, after 0.3 + 1.8 = 2.1 s, or
        // 2.7 s with a VIP bonus.
        Reward.Pay(() => CallLater(ShowGroup, SecondsBeforeGroup));
        // Pay has already added the pieces by now, even though its animation is still running, so
        // the save comes after the payment.
        App.Current.Get<Settings>().SaveAgainstKill();
    }

    private void ShowGroup()
    {
        if (ResultPanel.IsDue(CurrentJigsawPuzzle)) ResultPanel.ShowResult(CurrentJigsawPuzzle);
    }

    private static void ReportSuccess()
    {
        OstrelMgr.Instance.SendAfData("event_jigsaw_success", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_jigsaw_success, 1);
    }

    /// <summary>Leaves only the picture, with what it shows.</summary>
    private void GoToResult()
    {
        Tray.Owner.SetActive(false);
        PlayButtons.SetActive(false);
        Counter.SetActive(false);
        EmptyHint.SetActive(false);
        Drawing.Hide();
        Solved.Show(CurrentJigsawPuzzle);
    }

    private void ShowCount()
    {
        CountText.Text = Texts.Get(TextId.JigsawJoined, board.Fitting, JigsawSize.Pieces);
        // The hint to an empty board would compete with the guide's own text, so it waits until
        // the guide is over.
        EmptyHint.SetActive(guide.IsOver && board.Placed.Count == 0);
    }

    private void OnClickClose() => CloseThis(goToPuzzleLevel: false);

    private void OnClickRulesButton() =>
        UIManager.Instance.Show<TheRulePanel>(GameState.TheRulePanel, UIGroup.SECOND)?
            .Init(Texts.Get(TextId.Rules), Texts.Get(TextId.JigsawRules), lineFeed: true, enableblankSpace: true);

    private void ShowDrawing() => Drawing.ShowDrawing();

    private void Replay() => UIManager.Instance.ShowCommonDialog(CommonDialogEnum.Replay, Board.Restart);
}
