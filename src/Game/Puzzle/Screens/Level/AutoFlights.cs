using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// The screen's side of an automatic run: it flies the pieces that the puzzle play chooses, and moves on from group to group.
/// </summary>
public sealed class AutoFlights : LevelScreenPart<BattlePanel>
{
    private const float FlightSeconds = 0.5f;
    private const float StepSeconds = 0.7f;
    private const float MostSpeedUp = 0.3f;
    private const float GroupSwitchSeconds = 0.5f;
    private const float MostMiss = 50;

    /// <summary>Takes all touches during a run.</summary>
    public SceneObject ShieldLayer = null!;

    /// <summary>Aids for recordings, which finish levels for free.</summary>
    public SceneObject DeveloperButtons = null!;

    public bool IsAssembling => ShieldLayer.ActiveSelf || Puzzle.AutoPieceCount > 0;

    public void SetRunning(bool isRunning)
    {
        ShieldLayer.SetActive(isRunning);
        if (!isRunning) return;
        Screen.Held.Drop(mayPlace: false);
        Screen.Held.EndFlight();
    }

    /// <summary>Goes to the first group that has pieces left; true when that is another one, and the run goes on a moment later.</summary>
    public bool ShowOpenGroup()
    {
        var index = Screen.Tray.FirstOpen;
        if (index < 0 || index == Puzzle.Stage) return false;
        Puzzle.Placing.SetStage(index);
        CallLater(HandleSwitchLabelAutoPuzzle, GroupSwitchSeconds);
        return true;
    }

    /// <param name="isRight">False lets the piece miss its slot, for recordings.</param>
    public void MoveNextPiece(bool isRight)
    {
        Screen.Held.EndFlight();
        var speedUp = MathF.Min(Screen.AutoSpeedUp, MostSpeedUp);
        var slot = Puzzle.Scene!.FindOpenSlot("");
        if (slot != null && Screen.Held.Fly(slot, FlightSeconds - speedUp, isRight ? null : RandomMiss())) Screen.AutoPlaced++;
        CancelCalls(HandleAutoNextStep);
        CallLater(HandleAutoNextStep, StepSeconds - speedUp);
    }

    public void PlaceWithoutFlight(AssemblyController slot)
    {
        var piece = Screen.Tray.PieceOf(slot.Name);
        if (piece == null || piece.IsPlaced) return;
        Screen.AutoPlaced++;
        Screen.PlaceAtOnce(piece);
    }

    protected override void OnStart() => DeveloperButtons.SetActive(App.Current.Options.Debug);

    protected override void OnDestroyed() => UIManager.Instance.HideUI(GameState.SucaiPanel);

    private static Vector2 RandomMiss() => new(App.Current.Rng.Range(-MostMiss, MostMiss), App.Current.Rng.Range(-MostMiss, MostMiss));

    private void InitRecordingBtn() => UIManager.Instance.ShowUI(GameState.SucaiPanel);

    private void HandleSwitchLabelAutoPuzzle() => Puzzle.Auto.Step();

    private void HandleAutoNextStep() => Puzzle.Auto.AfterPiece();
}
