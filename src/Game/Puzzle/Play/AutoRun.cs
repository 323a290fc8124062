/*
 * Drives the level screen through automatic placing as a chain of single steps. Start blocks input
 * and calls Step, which ends the run when no piece is due, and otherwise lets the screen open
 * another group or has the tips search for a slot. The search answers through FlyPiece or
 * PlaceTheRest, and AfterPiece leads back to Step unless the recording panel takes over. A run is
 * measured by pieces while play.AutoPieceCount is set, otherwise by the placed share of the level.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

public sealed partial class PuzzleManager
{
    /// <summary>Places pieces one after another without the player: up to a share of the level, or a number of them.</summary>
    internal sealed class AutoRun(PuzzleManager play)
    {
        private const float WholeLevel = 100;
        private const float FlightSaving = 0.3f;
        private const float FastTurns = 0.4f;
        private const float UsualTurns = 0.001f;
        private float targetPercent;
        private bool isRunning;

        private static IRecordingPanel? Recording => UIManager.Instance.GetObjByGameState(GameState.SucaiPanel)?.Get<IRecordingPanel>();

        private IAutoAssemblyScreen? Screen => play.Screen as IAutoAssemblyScreen;

        private bool IsByCount => play.AutoPieceCount != NoPieceCount;

        public void Reset() => isRunning = false;

        /// <summary>A level screen has opened, for a new play.</summary>
        public void ForgetStitching() => play.UsesStitching = false;

        /// <summary>The level counts as finished from this moment, so that the prop is not lost with a closed game.</summary>
        public void FinishLevel()
        {
            var (player, store) = (PlayerDataManager.Instance, UserDataManager.Instance);
            if (store.GetFloat(play.CurrentLevelTimeKey) <= 0) store.SetFloat(play.CurrentLevelTimeKey, -1);
            // Must be read before MarkFinished sets the flag: LevelFinish.Complete relies on this
            // copy after an automatic finish to tell whether the level's coins are due.
            play.WasFinishedBefore = player.GetFinishStatus(play.CurrentLevel);
            if (!play.Kind.IsBorrowed) new LevelFinish(play).MarkFinished();
            play.Progress.Clear();
            StartByShare(WholeLevel, isAutoFinish: true);
        }

        public void StartByShare(float percent, bool isAutoFinish)
        {
            (play.UsesAutoFinish, play.UsesStitching) = (isAutoFinish, !isAutoFinish);
            // The share is added to what is already placed: at progress 0.25, a share of 10 gives
            // a target of 35. A share of 100 gives 125, which progress cannot reach, so that run
            // goes on until no piece is left or none can be placed.
            targetPercent = percent + (Screen?.GetProgress() ?? 0) * WholeLevel;
            Start();
        }

        public void StartByCount(int count)
        {
            play.AutoPieceCount = count;
            Start();
        }

        public void Step()
        {
            if (!isRunning || Screen is not { } screen) return;
            if (!IsPieceDue(screen))
            {
                End(screen);
                return;
            }

            screen.AutoSpeedUp = FlightSaving;
            play.CameraControl.OrNone()?.SetTurnSpeed(FastTurns);
            // When another group opens, the screen asks for the next step itself, so a search must
            // not start here as well.
            if (!screen.ShowOpenGroup()) play.Tips?.Auto();
        }

        /// <summary>The search has found a slot.</summary>
        public void FlyPiece()
        {
            if (play.Tips is { } tips) tips.AutoTurnsLeft = App.Current.Rng.Range(0, 2) == 0;
            Screen?.FlyNextPiece(Recording?.GetIsRight() ?? true);
        }

        public void AfterPiece()
        {
            if (Recording is { } recording && recording.GetIsSuCai()) recording.HandleNextStep();
            else Step();
        }

        /// <summary>The search has found no slot from any side: places the stage's due pieces without it, so that the run ends.</summary>
        public void PlaceTheRest()
        {
            if (!isRunning || Screen is not { } screen || play.Scene == null) return;
            // The list is fixed before placing begins, because filling a slot changes the very
            // conditions it is selected by.
            var open = play.Scene.Slots
                .Where(slot => !slot.IsFilled && slot.IsAvailable && slot.Owner.Parent!.IsActive).ToList();
            var left = screen.GetLeftPieceCount();
            // The condition is asked again before each slot: with a count of 5 and 3 pieces
            // already placed, two more slots are filled.
            foreach (var slot in open.TakeWhile(_ => IsPieceDue(screen)))
            {
                var count = screen.AutoPlaced;
                screen.PlaceWithoutFlight(slot);
                screen.AutoPlaced = count + 1;
            }

            // If nothing could be placed, another Step could only repeat the failed search, so the
            // run ends instead of looping.
            if (screen.GetLeftPieceCount() < left) Step();
            else End(screen);
        }

        private void Start()
        {
            if (Screen is not { } screen) return;
            isRunning = true;
            play.Tips?.Cancel();
            play.StopTip();
            screen.AutoPlaced = 0;
            screen.SetAutoRunning(true);
            Step();
        }

        /// <summary>
        /// The small tolerance absorbs float rounding: with a target of 35, a progress that
        /// computes to 34.9999 already counts as reached.
        /// </summary>
        private bool IsPieceDue(IAutoAssemblyScreen screen) => screen.GetLeftPieceCount() > 0
            && (IsByCount
            ? screen.AutoPlaced < play.AutoPieceCount
            : screen.GetProgress() * WholeLevel < targetPercent - 0.001f);

        private void End(IAutoAssemblyScreen screen)
        {
            (isRunning, screen.AutoSpeedUp) = (false, 0);
            play.CameraControl.OrNone()?.SetTurnSpeed(UsualTurns);
            screen.SetAutoRunning(false);
            if (IsByCount)
            {
                (screen.AutoPlaced, play.AutoPieceCount) = (0, NoPieceCount);
                screen.SetCameraControls(true);
            }
            else if (play.UsesStitching)
            {
                App.Current.Post(play.OneClickStitchingEnded.Raise);
            }
            else
            {
                play.AutoFinishEnded.Raise();
            }
        }
    }
}
