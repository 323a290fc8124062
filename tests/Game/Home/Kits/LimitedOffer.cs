/*
 * Stands in for the real limited purchase, so that a test can set the current kit, the running
 * state and the bought and earlier kits directly. The other members answer with constants or do
 * nothing.
 */
namespace Brenvale.Game.Tests.Home;

/// <summary>A limited offer in any state.</summary>
internal sealed class LimitedOffer : ILimitedPurchase
{
    public Kit CurLimitedPurchaseKit { get; set; }

    public bool IsRunning { get; set; }

    public List<Kit> BoughtKits { get; } = [];

    public List<Kit> EarlierKits { get; set; } = [];

    public DateTime StartDate => default;

    public string CurrentKitIapKey => "kit";

    public PayProductEnum CurrentKitPayProductEnum => PayProductEnum.coinKitShowa;

    public bool IsMustReleaseLimited() => true;

    /// <summary>
    /// The running state plays no part here: the current kit still counts as limited after its
    /// offer has stopped.
    /// </summary>
    public bool IsLimitedPurchaseKit(Kit kit) => kit == CurLimitedPurchaseKit || EarlierKits.Contains(kit);

    /// <summary>
    /// Hands out the list itself, so later changes to it reach whoever keeps it.
    /// </summary>
    public List<Kit> GetEndActivityKitId() => EarlierKits;

    public void SendLastUnlockAfData(PuzzleName level)
    {
    }

    public int GetLimitedPurchaseKitPriceRate(Kit kit) => 100;

    public void InitLocalData()
    {
    }

    public bool IsActive() => IsRunning;

    public bool IsEnd() => !IsRunning;

    public int GetActivityThemeId() => 0;

    public bool IsKitUnlockAll(Kit kit) => BoughtKits.Contains(kit);

    public string GetKitBuyLeftTime() => "2 d";
}
