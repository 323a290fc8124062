using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// The screen of a big kit: a board that the player moves, with pieces of which some wait for other levels to be finished.
/// </summary>
public sealed class kitBattlePanel : LevelScreen
{
    public KitBoard Board = null!;
    public KitGuide Guide = null!;
    public KitShow OnFinish = null!;
    public KitReward Reward = null!;

    /// <summary>Tells that every piece that is left is locked.</summary>
    public SceneObject NoPuzzleTip = null!;

    /// <summary>Stands in the empty tray of a finished kit.</summary>
    public SceneObject AllPlaced = null!;

    private bool HasFreePiece => Tray.Pieces.Any(piece => !piece.IsPlaced && !piece.IsLocked);

    public override void TipBtnCallBack()
    {
        if (HasFreePiece) base.TipBtnCallBack();
        else UIManager.Instance.ShowToast(Texts.Get(TextId.NothingToTip));
    }

    public override void ExitBattleBtnCallBack()
    {
        Held.EndFlight();
        Held.Drop(mayPlace: false);

        // A last piece that has only just been placed still finishes the kit.
        CheckFinishIn(false, 0);
        Puzzle.ExitBattle();
        UIManager.Instance.HideUI(GameState.kitBattlePanel);
        UIManager.Instance.ShowUI(GameState.Loading);
    }

    protected internal override void OnTipShown(TrayPiece piece) => Board.MoveCameraToCenter(SlotOf(piece));

    protected override void OnStart()
    {
        Open();
        LockWaitingPieces();
        Tray.Arrange(TrayOrder.MixBehindBase);
        Tray.Changed.Add(() => NoPuzzleTip.SetActive(!HasFinished && Tray.Left > 0 && !HasFreePiece));
        Puzzle.Progress.Restore();
        SelectFirstOpenGroup();
        Board.Frame();
        if (Puzzle.ShowsFinish()) ShowAllPlaced();
        else Guide.CheckGuideState();

        // The game may have ended between the last piece and its finish check.
        if (Tray.Groups is [{ PuzzleResult: true }, ..]) CheckFinishIn(true, FinishCheckDelay);
    }

    protected override void CheckFinish(bool onStartCall)
    {
        var first = Tray.Groups[0];
        Guide.ResetFinishPosition();
        if (first.Left > 0) return;
        CompleteGroup(first);
        ShowAllPlaced();
        Puzzle.Finish();
        Reward.PayOwed();
    }

    protected override void ShowFinishedLook()
    {
        CloseBattleBtn.Owner.SetActive(true);
        ReplayBtn.Owner.SetActive(true);
        Header.ShowCounter(false);
        OnFinish.Open();
    }

    private void LockWaitingPieces()
    {
        foreach (var piece in Tray.Pieces)
        {
            if (!int.TryParse(piece.WaitsFor, out var level) || level < 1) continue;
            piece.SetLocked(!PlayerDataManager.Instance.GetFinishStatus((PuzzleName)level));
            if (piece.IsLocked) piece.Owner.Add<Button>().Clicked.Add(() => TellWhatOpens((PuzzleName)level));
        }
    }

    private static void TellWhatOpens(PuzzleName level) =>
        UIManager.Instance.ShowToast(Texts.Get(TextId.KitPieceLocked, LevelNames.Of(level)));

    private void ShowAllPlaced()
    {
        HasFinished = true;
        Tray.Well.Owner.SetActive(false);
        Tray.LabelContent.SetActive(false);
        TipBtn.Owner.SetActive(false);
        NoPuzzleTip.SetActive(false);
        AllPlaced.SetActive(true);
    }
}
