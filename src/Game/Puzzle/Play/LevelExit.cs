namespace Brenvale.Game.Puzzle;

public sealed partial class PuzzleManager
{
    /// <summary>Ends the play at once; <see cref="LevelReturn"/> follows when the home scene has loaded.</summary>
    internal sealed class LevelExit(PuzzleManager play)
    {
        public void Run(bool isGivenUp, bool endsComboRun, bool changesState)
        {
            var isCombo = play.PuzzlePlayMode == PuzzlePlayMode.Combos;
            (play.IsNeedReward, play.AutoPieceCount) = (false, NoPieceCount);
            if (!isCombo) play.OnPuzzleManagerExit.Raise(play.currentLevel, false);
            play.isReplayThisLevel = false;
            LeaveRoute(isGivenUp);
            Reset();

            if (!isCombo || endsComboRun) play.Options = play.Options with { IsPreview = false, IsComboRun = false, Score = null };
            if (isCombo) (endsComboRun ? play.onExitCombosMode : play.onCombosChangeLevel).Raise();
            else if (changesState) GameApp.State.ActiveState(StateName.SelectLevelState);

            var player = PlayerDataManager.Instance;
            (player.canShowAdOnActivityLevelExit, player.onActivityLevelWatchVideoState) = (false, false);
        }

        private void LeaveRoute(bool isGivenUp)
        {
            var route = play.Route;
            if (route.IsTimed)
            {
                route.Activity!.ResetResurrectionAndTipsCount();
                if (route.Type == PuzzleLevelEnterType.ClimbTowerAroundWorld)
                    play.Return.Screen = play.Return.Screen with { Group = UIGroup.SECOND };
                if (isGivenUp && route.ReportsGivingUp) play.Reports.Leave();
            }
            else if (!play.isFinishPuzzle)
            {
                play.Reports.Leave();
                if (!play.isPreviewMode) play.Shields.Save();
            }
        }

        private void Reset()
        {
            DeviceManager.Instance.SetShadowStatus(true);
            play.Loading.Cancel();
            play.Tips?.Cancel();
            play.ResetPlay();
            (play.currentLevel, play.currentPuzzleModeName) = (PuzzleName.None, "");
            play.isEnterBattle = play.isReplay = false;
            play.initCoinNum = play.pieceNum = play.startPuzzleTime = play.lastRewardTime = 0;
            play.pzCofig = null;
            play.cameraControl = null;
            play.currentCamera = null;
            play.kitSelectASItemS = null;
        }
    }
}
