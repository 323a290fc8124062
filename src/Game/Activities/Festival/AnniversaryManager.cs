/*
 * Answers the game's questions about the anniversary with fixed, neutral values: no red point, no
 * delay, no gacha kit, no rebate. Its methods for opening the hub or recording where the player
 * came from do nothing, so callers need no check of their own before calling.
 * OnRefreshEntranceAction is a plain delegate field, to which screens such as
 * Anniversary2ArenaItem attach their refresh.
 */
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The anniversary.</summary>
public sealed class AnniversaryManager : PendingKitActivity<AnniversaryManager>
{
    /// <summary>Raised when an entrance in its hub, such as the gacha's, has changed.</summary>
    [Pending("anniversary")]
    public Action? OnRefreshEntranceAction;

    [Pending("anniversary")]
    public bool IsRechargeRebateOpenRedPoint() => false;

    [Pending("anniversary")]
    public bool IsActivityDelaying() => false;

    [Pending("anniversary")]
    public int GetDailyGachaKitId() => 0;

    [Pending("anniversary")]
    public void Init()
    {
    }

    /// <summary>
    /// The property cannot be replaced, but its list can be changed, and all callers share that one
    /// list.
    /// </summary>
    [Pending("anniversary")]
    public List<int> KitIds { get; } = [];

    [Pending("anniversary")]
    public bool IsOpenFromAnniversary;

    [Pending("anniversary")]
    public void ShowAnniversaryUIByType(AnniversaryUIType type, AnniversaryUIScrollType scroll)
    {
    }

    [Pending("anniversary")]
    public void EnterRecordFromUI(ShowGachaFromUIType origin) { }

    [Pending("anniversary")]
    public void SetIsRechargeRebateOpen() { }

    [Pending("anniversary")]
    public bool IsShowFirstRechargeRebate(PayProductEnum product) => false;

    [Pending("anniversary")]
    public int AddRebate(PayProductEnum product, int diamonds) => 0;
}
