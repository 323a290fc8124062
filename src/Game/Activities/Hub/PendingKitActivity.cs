using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Hub;

/// <summary>
/// The base of a manager whose feature is not built yet: it has no kit and never runs. Each such manager carries the mark of its own
/// feature; a real one implements the interfaces instead.
/// </summary>
public abstract class PendingKitActivity<T> : InnerSingleton<T>, IStagedActivity, IKitCardActivity, IDiamondKitSeller, IMailReceiver
    where T : PendingKitActivity<T>, new()
{
    public void AddData(string key, string value)
    {
    }

    public void CoverData(string key, string value)
    {
    }

    public string GetIconName(int itemId) => "";

    public bool IsFirstParticipation() => false;

    public DateTime StartDate => default;

    public bool IsActived(Kit kit = Kit.None) => false;

    public bool IsEnd(Kit kit = Kit.None) => false;

    public bool IsFinished() => false;

    public int GetLevelKitId() => 0;

    public int GetActivityThemeId() => 0;

    public void ResetDataFromServer()
    {
    }

    public bool IsOverAllActived() => false;

    public bool IsOverAllFinished() => false;

    public bool IsFinishedByKitId(Kit kit) => false;

    public TimeSpan LeftTime() => TimeSpan.Zero;

    public long GetLeftTime() => 0;

    public bool IsShowRankList(Kit kit) => false;

    public string GetCurrentProductId() => "";

    public int GetLevelKitBuyType() => 0;

    public int GetLevelKitBuyValue() => 0;

    public int GetLevelKitBuyGoodsId() => 0;

    public bool IsUnlockedAllKit() => false;

    /// <summary>False when nobody took the gift.</summary>
    public bool BuyGiftSuccess(string productId, bool isRestore = false) => false;
}
