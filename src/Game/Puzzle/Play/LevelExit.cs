/*
 * Ends a play in a fixed order: leaving is reported and the shields are saved while the level's
 * state still exists, then Reset clears it, and only then do others hear where the player goes. A
 * run that continues keeps its kind and options; otherwise both return to ordinary play before the
 * run's end is raised or the home state is activated.
 */
namespace Brenvale.Game.Puzzle;

public sealed partial class PuzzleManager
{
    /// <summary>Ends the play at once; <see cref="LevelReturn"/> follows when the home scene has loaded.</summary>
    internal sealed class LevelExit(PuzzleManager play)
    {
        public void Run(bool isGivenUp, bool endsRun, bool goesHome)
        {
            // Kept in a local because play.Kind is replaced below, while the old kind still
            // decides which way out is taken.
            var kind = play.Kind;
            (play.Reward, play.AutoPieceCount) = (LevelReward.None, NoPieceCount);
            if (!kind.IsPartOfRun) play.LevelLeft.Raise();
            play.IsReplayThisLevel = false;
            if (!play.IsFinished && kind.ReportsLeaving(isGivenUp)) play.Reports.Leave();
            if (!play.ShowsFinish()) play.Shields.Save();
            kind.OnLeft();
            Reset();

            if (kind.IsPartOfRun && !endsRun)
            {
                play.RunContinued.Raise();
            }
            else
            {
                (play.Options, play.Kind) = (new PlayOptions(), OrdinaryPlay.Instance);
                if (kind.IsPartOfRun) play.RunEnded.Raise();
                else if (goesHome) GameApp.State.ActiveState(StateName.SelectLevelState);
            }

            var player = PlayerDataManager.Instance;
            (player.CanShowAdOnActivityLevelExit, player.OnActivityLevelWatchVideoState) = (false, false);
        }

        private void Reset()
        {
            DeviceManager.Instance.SetShadowStatus(true);
            play.Loading.Cancel();
            play.Tips?.Cancel();
            play.ResetPlay();
            play.CurrentLevel = PuzzleName.None;
            // With IsEnterBattle false, LevelLoading treats the next loaded scene as the way out
            // of the level.
            play.IsEnterBattle = play.IsReplay = false;
            play.PieceNum = 0;
            play.Reports.Reset();
            play.Scene = null;
            play.CameraControl = null;
            play.CurrentCamera = null;
        }
    }
}
