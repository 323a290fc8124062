using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Looks for the next piece to place, turning the camera until one is in view, and makes it blink in its place.</summary>
internal sealed class TipPlayer(PuzzleConfig scene)
{
    private const int MostTurns = 4;
    private const float BlinkSeconds = 0.5f;
    private const float TipSeconds = 5;
    private readonly GhostLook ghost = new();
    private Action? pending;
    private Motion? blinking;
    private Motion? ending;
    private int searches;

    /// <summary>The piece that blinks or stands as a ghost.</summary>
    public SceneObject? Piece { get; private set; }

    /// <summary>The slot that the star challenge wants filled next.</summary>
    public string ExpectedSlot { get; private set; } = "";

    /// <summary>The level is finished.</summary>
    public bool IsOff { get; set; }

    public bool AutoTurnsLeft { get; set; } = true;

    private static PuzzleManager Play => PuzzleManager.Instance;

    /// <summary>Runs a search that had to wait for the camera.</summary>
    public void Step()
    {
        if (pending is not { } search || IsOff || !Play.IsCameraAtRest) return;
        pending = null;
        search();
    }

    /// <param name="slotName">The only slot to look for; empty for any.</param>
    /// <param name="keepsPiece">The piece stays chosen when the blinking ends.</param>
    public void Tip(string slotName = "", bool keepsPiece = false)
    {
        var slot = Search(slotName, () => Tip(slotName, keepsPiece), turnsLeft: true, Play.TipFoundNothing.Raise);
        if (slot == null) return;
        if (Piece != slot.ItemObj) Release();
        StopTimers();
        Piece = slot.ItemObj;
        Piece!.SetActive(false);
        ending = Animate.Call(TipSeconds, keepsPiece ? EndBlinking : Stop, scene, isScaled: true);
        Continue();
        Play.TipShown.Raise(slot.Name);
    }

    /// <summary>One step of automatic assembly.</summary>
    public void Auto()
    {
        if (Search("", Auto, AutoTurnsLeft, Play.Auto.PlaceTheRest) != null) Play.Auto.FlyPiece();
    }

    /// <summary>Shows the piece that the star challenge asks for as a ghost.</summary>
    public void Ask()
    {
        if (Piece != null || searches > MostTurns) return;
        var slot = Search("", Ask, turnsLeft: true, Play.TipFoundNothing.Raise);
        if (slot == null) return;
        (ExpectedSlot, Piece) = (slot.Name, slot.ItemObj);
        Piece!.SetActive(true);
        ghost.Apply(Piece);
    }

    public void Stop()
    {
        searches = 0;
        StopTimers();
        Release();
    }

    /// <summary>Stops, and also drops a search that waits for the camera.</summary>
    public void Cancel()
    {
        pending = null;
        Stop();
    }

    public void EndBlinking()
    {
        searches = 0;
        StopTimers();
        Piece.OrNone()?.SetActive(ExpectedSlot != "");
    }

    public void Pause()
    {
        blinking?.Kill();
        Piece.OrNone()?.SetActive(false);
    }

    public void Continue()
    {
        blinking?.Kill();
        if (Piece != null) blinking = Animate.Call(BlinkSeconds, Blink, scene, isScaled: true);
    }

    /// <summary>The slot to suggest; none while the camera has to turn first, or when all sides have been tried.</summary>
    private AssemblyController? Search(string slotName, Action again, bool turnsLeft, Action giveUp)
    {
        if (IsOff) return null;
        pending = again;
        if (!Play.IsCameraAtRest) return null;

        // A blinking piece would count as standing.
        Pause();
        var slot = scene.FindOpenSlot(slotName);
        if (slot == null && searches < MostTurns)
        {
            searches++;
            Play.Placing.Turn(turnsLeft, isByPlayer: false);
            return null;
        }

        pending = null;
        searches = slot == null ? MostTurns + 1 : 0;
        if (slot == null) giveUp();
        return slot != null && slot.ItemObj != null ? slot : null;
    }

    private void Blink()
    {
        if (Piece == null) return;
        Piece.SetActive(!Piece.ActiveSelf);
        Continue();
    }

    private void StopTimers()
    {
        blinking?.Kill();
        ending?.Kill();
    }

    private void Release()
    {
        ghost.Remove();
        Piece.OrNone()?.SetActive(false);
        Piece = null;
    }
}
