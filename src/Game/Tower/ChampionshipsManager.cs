/*
 * Answers for the championships with constants: no kit or character is active, nothing is unlocked
 * and no price is set. Only the prop switch, the guard list and the close callback hold what
 * callers assign.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The championships.</summary>
public sealed class ChampionshipsManager : PendingKitActivity<ChampionshipsManager>
{
    /// <summary>
    /// Both accessors are empty, so a handler is accepted but not kept and is never called.
    /// </summary>
    [Pending("championships")]
    public event Action<NetReply>? OnChampionshipsRankRewardResAction { add { } remove { } }

    [Pending("championships")]
    public void RequestGetRankRewardData()
    {
    }

    [Pending("championships")]
    public bool IsActivedNotDelay(Kit kit = Kit.None) => false;

    [Pending("championships")]
    public void HandleOnCloudDataComplete()
    {
    }

    /// <summary>
    /// Starts as true, so props are allowed until a caller turns them off.
    /// </summary>
    [Pending("championships")]
    public bool IsCanUseProp { get; set; } = true;

    /// <summary>
    /// Null until a caller assigns a list, so readers must check it first.
    /// </summary>
    [Pending("championships")]
    public List<ChampionshipsRoleGuard>? RoleGuardList;

    [Pending("championships")]
    public Action? OnPropOpenPanelCloseAction;

    [Pending("championships")]
    public bool GetPropGuide() => false;

    /// <summary>
    /// The value is not kept; GetPropGuide stays false afterwards.
    /// </summary>
    [Pending("championships")]
    public void SetPropGuideVal(int iVal)
    {
    }

    [Pending("championships")]
    public int GetBuyPriceByGoodId(int goodsId) => 0;

    [Pending("championships")]
    public bool IsActivedByCharId(int charId) => false;

    [Pending("championships")]
    public bool IsChampionshipsKit(Kit kit) => false;

    [Pending("championships")]
    public bool IsShowPurchaseBtn() => false;

    [Pending("championships")]
    public bool IsUnlockAllLevel() => false;

    [Pending("championships")]
    public bool IsActivedAndContainCharId(int charId) => false;
}
