using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>End of the first kit's guide: move the board until a slot is in view, if none is yet, then drag its piece there.</summary>
public sealed class KitGuide : LevelScreenPart<kitBattlePanel>
{
    private const string Previews = "showa_opacity";

    // The stored step; 1 and 2 belong to the kit's detail screen.
    private const int FirstStep = 1;
    private const int FindSlot = 3;
    private const int DragPiece = 4;
    private const int Done = 5;
    private TrayPiece? piece;

    public GuideBubble Bubble = null!;
    public GuideHand Hand = null!;

    /// <summary>Where the guide leads; null while none runs.</summary>
    public AssemblyController? Slot { get; private set; }

    public static bool IsDone => Step == Done;

    private static int Step
    {
        get => PlayerDataManager.Instance.GetKitInfoGuide();
        set => PlayerDataManager.Instance.SetKitInfoGuide(value);
    }

    public void CheckGuideState()
    {
        if (Puzzle.CurrentLevel != PuzzleName.Showa) return;
        ShowPreview();
        if (Step is < FirstStep or > DragPiece || PlayerDataManager.Instance.GetFinishStatus(Puzzle.CurrentLevel)) return;
        Step = FindSlot;
        piece = Screen.Tray.Pieces.FirstOrDefault(IsReady);
        if (piece == null) return;
        Slot = LevelScreen.SlotOf(piece);
        ShowPreview();
        SetControlsShown(false);
        Screen.Tray.Current!.ScrollTo(piece);
        if (CheckGuideMove()) return;
        Screen.Tray.Spotlight(null);
        Bubble.Show(TextId.KitGuideMove);
        Hand.ShowSwipe(Screen.Board.Rect!, HeldPiece.ScreenPointOf(Slot!).X < App.Current.Screen.Width / 2f ? 1 : -1);
    }

    /// <summary>True keeps the board where it is, since the slot is in view.</summary>
    public bool CheckGuideMove()
    {
        if (Slot == null || !IsInView(Slot)) return false;
        if (Step != FindSlot) return true;
        Step = DragPiece;
        Bubble.Show(TextId.KitGuideDrag);
        Screen.Tray.Spotlight(piece);
        Screen.Board.MoveCameraToCenter(Slot);
        Hand.ShowDrop(piece!, Slot);
        return true;
    }

    /// <summary>Ends the guide once its piece is placed.</summary>
    public void ResetFinishPosition()
    {
        if (piece == null || !piece.IsPlaced) return;
        (piece, Slot, Step) = (null, null, Done);
        Puzzle.SetKitInfoFromGuide(true);
        ShowPreview();
        SetControlsShown(true);
        Screen.Tray.EndSpotlight();
        Bubble.Show(null);
        Hand.Hide();
        Screen.Board.Frame();
        UIManager.Instance.ShowToast(Texts.Get(TextId.KitBoardDrag));
    }

    protected override void OnFrame()
    {
        if (piece != null) Screen.Tray.SetScrolling(false);
    }

    private static bool IsReady(TrayPiece item) =>
        !item.IsPlaced && !item.IsLocked && LevelScreen.SlotOf(item).OrNone()?.Owner.IsActive == true;

    private static bool IsInView(AssemblyController target) =>
        Puzzle.CurrentCamera!.WorldToViewport(target.Owner.Position) is { X: > 0 and < 1, Y: > 0 and < 1 };

    /// <summary>Shows the see-through copy of the guide's piece, and of no other.</summary>
    private void ShowPreview()
    {
        var previews = Puzzle.Scene!.PuzzleObj.FindDeep(Previews);
        if (previews == null) return;
        previews.SetActive(Slot != null);
        foreach (var preview in previews.Children) preview.SetActive(Slot != null && PartName.Match(preview.Name, Slot.Name));
    }

    private void SetControlsShown(bool isShown)
    {
        Screen.CloseBattleBtn.Owner.SetActive(isShown);
        Screen.ReplayBtn.Owner.SetActive(isShown);
        Screen.TipBtn.Owner.SetActive(isShown);
        Screen.TurnButtons.SetActive(isShown);
        Screen.Tray.SetScrolling(isShown);
    }
}
