using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The festival.</summary>
public sealed class FestivalManager : PendingKitActivity<FestivalManager>
{
    /// <summary>Raised when an entrance in its hub, such as the gacha's, has changed.</summary>
    [Pending("festival")]
    public Action? OnRefreshEntranceAction;

    [Pending("festival")]
    public void SetFromKitAndUI(Kit kit, GameState screen)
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
    public void RequestActivityGlobalData(bool isRetry, bool isShowLoading, bool isHadNoNetWorkAlert, bool isCommonFailedAlert) =>
        OnFestivalConfigResDataAction.Raise(RemoteCallBackState.SUCCESS, new FestivalGlobalCfgRes { data = configData });

    [Pending("festival")]
    public event Action<RemoteCallBackState, FestivalGlobalCfgRes?>? OnFestivalConfigResDataAction;

    [Pending("festival")]
    public event Action? OnRefreshMainUiAction { add { } remove { } }

    /// <summary>Null unless the debug tab previews the festival's offers.</summary>
    [Pending("festival")]
    public FestivalConfigData? configData;

    [Pending("festival")]
    public Deadline End;

    [Pending("festival")]
    public List<SpringEvent_EventGift> EventGifts = [];

    [Pending("festival")]
    public bool SellsEventGifts;

    [Pending("festival")]
    public long GetRealLeftTime() => configData is null ? 0 : (long)End.Left.TotalMilliseconds;

    [Pending("festival")]
    public bool IsHaveAnniverGiftPayProduct() => configData is not null;

    [Pending("festival")]
    public bool IsPurchaseItemActivedInCurVersion() => SellsEventGifts;

    [Pending("festival")]
    public bool IsLimitedPurchaseItemActivedInCurVersion() => true;

    [Pending("festival")]
    public bool IsShowLimitedPurchaseItem() => GetRealLeftTime() > 0;

    [Pending("festival")]
    public bool IsShowFestivalPurchaseLimitItem() => GetRealLeftTime() > 0;

    [Pending("festival")]
    public PayProductEnum GetProductEnumByGiftId(int giftId) => PayProductEnum.NewSevenDayDiamondCard1;

    [Pending("festival")]
    public bool IsSpringEventGiftCanPurchase(int giftId, out int leftTimes) =>
        (leftTimes = EventGifts.Find(gift => gift.Id == giftId)?.CycleNumber ?? 0) > 0;

    [Pending("festival")]
    public void RequestReceieveGift(List<int> giftIds, bool isRetry) { }

    [Pending("festival")]
    public void RequestBuySpringSaleGift(int giftId, bool isRetry) { }
}
