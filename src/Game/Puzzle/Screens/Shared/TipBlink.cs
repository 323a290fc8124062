using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Lets the piece of a tip blink in the tray. A player who has not placed it when the blink ends is offered help.</summary>
public sealed class TipBlink : LevelScreenPart<LevelScreen>
{
    private const float BlinkSeconds = 5;
    private TrayPiece? blinking;

    protected override void OnStart()
    {
        this.Listen(Puzzle.TipShown, Blink);
        this.Listen(Puzzle.TipStopped, Stop);
    }

    private void Blink(string slotName)
    {
        var piece = Screen.Tray.PieceOf(slotName);
        if (piece == null || piece.IsPlaced || Screen.Tray.Current is not { } group || !group.Pieces.Contains(piece)) return;
        Stop();
        group.ScrollTo(piece);
        blinking = piece;
        piece.SetBlinking(true);
        CallLater(OfferHelp, BlinkSeconds);
        PlaySound("hint");
        Screen.OnTipShown(piece);
    }

    private void Stop()
    {
        CancelCalls(OfferHelp);
        if (blinking != null) blinking.SetBlinking(false);
        blinking = null;
        Screen.Help.Hide();
    }

    private void OfferHelp()
    {
        Stop();
        Screen.Help.Offer();
    }
}
