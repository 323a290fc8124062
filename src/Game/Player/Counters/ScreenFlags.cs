/*
 * Offers screens small get and set calls that pass straight to the keys in PlayerKeys, so nothing
 * is cached here. SetCurrentKit is the exception: it assigns a property of the player manager and
 * touches no key. Flags are held in integer keys and go through IsSet.
 */
namespace Brenvale.Game.Player;

/// <summary>What screens remember: guides that were shown, and visits.</summary>
public static class ScreenFlags
{
    extension(PlayerDataManager player)
    {
        // The level is stored as its enum number, so renumbering PuzzleName would make a saved
        // value mean another level.
        public PuzzleName GetLastLevel() => (PuzzleName)PlayerKeys.LastLevel.Value;

        public void SetLastLevel(PuzzleName level) => PlayerKeys.LastLevel.Value = (int)level;

        public void SetCurrentKit(Kit kit) => player.CurrentKit = kit;

        public int GetEnterMyWorldTimes() => PlayerKeys.MyWorldVisits.Value;

        /// <summary>Adds visits.</summary>
        public void SetEnterMyWorldTimes(int times) => PlayerKeys.MyWorldVisits.Value += Math.Max(times, 0);

        // The way back to zero, since SetEnterMyWorldTimes only adds: with 2 stored, passing 1
        // gives 3 and passing 0 or less leaves 2.
        public void ResetEnterMyWorldTimes() => PlayerKeys.MyWorldVisits.Value = 0;

        // The flag is kept per level, not per kit.
        public bool GetKitIsGuide(PuzzleName level) => PlayerKeys.LevelKitGuide(level).IsSet;

        public void SetKitGuide(PuzzleName level) => PlayerKeys.LevelKitGuide(level).IsSet = true;

        public int GetKitInfoGuide() => PlayerKeys.KitInfoGuide.Value;

        public void SetKitInfoGuide(int step) => PlayerKeys.KitInfoGuide.Value = step;

        public bool IsFinishScaleSceneGuide() => PlayerKeys.PinchGuideDone.IsSet;

        public bool IsFinishDragSceneGuide() => PlayerKeys.DragGuideDone.IsSet;

        public bool GetFlourishActivityIsFromBattle() => PlayerKeys.ActivityFromLevel.IsSet;

        public void SetFlourishActivityIsFromBattle(bool isFrom) => PlayerKeys.ActivityFromLevel.IsSet = isFrom;

        public void ResetShowInCycle() => PlayerKeys.ShownInCycle.Remove();
    }
}
