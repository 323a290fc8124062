/*
 * Shows an interstitial at the end of a level if the player's ad rules allow it. ShowOnExit first
 * sorts out visits without play, while Show goes straight to the rules in IsDue.
 */
using Brenvale.Game.Ads;

namespace Brenvale.Game.Puzzle;

/// <summary>Decides whether an interstitial follows a finished level.</summary>
internal static class ResultInterstitial
{
    private const int FreeLevels = 3;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>Only looking at a model that was finished before is never followed by one.</summary>
    public static void ShowOnExit(PuzzleName level)
    {
        if (PuzzleManager.Instance.IsPreviewMode) return;
        // A finished level without progress counts as merely looked at, unless it was marked
        // incomplete on entering. ResultExit clears that mark, so this must run before it.
        var isAtRest = Player.GetFinishStatus(level) && !Player.IsHaveProgress(level);
        if (!isAtRest || Player.GetLevelOnEnterNotCompleteValue(level, false)) Show(level);
    }

    public static void Show(PuzzleName level)
    {
        if (IsDue(level)) AdsMgr.Instance.ShowInterstitialAd(InterstitialScene.PuzzleEnd);
    }

    private static bool IsDue(PuzzleName level)
    {
        var rules = AdUserManager.Instance;
        if (rules.GetAdUserType() == AdUserType.IAA && rules.GetShowInterstitialAdIsOpen(IaaConfigType.CompletePuzzle))
            return rules.IsShowInterstitialAd(IaaConfigType.CompletePuzzle, level);
        // For everyone else: no ad after levels played for payment or diamonds, nor without level
        // data. Two completed levels are too few, three suffice.
        return Player.GetLevelDataById(level) is { PlayMode: not (PlayMode.PlayMode_Pay or PlayMode.PlayMode_Diamond) }
            && Player.GetLevelCompleteCount() >= FreeLevels;
    }
}
