/*
 * Puts the open level back to its beginning while its scene stays loaded. Run reports the replay,
 * resets and saves the play, then swaps the level screen for a black transition. ShowLevelAgain is
 * the second half, for when that transition covers everything; it does nothing if no level is
 * current by then.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

public sealed partial class PuzzleManager
{
    /// <summary>Begins the open level again behind a black fade, without loading its scene again.</summary>
    internal sealed class LevelReplay(PuzzleManager play)
    {
        public void Run()
        {
            var (player, ui) = (PlayerDataManager.Instance, UIManager.Instance);
            player.SetLevelOnEnterNotCompleteValue(play.CurrentLevel, true);
            // Comes before ResetPlay because the report reads IsFinished and the start time of the
            // run that ends here.
            play.Reports.Replay();
            play.Kind.OnReplay(play.CurrentLevel);
            play.IsReplay = play.IsReplayThisLevel = true;
            play.WasFinishedBefore = play.UsesAutoFinish = false;
            play.Tips?.Cancel();
            play.ResetPlay();
            // Save returns early while UsesAutoFinish is set, so that flag has to be cleared
            // first.
            play.Progress.Save();
            player.SetUseOneClickStitchingByLevel((int)play.CurrentLevel, false);

            ui.HideUI(play.ScreenState);
            ui.Show<SwitchPanel>(GameState.SwitchUI, UIGroup.FIRST)?.InitData(SwitchStatus.Switch_Replay, Color.Black, Color.Clear);
        }

        /// <summary>The fade covers the screen.</summary>
        public void ShowLevelAgain()
        {
            if (play.CurrentLevel == PuzzleName.None) return;
            play.ReplayCovered.Raise();
            DeviceManager.Instance.SetShadowStatus(false);

            // The new screen fades in with the model.
            UIManager.Instance.ShowUI(play.ScreenState);
            UIManager.Instance.GetObjByGameState(GameState.SwitchUI)?.MoveToFront();
        }
    }
}
