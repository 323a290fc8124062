/*
 * Answers questions about the workshop with fixed, neutral values: no kit is recognised, active,
 * ended or finished, and tickets and purchases change nothing. The members here keep no state, so
 * the order of calls does not matter.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The workshop.</summary>
public sealed class WorkShopManager : PendingKitActivity<WorkShopManager>, IWelfare
{
    /// <summary>Names the season in stored keys.</summary>
    [Pending("workshop")]
    public int WorkShopId => 9;

    [Pending("workshop")]
    public int GetPartiTimes() => 0;

    /// <summary>
    /// Empty rather than null, so a caller can show it without a check.
    /// </summary>
    [Pending("workshop")]
    public string GetLastTime() => "";

    [Pending("workshop")]
    public string GetWelfareDataKey() => "WorkShopWelfareDataKey_1";

    [Pending("workshop")]
    public bool IsActFinished() => false;

    /// <summary>The stored keys of earlier seasons.</summary>
    [Pending("workshop")]
    public IReadOnlyList<string> GetDeleteKeepAcountKeyList() => [];

    [Pending("workshop")]
    public InterstitialScene GetInterstitialScene() => InterstitialScene.None;

    [Pending("workshop")]
    public bool Kit_IsWorkShopKit(Kit kit) => false;

    [Pending("workshop")]
    public bool Kit_IsActived(Kit kit) => false;

    /// <summary>
    /// False together with Kit_IsActived, so a caller must not take a kit that is not active for
    /// one that has ended.
    /// </summary>
    [Pending("workshop")]
    public bool Kit_IsEnd(Kit kit) => false;

    [Pending("workshop")]
    public void AddFreeTicket(int count)
    {
    }

    [Pending("workshop")]
    public bool Kit_IsFinished(Kit kit) => false;

    [Pending("workshop")]
    public TimeSpan Kit_LeftTime(Kit kit) => TimeSpan.Zero;

    [Pending("workshop")]
    public void UnLockKitLevelByKit(Kit kit)
    {
    }

    /// <summary>
    /// Does the same for a new purchase and a restore: no level is unlocked and no count is set.
    /// </summary>
    [Pending("workshop")]
    public void BuyWorkShopKitSuccess(string? productId, bool isRestore) { }
}
