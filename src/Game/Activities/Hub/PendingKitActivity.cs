using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Answers for an activity that has no kit and never runs. A real one implements the interface instead.</summary>
public abstract class PendingKitActivity<T> : InnerSingleton<T>, IStagedActivity, IKitCardActivity, IDiamondKitSeller, IMailReceiver
    where T : PendingKitActivity<T>, new()
{
    [Pending("activities")]
    public void AddData(string key, string value)
    {
    }

    [Pending("activities")]
    public void CoverData(string key, string value)
    {
    }

    [Pending("activities")]
    public string GetIconName(int itemId) => "";

    [Pending("activities")]
    public bool IsFirstParticipation() => false;

    [Pending("activities")]
    public DateTime StartDate => default;

    [Pending("activities")]
    public bool IsActived(Kit kit = Kit.None) => false;

    [Pending("activities")]
    public bool IsEnd(Kit kit = Kit.None) => false;

    [Pending("activities")]
    public bool IsFinished() => false;

    [Pending("activities")]
    public int GetLevelKitId() => 0;

    [Pending("activities")]
    public int GetActivityThemeId() => 0;

    [Pending("activities")]
    public void ResetDataFromServer()
    {
    }

    [Pending("activities")]
    public bool IsOverAllActived() => false;

    [Pending("activities")]
    public bool IsOverAllFinished() => false;

    [Pending("activities")]
    public bool IsFinishedByKitId(Kit kit) => false;

    [Pending("activities")]
    public TimeSpan LeftTime() => TimeSpan.Zero;

    [Pending("activities")]
    public long GetLeftTime() => 0;

    [Pending("activities")]
    public bool IsShowRankList(Kit kit) => false;

    [Pending("activities")]
    public string GetCurrentProductId() => "";

    [Pending("activities")]
    public int GetLevelKitBuyType() => 0;

    [Pending("activities")]
    public int GetLevelKitBuyValue() => 0;

    [Pending("activities")]
    public int GetLevelKitBuyGoodsId() => 0;

    [Pending("activities")]
    public bool IsUnlockedAllKit() => false;
}
