using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>
/// The lantern festival. Each reply of the server carries its whole state, which is adopted before the asker gets the reply; then
/// <see cref="EntranceChanged"/> tells all screens.
/// </summary>
public sealed partial class FestivalManager : CalendarActivity<FestivalManager>
{
    public const int ID = 14;
    public const string FestivalPopTimeKey = "FestivalPopTimeKey";

    private readonly AccountLocal<FestivalConfigData?> data = new();
    private bool isListening;

    /// <summary>The state has changed, or that of an entrance in its hub, such as the gacha's.</summary>
    public Signal EntranceChanged { get; } = new();

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.Festival;

    /// <summary>The kit whose models the festival gives.</summary>
    public int GetDiamondCostTotalKitId() => Config?.Consumetheme ?? 0;

    /// <summary>An empty state before the first reply.</summary>
    public FestivalConfigData Data => data.Value ??= new();

    /// <summary>The first tab closes earlier than the festival, and stays open while a gift waits in it.</summary>
    public bool IsFirstTabShown => IsTab1Activated() || (IsActivated() && Data.giftRedPoint > 0);

    /// <summary>The offers that are sold a few times, for money or for goods.</summary>
    public List<SpringEvent_EventGift> EventGifts => Rows(Config?.EventGift, Tables.SpringEvent_EventGift.GetBeanById);

    /// <summary>To all who have its entrance, also to owners of its models, since every festival has new gifts.</summary>
    protected override bool IsAnnounced => Player.FinishLevelNum >= FestivalEntrance.Models;

    internal static SpringEvent_SpringConfig? Config => Tables.SpringEvent_SpringConfig.GetBeanById(ID);

    private static LocalModelManager Tables => LocalModelManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public override void InitDataInfo()
    {
        AnnounceDaily(GameState.FestivalPopPanel, FestivalPopTimeKey);
        PopupWindowManager.Instance.Offer(GameState.FestivalSelfChosePanel, FestivalBox.OfferHeld, true);
        PopupWindowManager.Instance.Offer(GameState.FestivalReceivedDiamondPanel, OfferDiamonds, true);
        if (isListening) return;

        isListening = true;
        Player.GoodsSpent.Add(OnGoodsSpent);
    }

    public override int GetLevelKitId() => GetDiamondCostTotalKitId();

    public override int GetActivityLanguageId() => Config?.Language ?? 0;

    /// <summary>The kit pack's models belong to the festival, too.</summary>
    public override bool IsCurKit(Kit kit) => (int)kit == GetLevelKitId() || kit == AnniversaryGift.PackKit;

    public override bool IsFinished() => Player.IsAllLevelUnlockedInKit((Kit)GetLevelKitId());

    public bool IsTab1Activated() => IsActivated() && !FirstTabEnd.IsOver;

    public Deadline FirstTabEnd => Deadline.AtTimestamp(Data.oneEndTime);

    /// <summary>Milliseconds; 0 while it does not run.</summary>
    public long GetRealLeftTime() => IsActivated() ? GetLeftTime() : 0;

    public override bool IsShowRedPoint() => GetIsShowFestivalRedPoint() || GetIsShowLimitedRebateRedPoint();

    /// <summary>Something waits on the first tab.</summary>
    public bool GetIsShowFestivalRedPoint() => IsActivated() && Data.giftRedPoint > 0;

    /// <summary>Something waits on the second tab.</summary>
    public bool GetIsShowLimitedRebateRedPoint() => IsActivated() && (
        Data.springTaskList.Exists(FestivalTask.IsClaimable)
        || Data.totalTokenTaskList.Concat(Data.totalConsumeTaskList).Any(target => target.taskStatus == FestivalTaskStatus.CanExchange));

    public bool IsHaveAnniverGiftPayProduct() => Config?.SalePackage == (int)AnniversaryGift.PackProduct;

    /// <summary>The diamond cards that are sold during the first part, and afterwards those that still pay.</summary>
    public List<GiftPackList> DiamondCards =>
        Data.giftType.FindAll(card => IsTab1Activated() || card.type is GiftPackList.Claimable or GiftPackList.ReceivedToday);

    public bool IsShowFestivalPurchaseLimitItem() => IsTab1Activated() || DiamondCards.Count > 0;

    public PayProductEnum GetProductEnumByGiftId(int giftId) =>
        (PayProductEnum)(Tables.GiftPackage_fund.GetBeanById(giftId)?.Price ?? 0);

    public bool IsSpringEventGiftCanPurchase(int giftId, out int leftTimes) =>
        (leftTimes = Data.surplusSumList.Find(offer => offer.id == giftId)?.surplusSum ?? 0) > 0;

    /// <summary>The server counts characters and kits by itself; the next reply tells the result.</summary>
    public void WhenCharacterUnlock(int charId, bool isSecondForm) => EntranceChanged.Raise();

    /// <summary>A character has reached a new level or star.</summary>
    public void TryChangeTaskStatus(FestivalCollectTaskType type, CharactorInfo character) => EntranceChanged.Raise();

    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        if (record.festival is { } state) Adopt(state);
    }

    internal static List<T> Rows<T>(string? ids, Func<int, T?> find)
        where T : class => [.. (ids ?? "").Split('_').Select(IdList.Number).Select(find).OfType<T>()];

    private bool OfferDiamonds()
    {
        var due = Data.giftType.FindAll(card => card.type == GiftPackList.Claimable);
        if (due.Count == 0) return false;

        UIManager.Instance.ShowUIWithInputData(GameState.FestivalReceivedDiamondPanel, UIGroup.SECOND, due);
        return true;
    }

    /// <summary>Spent diamonds light up the track at once; the next reply tells the same total.</summary>
    private void OnGoodsSpent(GoodsType goods, int count)
    {
        if (goods != GoodsType.Diamond || !IsActivated() || Data.totalConsumeTaskList.Count == 0) return;

        Data.diamondCostTotal += count;
        Data.totalConsumeTaskList = Data.totalConsumeTaskList.ConvertAll(target =>
            target.taskStatus == FestivalTaskStatus.UnExchange && Data.diamondCostTotal >= target.needNum
                ? target with { taskStatus = FestivalTaskStatus.CanExchange }
                : target);
        FestivalReports.DiamondsSpent(Data.diamondCostTotal);
        EntranceChanged.Raise();
    }

    private void Adopt(FestivalConfigData state)
    {
        data.Value = state;
        state.wonRewards.ForEach(FestivalRewards.Unlock);
        EntranceChanged.Raise();
    }
}
