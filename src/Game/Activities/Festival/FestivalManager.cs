using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The festival.</summary>
public sealed class FestivalManager : PendingKitActivity<FestivalManager>
{
    [Pending("festival")]
    public void SetFromKitAndUI(Kit kit, GameState screen)
    {
    }

    [Pending("festival")]
    public void ShowAnniversaryGiftPanel(int index, Action? onClosed)
    {
    }

    [Pending("festival")]
    public void ShowFestivalUIByType(FestivalUIType type)
    {
    }

    [Pending("festival")]
    public void Init()
    {
    }

    [Pending("festival")]
    public bool IsShowAnniversaryGiftEntrance() => false;

    [Pending("festival")]
    public int GetDiamondCostTotalKitId() => 0;

    [Pending("festival")]
    public void WhenCharactorUnlock(int charId, bool isSecondForm)
    {
    }

    [Pending("festival")]
    public void TryChangeTaskStatus(FestivalCollectTaskType type, CharactorInfo charactor)
    {
    }

    [Pending("festival")]
    public bool IsOpenFestival;

    [Pending("festival")]
    public FestivalUIType FromFestivalUiType;

    [Pending("festival")]
    public bool IsAnniversaryGiftFinish() => false;

    [Pending("festival")]
    public void RequestActivityGlobalData(bool isRetry, bool isShowLoading, bool isHadNoNetWorkAlert, bool isCommonFailedAlert) { }

    [Pending("festival")]
    public long GetRealLeftTime() => 0;

    [Pending("festival")]
    public void SetAnniversaryGiftPopPanelShow(PayProductEnum product) { }
}
