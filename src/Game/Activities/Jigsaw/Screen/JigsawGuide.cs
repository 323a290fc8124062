namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>Explains the turning of pieces: nothing else can be done until the player has turned the marked one.</summary>
internal sealed class JigsawGuide(JigsawBoard board, JigsawTray tray)
{
    private JigsawPiece? currentRotationGuide;
    private JigsawDirection start;

    public bool IsOver => currentRotationGuide is null;

    public void Start(JigsawBoardView view)
    {
        if (JigsawRecord.GuideRotation.Value) return;
        currentRotationGuide = board.Pieces.FirstOrDefault(piece => piece.JigsawDirection.IsTurned && !board.IsPlaced(piece));
        if (currentRotationGuide is null) return;
        start = currentRotationGuide.JigsawDirection = JigsawDirection.Left;
        var item = view.ItemOf(currentRotationGuide);
        item.SetDirection();
        tray.Spotlight(item);
    }

    public bool MayTurn(JigsawPiece piece) => IsOver || piece == currentRotationGuide;

    /// <summary>Ends the guide once the marked piece was turned.</summary>
    public void Refresh()
    {
        if (currentRotationGuide is null || currentRotationGuide.JigsawDirection == start) return;
        currentRotationGuide = null;
        JigsawRecord.GuideRotation.Value = true;
        tray.Spotlight(null);
    }
}
