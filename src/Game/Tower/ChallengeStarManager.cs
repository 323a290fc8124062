/*
 * Gives the star challenge's callers fixed answers, apart from a configured bonus time and the
 * puzzle progress, which is saved per level in the account's store. The time setters and counters
 * have empty bodies, so their calls do not affect what the getters return.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;

namespace Brenvale.Game.Tower;

/// <summary>The star challenge.</summary>
public sealed class ChallengeStarManager : PendingKitActivity<ChallengeStarManager>
{
    [Pending("star challenge")]
    public void UpdateActivityTaskRedPoint(int red)
    {
    }

    [Pending("star challenge")]
    public void SetChallengeStarExceptFlag(bool flag)
    {
    }

    /// <summary>
    /// A plain delegate field: subscribe with +=, since = drops the other handlers, and check for
    /// null before invoking it.
    /// </summary>
    [Pending("star challenge")]
    public Action<int>? OnUpdateChallengeTimeAction;

    [Pending("star challenge")]
    public bool IsShowInterstitialAd { get; set; }

    [Pending("star challenge")]
    public bool IsTestLevel { get; set; }

    /// <summary>The seconds that VIP players get on top every day.</summary>
    [Pending("star challenge")]
    public int GetVipExtralTimeValue() => CommonConfigManager.Instance.GetConfigValueByKey(16);

    /// <summary>
    /// Always 600, whatever SetTodayLeftTime was given.
    /// </summary>
    [Pending("star challenge")]
    public int GetTodayLeftTime() => 600;

    [Pending("star challenge")]
    public void SetTodayLeftTime(int seconds) { }

    [Pending("star challenge")]
    public void SetChallengeTime(int seconds) { }

    [Pending("star challenge")]
    public void AddChallengeLevelTime(int seconds) { }

    [Pending("star challenge")]
    public void AddRecordLevelChallengeStarTime(int seconds) { }

    /// <summary>
    /// The key is the level's name followed by the suffix, and SetPuzzleProgress builds the same
    /// one. Changing either side, or renaming a PuzzleName member, leaves saved progress unread. A
    /// level without progress gives an empty text.
    /// </summary>
    [Pending("star challenge")]
    public string GetPuzzleProgress(PuzzleName level) =>
        UserDataManager.Instance.GetString(level + "ChallengeStarProcessBase", "", KeyStore.Account);

    [Pending("star challenge")]
    public void SetPuzzleProgress(PuzzleName level, string text) =>
        UserDataManager.Instance.SetString(level + "ChallengeStarProcessBase", text, KeyStore.Account);

    /// <summary>
    /// True here and in GetShowRorateTips, while the kit, gift and unlock queries below answer
    /// false.
    /// </summary>
    [Pending("star challenge")]
    public bool GetSowChallengeStarDragGuide() => true;

    [Pending("star challenge")]
    public bool GetShowRorateTips() => true;

    [Pending("star challenge")]
    public void AddRorateCount(int iAdd)
    {
    }

    [Pending("star challenge")]
    public bool IsActivityKit(Kit kit) => false;

    [Pending("star challenge")]
    public bool IsShowGiftInIcon() => false;

    [Pending("star challenge")]
    public bool IsUnlockAll() => false;
}
