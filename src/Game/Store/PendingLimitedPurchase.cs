using Brenvale.Game.Framework;
using Brenvale.Game.Player;

namespace Brenvale.Game.Store;

/// <summary>Answers for a limited offer without a kit. A real one implements the interface instead.</summary>
public abstract class PendingLimitedPurchase<T> : InnerSingleton<T>, ILimitedPurchase
    where T : PendingLimitedPurchase<T>, new()
{
    [Pending("store")]
    public List<Kit> GetEndActivityKitId() => [];

    [Pending("store")]
    public void SendLastUnlockAfData(PuzzleName level)
    {
    }

    [Pending("store")]
    public Kit curLimitedPurchaseKit => Kit.None;

    [Pending("store")]
    public DateTime StartDate => default;

    /// <summary>One offer always belongs to the release: without it, coin levels would have no price.</summary>
    [Pending("store")]
    public bool IsMustRealeseLimited() => this is LimitedPurchaseManager;

    [Pending("store")]
    public bool IsLimitedPurchaseKit(Kit kit) => false;

    [Pending("store")]
    public int GetLimitedPurchaseKitPriceRate(Kit kit) => 0;

    [Pending("store")]
    public bool IsActive() => false;

    [Pending("store")]
    public bool IsEnd() => false;

    [Pending("store")]
    public int GetActivityThemeId() => 0;

    [Pending("store")]
    public void InitLocalData()
    {
    }

    [Pending("store")]
    public string curkitIapKey => "";

    [Pending("store")]
    public PayProductEnum curkitPayProductEnum => default;

    [Pending("store")]
    public bool IsKitUnlockAll(Kit kit) => false;

    [Pending("store")]
    public string GetKitBuyLeftTime() => "";
}
