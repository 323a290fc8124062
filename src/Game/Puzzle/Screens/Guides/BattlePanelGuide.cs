using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// The screen of the very first level, which leads through placing, scrolling and turning. A step ends when the level is as the step
/// wants it, so no order of touches can get ahead of the guide or leave it behind.
/// </summary>
public sealed class BattlePanelGuide : BattlePanel
{
    private const float TipNudgeDelay = 10;

    // Canvas units right of the tray's middle at which a piece counts as scrolled into view.
    private const float InView = 100;
    private readonly Queue<FirstLevelStep> steps = new();
    private FirstLevelStep? step;
    private TrayPiece? stepPiece;

    public GuideBubble Bubble = null!;
    public GuideHand Hand = null!;

    public override bool OffersHelp => false;

    /// <summary>The piece that the running step is about; null once the guide is over.</summary>
    public TrayPiece? CurrentGuideObj => stepPiece;

    /// <summary>The way to the step's facing that needs one turn only.</summary>
    private bool AsksRightTurn => step!.Facing == Direction.Direction_Left;

    /// <summary>Tips are free here.</summary>
    public override void TipBtnCallBack()
    {
        Guides.HideUseTipGuide();
        Puzzle.ShowGuideTip(step?.Piece ?? "");
    }

    protected internal override bool MayTurn(bool isRight) =>
        base.MayTurn(isRight) && (step is null || (step.Facing != Puzzle.CurrentDirect && isRight == AsksRightTurn));

    protected override void OnStart()
    {
        base.OnStart();
        TipBtn.HidePrice();
        DrawingBtn.Owner.SetActive(false);
        InitGuide();
        UIManager.Instance.ShowAntiAddictionAndPhoneLoginUI();
    }

    protected override void OnFrame()
    {
        if (step is null)
        {
            if (InputState.Current.IsDown()) Bubble.Show(null);
            return;
        }

        if (IsStepDone()) NextStepGuide();
        Tray.SetScrolling(step is null or { Task: FirstLevelTask.Scroll });
    }

    protected override void OnShieldsChanged(int shieldCount) => base.OnShieldsChanged(step is null ? shieldCount : 0);

    private void InitGuide()
    {
        if (Puzzle.Kind.IsBorrowed || Puzzle.ShowsFinish() || PlayerDataManager.Instance.GetFinishStatus(Puzzle.CurrentLevel)) return;
        foreach (var due in FirstLevelStep.All.Where(due => Tray.Pieces.Any(piece => piece.Part == due.Piece && !piece.IsPlaced)))
        {
            steps.Enqueue(due);
        }

        NextStepGuide();
    }

    private bool IsStepDone() => step!.Task switch
    {
        FirstLevelTask.Place => stepPiece!.IsPlaced,
        FirstLevelTask.Turn => Puzzle.CurrentDirect == step.Facing,
        _ => IsScrolledIntoView(),
    };

    private bool IsScrolledIntoView()
    {
        var strip = Tray.Current!.ComponentScrollRect;
        var place = strip.Owner.PointToLocal(stepPiece!.Rect!.WorldCentre).X;
        return place < InView || strip.HorizontalPosition > 0.99f || strip.Content!.Width <= strip.Rect!.Width;
    }

    private void NextStepGuide()
    {
        do
        {
            step = steps.TryDequeue(out var next) ? next : null;
            stepPiece = step is null ? null : Tray.PieceOf(step.Piece);
        }
        while (step is { Task: FirstLevelTask.Turn } && IsStepDone());

        HandleGuide();
    }

    private void HandleGuide()
    {
        Bubble.Show(step is null ? TextId.FirstLevelFinish : step.Text);
        Hand.Hide();
        CancelCalls(GuideTips);
        Guides.HideUseTipGuide();

        // The other buttons appear only in the guide's later steps.
        TurnButtons.SetActive(step is null);
        ReplayBtn.Owner.SetActive(step is null);
        TipBtn.Owner.SetActive(steps.Count == 0);
        if (step is null) Tray.EndSpotlight();
        else ShowStep();
    }

    private void ShowStep()
    {
        Tray.Spotlight(step!.Task == FirstLevelTask.Place ? stepPiece : null);
        if (step.Task == FirstLevelTask.Scroll)
        {
            Hand.ShowSwipe(Tray.Well, -1);
            return;
        }

        Tray.SetScrolling(false);
        Tray.Current!.ScrollTo(stepPiece!);
        if (step.Task == FirstLevelTask.Turn) Hand.ShowTurn(ModelArea, AsksRightTurn ? 1 : -1);
        else Hand.ShowDrop(stepPiece!, SlotOf(stepPiece!)!);
        if (steps.Count == 0) CallLater(GuideTips, TipNudgeDelay);
    }

    private void GuideTips() => Guides.TipGuideObj.SetActive(true);
}
