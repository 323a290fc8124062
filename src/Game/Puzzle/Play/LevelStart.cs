/*
 * Takes a level from the request to play it up to the loading of its bundles. Run stops early when
 * a level is already entered or when this one still has to be downloaded. Otherwise it adopts the
 * options, lets the play kind charge the entry, resets the play, picks the music and starts
 * loading behind the loading screen. The amount that was charged is kept for GiveUp, which hands
 * it to the kind if loading fails.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Puzzle;

public sealed partial class PuzzleManager
{
    /// <summary>The start of a level, up to the request for its bundles.</summary>
    internal sealed class LevelStart(PuzzleManager play, PlayOptions options)
    {
        private static PlayerDataManager Player => PlayerDataManager.Instance;

        private PuzzleName Level => play.CurrentLevel;

        public void Run(PuzzleName name)
        {
            // Reset sets this flag, so a second request during a level neither charges again nor
            // disturbs the play.
            if (play.IsEnterBattle) return;
            // None keeps the current level. The level changes even if the download below ends this
            // run.
            if (name != PuzzleName.None) play.CurrentLevel = name;
            if (!IsOnDevice()) return;

            (play.Options, play.Kind, play.IsFromKitInfo) = (options, options.Kind ?? OrdinaryPlay.Of(Level), options.IsFromKitInfo);
            if (play.Data is { KitIndex: not Kit.None } data) Player.AddRecentPlayKit(data.KitIndex);
            play.LevelStarting.Raise(Level);
            // Charged only once the level is on the device, and by the kind that was set above.
            var paid = play.Kind.Enter(Level);
            play.Return.Destination = options.LeadsTo;
            UIManager.Instance.LeaveForLevel();
            Reset();
            play.Track = ChooseMusic();

            UIManager.Instance.HideAllUI();
            UIManager.Instance.ShowUI(GameState.Loading);
            GameApp.State.ActiveState(StateName.PuzzleLevelState);
            play.Loading.Start(onFailed: () => GiveUp(paid));
        }

        private bool IsOnDevice()
        {
            AssetProvider.Instance.IsNotEnterLevel = false;
            if (AssetProvider.IsLevelDownloaded(Level)) return true;
            AssetProvider.DownloadODR(Level, isShowUI: true, isShowRetry: false, options);
            return false;
        }

        private void Reset()
        {
            play.ResetPlay();
            play.IsEnterBattle = true;
            play.IsReplay = false;
            play.PieceNum = 0;
            play.Reward = LevelReward.None;
            play.WasFinishedBefore = play.UsesAutoFinish = false;
            play.IsKitPuzzle = Player.GetKitPuzzleStatus(Level);
            play.ScreenState = play.IsKitPuzzle ? GameState.kitBattlePanel : GameState.BattleUI;
            // A replay opens unfinished whatever the kind says. The kind must be set before Reset
            // runs.
            play.IsFinished = !options.IsReplay && play.Kind.OpensFinished(Level);
        }

        /// <summary>Never the same track twice in a row, and a tower's track only in that tower.</summary>
        private int ChooseMusic()
        {
            // The kind's own track wins unchecked. Otherwise a repeat moves on by one: if track 3
            // played last and 3 is drawn, the result is 4, and an id past the count becomes 1.
            if (play.Kind.Music is { } own) return own;
            var count = Player.Music_Map.Count;
            var id = App.Current.Rng.Range(1, count);
            if (id == play.Track) id++;
            var isTowerTrack = id == ClimbTowerFragmentActivityManager.Instance.GetLevelMusicId()
                || id == ClimbTowerAroundWorldActivityManager.Instance.GetLevelMusicId();
            return id > count || isTowerTrack ? 1 : id;
        }

        /// <summary>A bundle could not be opened: the player gets the entry's cost back and returns.</summary>
        private void GiveUp(int paid)
        {
            // Must run before Kind is replaced below, since the kind that took the payment has to
            // give it back.
            play.Kind.CallOff(paid);

            // A run is left by its level screen, which has not opened.
            if (play.Kind.IsPartOfRun) play.Kind = OrdinaryPlay.Instance;
            play.ExitBattle();
            AssetProvider.ShowNoInternetAlert(true);
        }
    }
}
