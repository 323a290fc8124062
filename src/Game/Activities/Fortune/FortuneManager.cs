using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The fortune tower.</summary>
public sealed class FortuneManager : PendingKitActivity<FortuneManager>, IWelfare
{
    [Pending("fortune tower")]
    public int GetPartiTimes() => 0;

    [Pending("fortune tower")]
    public string GetLastTime() => "";

    [Pending("fortune tower")]
    public string GetWelfareDataKey() => "FortuneWelfareRewardKey_22";

    [Pending("fortune tower")]
    public bool IsActFinished() => false;

    [Pending("fortune tower")]
    public bool IsKitBelongCurFortune(Kit kit) => false;

    [Pending("fortune tower")]
    public bool Kit_IsActived(Kit kit) => false;

    [Pending("fortune tower")]
    public int GetActivityNameLanguageId() => TextId.FortuneTower;

    [Pending("fortune tower")]
    public void AddChangeCount(int count)
    {
    }

    [Pending("fortune tower")]
    public void SetFortuneAdRelieveExceptionVar(int floor)
    {
    }

    [Pending("fortune tower")]
    public void ClearFortuneAdRelieveExceptionVar()
    {
    }

    [Pending("fortune tower")]
    public int GetSelectAssociatedIndex() => -1;

    [Pending("fortune tower")]
    public List<int> GetFortuneAllKitIdList() => [];

    [Pending("fortune tower")]
    public bool Kit_IsFortuneKit(Kit kit) => false;

    [Pending("fortune tower")]
    public bool Kit_IsEnd(Kit kit) => false;

    [Pending("fortune tower")]
    public bool IsFortuneAdRelieveException(out int value) => (value = 0) != 0;

    [Pending("fortune tower")]
    public bool IsFortuneBuyRelieveException(out int value) => (value = 0) != 0;

    [Pending("fortune tower")]
    public void AddReliveCoupon(int count)
    {
    }

    [Pending("fortune tower")]
    public void AddDirectCoupon(int count)
    {
    }

    [Pending("fortune tower")]
    public void AddFreeTicket(int count)
    {
    }

    [Pending("fortune tower")]
    public void OnPlayerDataLoadFinish()
    {
    }

    [Pending("fortune tower")]
    public int charactorID => 0;

    [Pending("fortune tower")]
    public bool Kit_IsFinished(Kit kit) => false;

    [Pending("fortune tower")]
    public TimeSpan Kit_LeftTime(Kit kit) => TimeSpan.Zero;

    [Pending("fortune tower")]
    public bool IsSelectMultiPleKitFortune() => false;

    [Pending("fortune tower")]
    public bool GetIsFunctionOpen() => false;

    [Pending("fortune tower")]
    public bool GetIsFunctionUnlock() => false;
}
