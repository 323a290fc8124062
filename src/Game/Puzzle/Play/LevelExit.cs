namespace Brenvale.Game.Puzzle;

public sealed partial class PuzzleManager
{
    /// <summary>Ends the play at once; <see cref="LevelReturn"/> follows when the home scene has loaded.</summary>
    internal sealed class LevelExit(PuzzleManager play)
    {
        public void Run(bool isGivenUp, bool endsRun, bool changesState)
        {
            var kind = play.Kind;
            (play.Reward, play.AutoPieceCount) = (LevelReward.None, NoPieceCount);
            if (!kind.IsPartOfRun) play.OnPuzzleManagerExit.Raise(play.currentLevel, false);
            play.isReplayThisLevel = false;
            if (!play.isFinishPuzzle && kind.ReportsLeaving(isGivenUp)) play.Reports.Leave();
            if (!play.GetIsShowFinish()) play.Shields.Save();
            kind.OnLeft();
            Reset();

            if (kind.IsPartOfRun && !endsRun)
            {
                play.onCombosChangeLevel.Raise();
            }
            else
            {
                (play.Options, play.Kind) = (new PlayOptions(), OrdinaryPlay.Instance);
                if (kind.IsPartOfRun) play.onExitCombosMode.Raise();
                else if (changesState) GameApp.State.ActiveState(StateName.SelectLevelState);
            }

            var player = PlayerDataManager.Instance;
            (player.canShowAdOnActivityLevelExit, player.onActivityLevelWatchVideoState) = (false, false);
        }

        private void Reset()
        {
            DeviceManager.Instance.SetShadowStatus(true);
            play.Loading.Cancel();
            play.Tips?.Cancel();
            play.ResetPlay();
            (play.currentLevel, play.currentPuzzleModeName) = (PuzzleName.None, "");
            play.isEnterBattle = play.isReplay = false;
            play.pieceNum = play.startPuzzleTime = play.lastRewardTime = 0;
            play.pzCofig = null;
            play.cameraControl = null;
            play.currentCamera = null;
            play.kitSelectASItemS = null;
        }
    }
}
