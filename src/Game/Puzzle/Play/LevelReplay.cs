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
            player.SetLevelOnEnterNotCompleteValue(play.currentLevel, true);
            play.Reports.Replay();
            play.Kind.OnReplay(play.currentLevel);
            play.isReplay = play.isReplayThisLevel = true;
            play.isAutoFinishLevelFinishedBefore = play.isUseAutoFinishProps = false;
            play.Tips?.Cancel();
            play.ResetPlay();
            play.SavePuzzleProgress();
            player.SetUseOneClickStitchingByLevel((int)play.currentLevel, false);

            ui.HideUI(play.PuzzleUIGameState);
            ui.Show<SwitchPanel>(GameState.SwitchUI, UIGroup.FIRST)?.initData(switchStatus.Switch_Replay, Color.Black, Color.Clear);
        }

        /// <summary>The fade covers the screen.</summary>
        public void ShowLevelAgain()
        {
            if (play.currentLevel == PuzzleName.None) return;
            play.refreshReplay.Raise();
            DeviceManager.Instance.SetShadowStatus(false);

            // The new screen fades in with the model.
            UIManager.Instance.ShowUI(play.PuzzleUIGameState);
            UIManager.Instance.GetObjByGameState(GameState.SwitchUI)?.MoveToFront();
        }
    }
}
