using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Lets the piece of a tip blink in the tray. A player who has not placed it when the blink ends is offered help.</summary>
public sealed class TipBlink : LevelScreenPart<LevelScreen>
{
    private const float BlinkSeconds = 5;
    private TrayPiece? blinking;

    protected override void OnStart()
    {
        this.Listen(Puzzle.TipsStepChanged, RefreshTipsNextStep);
        this.Listen(Puzzle.RefreshStopTipsNextStep, HandleStopTipsNextStep);
    }

    private void RefreshTipsNextStep(string slotName)
    {
        var piece = Screen.Tray.PieceOf(slotName);
        if (piece == null || piece.IsPlaced || Screen.Tray.Current is not { } group || !group.Pieces.Contains(piece)) return;
        HandleStopTipsNextStep();
        group.ScrollTo(piece);
        blinking = piece;
        piece.SetBlinking(true);
        CallLater(StopTipsInvoke, BlinkSeconds);
        PlaySound("hint");
        Screen.OnTipShown(piece);
    }

    private void HandleStopTipsNextStep()
    {
        CancelCalls(StopTipsInvoke);
        if (blinking != null) blinking.SetBlinking(false);
        blinking = null;
        Screen.Help.Hide();
    }

    private void StopTipsInvoke()
    {
        HandleStopTipsNextStep();
        Screen.Help.Offer();
    }
}
